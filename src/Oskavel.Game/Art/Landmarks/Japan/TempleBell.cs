/*
 * Raises a stone base with steps, an open frame and a roof, and hangs two moving parts below that
 * roof, the bell and the log, each drawn downwards from its pivot so that it swings from the top.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A great bronze bell in an open tower, and the log that strikes it.</summary>
internal sealed class TempleBell : LandmarkModel
{
    public override float Clearing => 0.8f;

    protected override void Sculpt()
    {
        Floor(0.66f, Cream);
        StoneBase(0, 0, 0.33f, 0.16f);
        for (int step = 0; step < 3; step++)
            Box(0, 0, -0.48f + step * 0.05f, 0.24f, 0.05f + step * 0.05f, 0.1f, Stone);
        // With a radius of 0 the four copies only turn about the middle, so one post and one rail
        // make the whole frame.
        Around(4, 0, _ =>
        {
            Beam(new(0.28f, 0.16f, -0.28f), new(0.23f, 0.8f, -0.23f), 0.03f, Vermilion, 8);
            Box(0, 0.72f, -0.235f, 0.6f, 0.04f, 0.035f, Vermilion);
        });
        Eaves(0, 0.8f, 0, 0.9f, 0.3f, 0.72f, Verdigris, Gold);
        // The bell shares the log's 3 but has a phase of 0.2, which keeps a constant lag between
        // them.
        Moving(0, 0.78f, 0, Motion.Swing(new(0, 0, 8), 3, 0.2f), () =>
        {
            Lathe(12, Gold, (0.17f, -0.52f), (0.15f, -0.47f));
            Striped(12, Shade(Gold, -0.2f), Shade(Gold, -0.3f), (0.15f, -0.47f), (0.135f, -0.22f), (0.09f, -0.14f), (0.02f, -0.12f), (0.02f, 0));
        });
        // At rest the log ends at x = 0.38 - 0.14 = 0.24, about 0.09 from the wall of the bell at
        // that height.
        Moving(0.38f, 0.8f, 0, Motion.Swing(new(0, 0, 11), 3), () =>
        {
            Beam(new(-0.14f, -0.42f, 0), new(0.18f, -0.42f, 0), 0.035f, Plank, 8);
            Line(0.007f, White, new(-0.08f, -0.4f, 0), Vector3.Zero, new(0.12f, -0.4f, 0));
        });
        BothSides(side => Put(PropKinds.StoneLantern, side * 0.28f, 0, -0.52f, 1.7f));
        Put(PropKinds.Maple, -0.56f, 0, 0.1f, 1.6f);
    }
}
