/*
 * Builds a small landscape as one mesh when the component wakes, gives it to a mesh renderer on
 * its own object, and from then on only turns that object. Ground and trees share the mesh, so
 * nothing but the object's angle changes from frame to frame.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Scenes;

/// <summary>A wooded tile that turns in the sun and greets the player as long as no board is laid.</summary>
public sealed class GreetingTile : Component
{
    private const float DegreesASecond = 12f;

    protected override void OnWake()
    {
        Object.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = Build();
            renderer.Material = new Material("Solid");
        });
    }

    /// <summary>
    /// Scaled by the frame's time, so the speed does not depend on the frame rate: a full turn
    /// takes 360 / 12 = 30 seconds.
    /// </summary>
    protected override void OnFrame() =>
        Object.LocalEuler += new Vector3(0, DegreesASecond * Runtime.Current.Clock.DeltaTime, 0);

    private static Mesh Build()
    {
        var builder = new MeshBuilder { Color = Color.Parse("9A7050") };
        builder.Column(new Vector3(0, -0.3f, 0), 0.3f, 0.92f, 1f, 6);
        builder.Color = Color.Parse("9CBF62");
        builder.Column(Vector3.Zero, 0.05f, 1f, 0.97f, 6);

        // The fixed seed repeats the same wood on each run. Each tree draws its size first and its
        // shade second, so another draw in between would change the trees after it.
        var random = new RandomSource(3);
        for (int i = 0; i < 24; i++)
        {
            // Turning by the golden angle spreads them evenly, but not in rows.
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            float size = random.Range(0.75f, 1.2f);
            // The square root keeps the trees equally dense from the middle to the rim: the first
            // stands about 0.11 from the centre, the last about 0.75. Scaling comes before the
            // move, so a tree's size does not alter its distance.
            builder.Place = Matrix4x4.CreateScale(size)
                * Matrix4x4.CreateTranslation(new Vector3(cos, 0, sin) * 0.76f * MathF.Sqrt((i + 0.5f) / 24) + new Vector3(0, 0.05f, 0));
            builder.Color = Color.Parse("7A553C");
            builder.Column(Vector3.Zero, 0.08f, 0.02f, 0.02f, 5);
            builder.Color = Color.Lerp(Color.Parse("477A58"), Color.Parse("7FA34A"), random.Unit());
            builder.Column(new Vector3(0, 0.07f, 0), 0.3f, 0.11f, 0, 7);
        }

        return builder.Build("Greeting tile");
    }
}
