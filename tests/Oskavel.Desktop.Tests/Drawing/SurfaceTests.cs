/*
 * Checks how lit boxes and their meshes come out in the picture: directions, shadows, the merging
 * of things at rest, changed meshes and motion over a long time. Each test draws a DrawnGame and
 * reads it through At or Pixels. Since light alters colours, the helpers compare the strongest
 * channel, the brightness or the average difference rather than exact values.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using SkiaSharp;

namespace Oskavel.Desktop.Tests.Drawing;

public class SurfaceTests
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Fact]
    public void Right_up_and_away_are_where_the_game_means_them()
    {
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        game.AddBox(new Vector3(3, 0, 0), Vector3.One, Red);
        game.AddBox(new Vector3(0, 3, 0), Vector3.One, Green);
        game.AddBox(new Vector3(0, 3, 5), new Vector3(3, 1, 1), Blue);
        game.Draw();

        Strongest(game.At(3, 0)).ShouldBe('R');
        Strongest(game.At(0, 3)).ShouldBe('G', "What is nearer hides what is farther away.");
        // Green ends at x = 0.5, while blue, being 3 wide, reaches about 1.5, so here it shows
        // past green's edge.
        Strongest(game.At(1.2f, 3)).ShouldBe('B');
        // A mirrored picture would have red here.
        game.At(-3, 0).ShouldBe(Color.Black);
    }

    [Fact]
    public void Shadows_fall_away_from_the_sun_until_they_are_switched_off()
    {
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        SceneObject sun = game.Scene.Add("Sun");
        // The light goes equally far right, down and away. From the box at (-2, 2) it covers 2.5
        // to the wall, so the shadow's middle falls on (0.5, -0.5), where Shade looks; (-4, -0.5)
        // is lit wall at the same height.
        sun.Rotation = Rotations.LookAlong(new Vector3(1, -1, 1));
        sun.Add<Light>();
        MeshRenderer wall = game.AddBox(new Vector3(0, 0, 3), new Vector3(14, 8, 1), Color.White);
        MeshRenderer box = game.AddBox(new Vector3(-2, 2, 0), Vector3.One, Color.White);

        // The wall's face is 2.5 behind the box's middle.
        float Shade() => Brightness(game.At(0.5f, -0.5f)) / Brightness(game.At(-4, -0.5f));
        game.Draw();
        Shade().ShouldBeLessThan(0.85f);

        box.CastsShadow = false;
        game.Draw();
        // A ratio of 1 means that both places are equally bright. Each of the three switches has
        // to achieve this alone, so the one before is set back first.
        Shade().ShouldBe(1, 0.05f);

        (box.CastsShadow, wall.ReceivesShadow) = (true, false);
        game.Draw();
        Shade().ShouldBe(1, 0.05f);

        wall.ReceivesShadow = true;
        game.Runtime.Static<DrawList>().HasShadows = false;
        game.Draw();
        Shade().ShouldBe(1, 0.05f);
    }

    [Fact]
    public void A_board_at_rest_is_drawn_with_few_calls_and_looks_as_before()
    {
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        game.Scene.Add("Sun").Add<Light>(sun => sun.Object.LocalEuler = new Vector3(40, 20, 0));
        List<SceneObject> things = [];
        // These are 6600 boxes in 55 rows of 120. They are 0.1 wide and 0.12 apart, so gaps stay
        // visible between them.
        for (int i = 0; i < 300 * 22; i++)
        {
            var color = new Color(i % 7 / 6f, i % 11 / 10f, i % 3 / 2f);
            things.Add(game.AddBox(new Vector3(i % 120 * 0.12f - 7, i / 120 * 0.14f - 3.8f, 0), new Vector3(0.1f), color).Object);
        }

        game.Draw();
        SKColor[] before = game.Pixels;
        // The box at index 1 is looked at because index 0 has the colour (0, 0, 0) and couldn't be
        // told from the background.
        game.At(-7 + 0.12f, -3.8f).ShouldNotBe(Color.Black);
        // The many frames give the boxes time to count as at rest and be merged; one call for each
        // would make thousands.
        game.Draw(80);
        game.DrawCalls.ShouldBeLessThan(200);
        Difference(before, game.Pixels).ShouldBeLessThan(0.5);

        // One of the merged things moves.
        things[1].Position = new Vector3(-7.5f, 4, 0);
        things[1].LocalScale = new Vector3(5);
        game.Draw();
        game.At(-7.5f, 4).ShouldNotBe(Color.Black);
        // The old place has to be empty, or the moved box would still be drawn as part of the
        // merged ones too.
        game.At(-7 + 0.12f, -3.8f).ShouldBe(Color.Black);
    }

    [Fact]
    public void A_mesh_that_changes_is_seen_changed_also_after_a_rest()
    {
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        Mesh mesh = game.AddBox(Vector3.Zero, Vector3.One, Red).Mesh!;
        game.Draw(40);

        Array.Fill(mesh.Colors, Green);
        // The colours were written into the existing array, which the mesh can't notice by itself,
        // so it has to be told.
        mesh.Changed();
        game.Draw();
        Strongest(game.At(0, 0)).ShouldBe('G');

        int[] triangles = mesh.Indices;
        mesh.Indices = [];
        mesh.Changed();
        // An empty mesh also has to survive the rest, and be drawn again once its triangles
        // return.
        game.Draw(40);
        game.At(0, 0).ShouldBe(Color.Black);

        mesh.Indices = triangles;
        mesh.Changed();
        game.Draw();
        Strongest(game.At(0, 0)).ShouldBe('G');
    }

    [Theory]
    [InlineData("Water")]
    [InlineData("Clouds")]
    [InlineData("Foliage")]
    public void What_moves_by_itself_moves_as_smoothly_after_a_day(string shader)
    {
        // The period after which shader time wraps.
        const float Round = 7100;
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        MeshRenderer box = game.AddBox(Vector3.Zero, new Vector3(14, 8, 1), Color.White);
        box.Material = new Material(shader);
        box.Mesh!.Uv2 = [.. box.Mesh.Positions.Select(static _ => Vector2.One)];
        game.Draw();
        SKColor[] first = game.Pixels;
        for (int i = 0; i < 12; i++)
            game.Runtime.Step(Round);
        // Twelve rounds, this step and the next frame of 1/60 make 13 * 7100 = 92,300 seconds,
        // over a day. That is a whole number of rounds, so the picture should match the first.
        game.Runtime.Step(Round - 1f / 60);
        game.Draw();
        double error = Difference(first, game.Pixels);
        game.Draw(40);
        // The motion of 40 frames is the yardstick: what the long time has shifted must be less
        // than a tenth of it.
        error.ShouldBeLessThan(Difference(first, game.Pixels) / 10);
    }

    /// <summary>
    /// Red has to exceed both others, and on a tie the later channel wins: (1, 1, 0) gives G and
    /// white gives B. Black gives '-'.
    /// </summary>
    private static char Strongest(Color color) => color.R > color.G && color.R > color.B ? 'R' : color.G > color.B ? 'G' : color.B > 0 ? 'B' : '-';

    private static float Brightness(Color color) => color.R + color.G + color.B;

    /// <summary>
    /// Adds up the differences of the three channels for each pixel, 0 to 765, and averages them
    /// over the picture. Alpha doesn't count.
    /// </summary>
    private static double Difference(SKColor[] a, SKColor[] b) =>
        a.Zip(b, (x, y) => Math.Abs(x.Red - y.Red) + Math.Abs(x.Green - y.Green) + Math.Abs(x.Blue - y.Blue)).Average();
}
