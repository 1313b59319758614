/*
 * Draws small scenes off screen and reads single pixels back to check canvases, render textures,
 * partial texture uploads, reduced resolution and shader errors. A test builds its scene in a
 * DrawnGame, lets it draw some frames and then asks At for the colour at a place, or Pixels for
 * the whole picture. Flat images are compared with exact colours, while shaded boxes only have to
 * pass a threshold in one channel. AddCanvas builds the flat images, and tests reach the image
 * again as the canvas's first child.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Showcase;
using SkiaSharp;

namespace Oskavel.Desktop.Tests.Drawing;

public class PictureTests
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Fact]
    public void Canvases_lie_in_their_order_each_under_the_things_that_hang_below_it()
    {
        using var game = new DrawnGame();
        Camera camera = game.AddCamera(Color.Black);
        // Counted from the middle, red runs from -400 - 600 = -1000 to 200 and green from 0 to
        // 400, so from 0 to 200 the order decides which is seen.
        Canvas under = AddCanvas(game, camera, order: 1, Red, new Vector2(-400, 0), new Vector2(1200, 600));
        AddCanvas(game, camera, order: 2, Green, new Vector2(200, 0), new Vector2(400, 200));

        // Far behind its canvas, and still over it; the next canvas hides it.
        MeshRenderer box = game.AddBox(Vector3.Zero, new Vector3(3), Blue);
        box.Object.SetParent(under.Object, keepWorldPlace: false);
        box.Object.LocalPosition = new Vector3(0, 0, 500);
        box.Object.LocalScale = new Vector3(80);
        game.Draw();

        game.At(-5, 0).ShouldBe(Red);
        // This place is left of the green image, where the box shows in front of red. Red has no
        // blue in it, so any blue comes from the box.
        game.At(-0.5f, 1).B.ShouldBeGreaterThan(0.3f);
        game.At(1.4f, 0).ShouldBe(Green);
    }

    [Fact]
    public void A_texture_keeps_the_last_picture_of_its_camera()
    {
        using var game = new DrawnGame();
        Canvas canvas = AddCanvas(game, game.AddCamera(Color.Black), order: 0, Color.White, Vector2.Zero, new Vector2(1280, 720));
        TextureImage image = canvas.Object.Children[0].Get<TextureImage>()!;
        var target = new RenderTexture(64, 64);
        image.Texture = target;

        // The room's camera stands 500 up, away from what the main camera draws, so its picture
        // holds only its background and what is put in front of it.
        Camera room = game.Scene.Add("Room").Add(new Camera { Background = Red, NeedsTarget = true, Order = 9 });
        room.Object.Position = new Vector3(0, 500, 0);
        game.Draw();
        game.At(0, 0).ShouldBe(Color.Black, "Without a texture it draws nothing.");

        room.Target = target;
        game.Draw();
        game.At(0, 0).ShouldBe(Red);

        (room.Enabled, room.Background) = (false, Blue);
        // The camera is off and its background is now blue. The image staying red shows that the
        // texture keeps the old picture and isn't drawn again.
        game.Draw();
        game.At(0, 0).ShouldBe(Red);

        // It shows the scene as it is at the moment of the call.
        MeshRenderer sign = game.AddBox(new Vector3(0, 500, 8), new Vector3(9), Green);
        room.RenderOnce();
        // The sign is hidden after RenderOnce but before the frame is drawn. Green can only appear
        // if the call took the scene as it was then, and not as it is at drawing.
        sign.Object.SetActive(false);
        game.Draw();
        game.At(0, 0).G.ShouldBeGreaterThan(0.3f);

        sign.Object.SetActive(true);
        // This frame runs with the sign visible again and the camera still off. The sign is then
        // destroyed before the second RenderOnce, so its picture has to show the bare blue
        // background.
        game.Draw();
        sign.Object.Destroy();
        room.RenderOnce();
        game.Draw();
        game.At(0, 0).ShouldBe(Blue);
    }

    [Fact]
    public void A_slow_card_draws_the_land_of_a_large_window_with_fewer_pixels_but_not_the_interface()
    {
        using var game = new DrawnGame(isCardSlow: true);
        game.Runtime.Screen.Set(2400, 1350);
        Camera land = game.AddCamera(Blue), face = game.AddCamera(Color.Black);
        land.Haze = 0.4f;
        (face.Background, face.Order, face.Object.Position) = (null, 1, new Vector3(0, 500, 0));
        // With 1280 units across 2400 pixels a unit is 1.875 pixels. Green's 384 by 192 become 720
        // by 360, with edges between pixels; red's extra half unit lets its edges cut through
        // pixels, where a lower resolution shows.
        AddCanvas(game, land, order: 0, Red, new Vector2(0, -200), new Vector2(384.5f, 192.5f));
        AddCanvas(game, face, order: 0, Green, new Vector2(0, 200), new Vector2(384, 192));
        game.Draw(2);
        // Taken after two frames, before the slow answers have lowered the resolution; it is what
        // both later pictures are compared with.
        SKColor[] sharp = game.Pixels;

        game.Draw(60);
        SKColor[] soft = game.Pixels;
        int[] changed = [.. Enumerable.Range(0, sharp.Length).Where(i => soft[i] != sharp[i])];
        changed.ShouldNotBeEmpty("Fewer pixels make softer edges.");
        // Pixels run row by row from the top, so an index above half the length lies in the lower
        // half, where red is. If even the first change is there, the green image above kept every
        // pixel.
        changed.Min().ShouldBeGreaterThan(sharp.Length / 2, "The interface lies in the upper half.");
        game.At(0, -2).ShouldBe(Red);

        game.Runtime.Screen.Set(160, 90);
        game.Draw();
        game.Runtime.Screen.Set(2400, 1350);
        game.Draw(2);
        // Changing the size and back has to bring full resolution again, down to the last pixel.
        game.Pixels.SequenceEqual(sharp).ShouldBeTrue("The card gets another chance.");
    }

    [Fact]
    public void A_texture_takes_over_the_part_that_has_changed()
    {
        using var game = new DrawnGame();
        Canvas canvas = AddCanvas(game, game.AddCamera(Color.Black), order: 0, Color.White, Vector2.Zero, new Vector2(1280, 720));
        var texture = new Texture(64, 64, Enumerable.Repeat<byte>(255, 64 * 64 * 4).ToArray()) { HasMipmaps = false };
        canvas.Object.Children[0].Get<TextureImage>()!.Texture = texture;
        // The whole white texture has to be drawn once first, so that the change below is an
        // update and not the first upload.
        game.Draw();
        game.At(-7, 4).ShouldBe(Color.White);

        // Rows count from the top: this is the upper left quarter.
        for (int i = 0; i < 32 * 32; i++)
            texture.Pixels![(i / 32 * 64 + i % 32) * 4] = 0;
        // The loop clears the first of four bytes, red, so white turns into (0, 1, 1). For i = 33
        // it is row 1, column 1, thus byte (64 + 1) * 4 = 260. Changed has to name the same
        // rectangle: x, y, width, height.
        texture.Changed(0, 0, 32, 32);
        game.Draw();

        game.At(-7, 4).ShouldBe(new Color(0, 1, 1));
        game.At(7, 4).ShouldBe(Color.White);
        game.At(-7, -4).ShouldBe(Color.White);
    }

    [Fact]
    public void A_broken_shader_is_named_with_its_line_and_a_plain_one_takes_its_place()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("oskavel-test-");
        foreach (string file in ContentFiles.Find().List("shaders", "*.glsl"))
        {
            string copy = Path.Combine(folder.FullName, file);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(Path.Combine(ContentFiles.Find().Folder, file), copy);
        }

        // The fault is in the file's fourth line. The include before it brings in other lines,
        // which may not shift the number in the message.
        File.WriteAllText(Path.Combine(folder.FullName, "shaders/Odd.glsl"), "#define PAINTS\n#include \"shared/surface.glsl\"\nvoid paint(Point p, inout Surface s) {\n    s.colour = vec3(0);\n}\n");
        using var game = new DrawnGame(new ContentFiles(folder.FullName));
        game.AddCamera(Color.Black);
        game.AddBox(Vector3.Zero, Vector3.One, Green).Material = new Material("Odd");
        game.Draw(3);
        // Drawing has read the shaders by now, and deleting before the checks leaves no folder
        // behind when one fails.
        folder.Delete(recursive: true);

        game.At(0, 0).G.ShouldBeGreaterThan(0.3f);
        // Three frames were drawn, but the fault may be reported only once.
        LogLine line = game.Lines.ShouldHaveSingleItem();
        line.Text.ShouldContain("content/shaders/Odd.glsl:4");
        game.Lines.Clear();
    }

    [Fact]
    public void Every_shader_file_compiles()
    {
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        // Files under shared are left out, as they are pieces for others to include. A material
        // takes the bare file name, and one box for each gets all of them compiled in a single
        // frame.
        foreach (string file in game.Runtime.Content.List("shaders", "*.glsl").Where(file => !file.StartsWith("shaders/shared/")))
            game.AddBox(Vector3.Zero, Vector3.One, Green).Material = new Material(Path.GetFileNameWithoutExtension(file));
        game.Draw();

        game.Lines.ShouldBeEmpty();
    }

    [Theory]
    [InlineData("Lit objects")]
    [InlineData("Shader effects")]
    [InlineData("Preview in a texture")]
    public void Every_shader_of_the_showcase_works_on_this_machine(string scene)
    {
        using var game = new DrawnGame();
        new Stage(game.Runtime).Open(scene);
        game.Draw(3);

        // An empty picture has one colour and flat shapes have few; more than 500 need real
        // shading.
        game.Pixels.Distinct().Count().ShouldBeGreaterThan(500);
    }

    /// <summary>
    /// Makes a canvas with one flat image, a white texture tinted with the colour. Camera and order
    /// are set while the canvas is being added, before its root enters the scene.
    /// </summary>
    private static Canvas AddCanvas(DrawnGame game, Camera camera, int order, Color color, Vector2 position, Vector2 size)
    {
        var root = new UiNode("Canvas");
        Canvas canvas = root.Add<Canvas>(canvas => (canvas.Camera, canvas.Order) = (camera, order));
        game.Scene.Add(root);
        UiNode node = root.AddChild("Image");
        (node.AnchoredPosition, node.SizeDelta) = (position, size);
        node.Add<TextureImage>(image => (image.Texture, image.Color) = (Texture.White, color));
        return canvas;
    }
}
