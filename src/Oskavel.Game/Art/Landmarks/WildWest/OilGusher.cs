/*
 * Builds three separate groups on one floor: a derrick with its gusher, a storage tank and a pump.
 * Each has its own local frame, so it can be moved by its At line alone. In the pump, only the arm
 * and its two weights are in the moving group.
 */
using System.Numerics;
using Oskavel.Game.Art.Productions;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A derrick that spouts oil, beside a nodding pump and a tank.</summary>
internal sealed class OilGusher : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.56f, Clay);
        using (At(-0.14f, 0, 0.1f))
        {
            Drum(0, 0.27f, 0.004f, Iron, 9);
            Fittings.Trestle(Sculptor, 0.17f, 0.045f, 0.74f, Red);
            Box(0, 0.37f, 0, 0.27f, 0.018f, 0.27f, Cream);
            Box(0, 0.73f, 0, 0.15f, 0.02f, 0.15f, Cream);
            Lathe(6, Iron, (0.016f, 0), (0.022f, 0.75f), (0.045f, 0.88f), (0, 0.92f));
            // The jet starts at 0.86, inside the pipe head that ends at 0.92, and Iron colours it
            // as oil.
            Fountain(0, 0.86f, 0, 0.2f, 0.1f, 0.16f, Iron);
        }

        using (At(0.32f, 0, 0.2f))
        {
            Lathe(12, White, (0.13f, 0), (0.13f, 0.2f), (0, 0.25f));
            // The band is 0.003 wider than the tank, so it shows on the wall.
            Drum(0.08f, 0.133f, 0.05f, Teal);
        }

        using (At(0.16f, 0, -0.3f, yaw: -20))
        {
            Box(0, 0, 0, 0.44f, 0.025f, 0.13f, Slate);
            Fittings.Trestle(Sculptor, 0.05f, 0.012f, 0.25f, Teal);
            Beam(new(-0.19f, 0, 0), new(-0.19f, 0.22f, 0), 0.008f, Iron);
            // The arm pivots at 0.25, the height passed to the trestle, and its red head sits
            // above the fixed rod at x -0.19.
            Moving(0, 0.25f, 0, Motion.Swing(new(0, 0, 17), 3), () =>
            {
                Box(0, 0, 0, 0.38f, 0.035f, 0.035f, Gold);
                Ball(-0.19f, 0, 0, new Vector3(0.035f, 0.08f, 0.03f), Red);
                Box(0.17f, -0.05f, 0, 0.07f, 0.08f, 0.06f, Iron);
            });
        }
    }
}
