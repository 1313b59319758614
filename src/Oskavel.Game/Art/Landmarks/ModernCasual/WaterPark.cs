/*
 * Builds a tower with two winding slides over a round pool, where six swimmers circle on rings.
 * Tower and slides share a frame shifted by 0.12 in z, while the swimmers circle the model's own
 * middle. AddSlide is called with starts half a turn apart, so the slides wind down opposite each
 * other and do not meet.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>Two slides that wind down from a tower into a pool with swimming rings.</summary>
internal sealed class WaterPark : LandmarkModel
{
    public override float Clearing => 0.78f;

    protected override void Sculpt()
    {
        Floor(0.72f, White, Teal);
        Drum(0, 0.62f, 0.006f, Pool, 18);
        using (At(0, 0, 0.12f))
        {
            Striped(8, White, Cream, (0.07f, 0), (0.07f, 0.72f));
            Drum(0.72f, 0.19f, 0.03f, Blue);
            Railing(0.75f, 0.18f, White);
            Put(PropKinds.Parasol, 0, 0.75f, 0, 1.7f);
            AddSlide(0, Gold);
            AddSlide(MathF.PI, Coral);
        }

        Moving(0, 0.02f, 0, Motion.Orbit(Vector3.UnitY, 24), () => Around(6, 0.54f, i =>
        {
            // The pitch lays the ring flat. It ends before the figure is placed, so the swimmer
            // stays upright.
            using (At(0, 0, 0, pitch: 90))
                Hoop(0.045f, 0.02f, Festive(i), 8);
            Put(PropKinds.Passerby, 0, -0.03f, 0, 1.1f);
        }));
        Fountain(0, 0.02f, -0.38f, 0.1f, 0.16f, 0.01f);
        BothSides(side => Put(PropKinds.Palm, side * 0.52f, 0, 0.36f, 1.1f));
    }

    private void AddSlide(float start, Color color)
    {
        const int Steps = 26;
        for (int i = 0; i < Steps; i++)
        {
            // Reaching a tenth of a step beyond both ends makes the pieces overlap, which closes
            // the gaps at the bends.
            Vector3 upper = PointAt(i - 0.1f), lower = PointAt(i + 1.1f);
            Beam(upper, lower, 0.045f, Shade(color, i % 2 * 0.15f), 6);
            if (i % 5 == 4)
                Beam(upper, upper with { Y = 0 }, 0.01f, White);
        }

        Vector3 PointAt(float step)
        {
            // The slide leaves the platform's edge at radius 0.19 and height 0.72, and ends 1.4
            // turns later at 0.39 and 0.04.
            float share = step / Steps, radius = 0.19f + 0.2f * share;
            (float sin, float cos) = MathF.SinCos(start + share * MathF.Tau * 1.4f);
            return new Vector3(sin * radius, 0.72f - 0.68f * share, cos * radius);
        }
    }
}
