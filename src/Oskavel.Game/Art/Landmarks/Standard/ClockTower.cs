/*
 * Builds a town hall with two wings and a four-sided tower, which is stacked from shaft, clock
 * storey, open belfry and roof. Whatever appears on each face is drawn once and repeated by
 * Around, with AddDial for the clocks. In such a face -Z points outwards, which is why the details
 * have negative depths.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A town hall whose tower shows the time on four sides and swings a bell.</summary>
internal sealed class ClockTower : LandmarkModel
{
    protected override void Sculpt()
    {
        Color brick = Color.Parse("C4573F");
        Floor(0.6f, Lawn, White);
        Box(0, 0, 0, 0.18f, 0.004f, 1.16f, Stone);
        BothSides(side =>
        {
            House(side * 0.3f, 0, 0.04f, 0.34f, 0.2f, 0.26f, Cream, Teal);
            Flag(side * 0.42f, 0.34f, 0.04f, Red, 0.8f);
            Put(PropKinds.Cypress, side * 0.26f, 0, -0.34f, 0.6f);
            Put(PropKinds.LeafTree, side * 0.22f, 0, 0.38f, 0.8f);
        });
        Box(0, 0, 0, 0.36f, 0.03f, 0.44f, White);
        Lathe(4, brick, (0.14f, 0), (0.125f, 0.46f));
        Drum(0.22f, 0.142f, 0.02f, White, 4);
        Around(4, 0.14f, _ => Arch(0, 0.03f, 0, 0.09f, 0.14f, Timber, White));
        // The distance is less than the 0.14 of the doors because the shaft narrows towards the
        // top.
        Around(4, 0.132f, _ => Arch(0, 0.29f, 0, 0.05f, 0.1f, Window, White));
        // Starts at 0.42, below the shaft's end at 0.46, and so widens out of it without a gap.
        Lathe(4, brick, (0.125f, 0.42f), (0.15f, 0.46f), (0.15f, 0.72f));
        Around(4, 0.15f, _ => AddDial(), y: 0.59f);
        Drum(0.72f, 0.165f, 0.02f, White, 4);
        // The turn of 45 puts the posts on the corners. They end at 0.90, where the roof begins,
        // and leave the bell visible between them.
        Around(4, 0.15f, _ => Box(0, 0, 0, 0.025f, 0.16f, 0.025f, White), y: 0.74f, turn: 45);
        Moving(0, 0.89f, 0, Motion.Swing(new(0, 0, 28), 1.8f), () =>
            Lathe(8, Gold, (0, -0.1f), (0.068f, -0.12f), (0.042f, -0.08f), (0.034f, -0.025f), (0, 0)));
        Lathe(4, Teal, (0, 0.9f), (0.13f, 0.9f), (0.06f, 0.97f), (0, 1.16f));
        Ball(0, 1.16f, 0, 0.022f, Gold);
    }

    /// <summary>
    /// The layers lie one before the other, the face at -0.006, the marks from -0.007 and the hands
    /// at -0.012, so that none hides a later one.
    /// </summary>
    private void AddDial()
    {
        Beam(Vector3.Zero, new(0, 0, -0.006f), 0.115f, White, 16);
        Hoop(0.115f, 0.014f, Gold, 12);
        Spokes(4, _ => Box(0, 0.08f, -0.007f, 0.012f, 0.022f, 0.004f, Iron));
        // The box begins a little below the pivot and reaches up to 0.095, so the hand turns about
        // its lower end and stays within the dial of 0.115.
        Moving(0, 0, -0.012f, Motion.Spin(-Vector3.UnitZ, 10), () => Box(0, -0.015f, 0, 0.013f, 0.11f, 0.005f, Iron));
        // The short hand takes 120 against 10 for the long one, the ratio of 12 to 1 that a clock
        // has.
        Moving(0, 0, -0.012f, Motion.Spin(-Vector3.UnitZ, 120, 0.3f), () => Box(0, -0.01f, 0, 0.019f, 0.07f, 0.005f, Iron));
    }
}
