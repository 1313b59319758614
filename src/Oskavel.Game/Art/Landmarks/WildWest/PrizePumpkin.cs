/*
 * Builds a house in a giant pumpkin, with a porch, round windows, a chimney and a weather vane
 * with a wheel. AddPumpkin draws the body and stalk first, and Sculpt then fixes the other parts
 * at distances that match its surface. Small pumpkins lie around it, and a wagon with a horse
 * stands in front.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A pumpkin so large that someone lives in it, with a wind wheel on its stalk.</summary>
internal sealed class PrizePumpkin : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.6f, Shade(Green, -0.1f));
        AddPumpkin();
        Arch(0, 0.02f, -0.405f, 0.11f, 0.2f, Teal, Cream);
        Box(0, 0, -0.36f, 0.15f, 0.23f, 0.088f, Cream);
        using (At(0, 0.23f, -0.37f, yaw: 90))
            Houses.Gable(Sculptor, default, new Vector3(0.1f, 0, 0.16f), 0.06f, Cream, Red);
        // The eighth of a turn puts the windows on the diagonals and keeps the front free for the
        // door.
        Around(4, 0.4f, _ =>
        {
            Beam(new(0, 0, 0.04f), new(0, 0, -0.005f), 0.05f, Lamp, 10);
            Hoop(0.052f, 0.012f, Timber, 8);
        }, y: 0.3f, turn: 45);
        Around(5, 0.53f, i =>
        {
            Ball(0.12f, 0.01f, 0.02f, new Vector3(0.08f, 0.025f, 0.06f), Lawn);
            // Only the fruit is scaled, to 0.18 or 0.23, as the leaf is drawn before this frame
            // opens.
            using (At(0, 0, 0, size: 0.18f + i % 2 * 0.05f))
            {
                Striped(10, Orange, Gold, (0.25f, 0), (0.4f, 0.25f), (0.28f, 0.48f), (0, 0.48f));
                Drum(0.45f, 0.06f, 0.2f, Green, 4);
            }
        }, turn: 36);
        Living(0, 0, -0.72f, Lives.MaySetOut, () =>
        {
            using (At(0, 0, 0, yaw: 90, size: 0.6f))
            {
                CoveredWagon(0);
                // Sizes multiply in nested frames: 0.6 * 1.5 draws the horse at 0.9.
                using (At(-0.26f, 0, 0, size: 1.5f))
                    Horse(Timber, Cream);
            }
        });
        Beam(new(0.18f, 0.42f, 0.1f), new(0.2f, 0.64f, 0.1f), 0.025f, Iron, 6);
        Sculptor.Smoke(new(0.2f, 0.65f, 0.1f), 0.07f);
        Beam(new(0, 0.6f, 0), new(0, 0.88f, 0), 0.012f, Iron);
        // The outer group swings vane and wheel together about the upright axis, and the inner one
        // spins just the wheel, so it keeps facing the way the vane points.
        Moving(0, 0.88f, 0, Motion.Swing(new(0, 35, 0), 9), () =>
        {
            Sheet(Red, new(0, 0, 0), new(0, 0.06f, 0.2f), new(0, -0.06f, 0.2f));
            Moving(0, 0, -0.03f, Motion.Spin(Vector3.UnitZ, 3), () =>
                Spokes(10, i => Sheet(i % 2 == 0 ? White : Teal, new(0, 0, 0), new(-0.035f, 0.16f, 0.01f), new(0.035f, 0.16f, -0.01f))));
        });
    }

    private void AddPumpkin()
    {
        // Balls 0.2 from the centre and 0.2 deep bulge out to 0.4, the distance at which Sculpt
        // sets the windows. They reach down to -0.02, so no gap shows at the ground.
        Around(8, 0.2f, i => Ball(0, 0.26f, 0, new Vector3(0.18f, 0.28f, 0.2f), Shade(Orange, i % 2 * -0.07f)), turn: 45);
        Lathe(6, Green, (0.12f, 0.46f), (0.055f, 0.55f), (0.04f, 0.65f), (0, 0.66f));
        Around(3, 0.13f, _ => Ball(0, 0.535f, 0, new Vector3(0.06f, 0.015f, 0.1f), Lawn), turn: 20);
    }
}
