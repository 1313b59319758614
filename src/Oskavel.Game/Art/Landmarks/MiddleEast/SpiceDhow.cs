/*
 * Builds a rocking sailing ship between two leaping dolphins. Sculpt turns both groups by the same
 * yaw, so the dolphins stay alongside the hull, and hands AddShip to a swinging motion. AddShip
 * sets hull and cabin first and calls AddSail twice, the second time at 0.66 of the size.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A trading ship with two slanted sails that rocks on the water. Dolphins leap beside it.</summary>
internal sealed class SpiceDhow : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        using (At(0, 0, 0, yaw: -18))
            Moving(0, 0, 0, Motion.Swing(new(4, 0, 2), 4), AddShip);
        using (At(0, 0, 0, yaw: -18, size: 1.5f))
        {
            // Each dolphin rocks 40 degrees about a pivot below its body, which turns the rocking
            // into a leap. Phases of -0.2 and 0.2 keep the two 0.4 of a round apart, about one
            // second.
            BothSides(side => Moving(side * 0.08f, -0.06f, side * 0.34f, Motion.Swing(new(0, 0, 40), 2.6f, side * 0.2f), () =>
            {
                Color skin = Shade(Blue, 0.6f);
                Line(0.028f, skin, new(-0.08f, 0.09f, 0), new(-0.02f, 0.12f, 0), new(0.05f, 0.11f, 0));
                Line(0.012f, skin, new(-0.125f, 0.06f, 0), new(-0.06f, 0.1f, 0), new(0.05f, 0.11f, 0), new(0.12f, 0.06f, 0));
                Sheet(skin, new(-0.03f, 0.14f, 0), new(0.025f, 0.19f, 0), new(0.025f, 0.13f, 0));
                Sheet(skin, new(0.11f, 0.07f, 0), new(0.15f, 0.04f, 0.045f), new(0.15f, 0.04f, -0.045f));
            }));
        }
    }

    private void AddShip()
    {
        Hull(Timber, Teal, 0.02f, new(-0.66f, 0.26f, 0.005f), new(-0.42f, 0.17f, 0.13f), new(-0.12f, 0.14f, 0.2f), new(0.22f, 0.15f, 0.2f), new(0.52f, 0.22f, 0.14f));
        Ball(-0.67f, 0.28f, 0, 0.035f, Gold);
        Hall(0.39f, 0.17f, 0, 0.2f, 0.14f, 0.22f, White, Window, 0.07f);
        using (At(0.39f, 0.31f, 0))
            Dome(0, 0.09f, 0.09f, Gold);
        for (int i = 0; i < 4; i++)
            Ball(-0.36f + i * 0.13f, 0.175f, -0.06f - i % 2 * 0.04f, 0.042f, Festive(i));
        AddSail(-0.16f, 1, Red);
        AddSail(0.24f, 0.66f, Orange);
    }

    private void AddSail(float x, float size, Color stripe)
    {
        const int Cloths = 7;
        using (At(x, 0.15f, 0, size: size))
        {
            // The yard from tack to peak crosses the mast at about y 0.66, just under its top at
            // 0.72, so change them together.
            Vector3 tack = new(-0.42f, 0.24f, 0), peak = new(0.26f, 0.92f, 0.03f), clew = new(0.27f, 0.14f, -0.12f);
            Beam(Vector3.Zero, new(0, 0.72f, 0.02f), 0.016f, Timber, 6);
            Beam(tack, peak, 0.012f, Timber);
            for (int i = 0; i < Cloths; i++)
            {
                // Each cloth is a triangle that meets at clew. It ends where the next begins, and
                // the seventh ends at 7/7, exactly on the peak.
                Vector3 one = Vector3.Lerp(tack, peak, (float)i / Cloths), next = Vector3.Lerp(tack, peak, (i + 1f) / Cloths);
                Sheet(i % 2 == 0 ? White : stripe, one, next, clew);
            }

            Flag(peak.X, peak.Y - 0.12f, peak.Z, Teal, 0.8f);
        }
    }
}
