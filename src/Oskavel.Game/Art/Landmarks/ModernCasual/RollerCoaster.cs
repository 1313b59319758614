/*
 * Builds a closed track around a tent and sends four cars over it. HeightAt is the one source of
 * the track's shape: PointAt uses it for rails, ties and posts, and AddCar for the height and tilt
 * of a car. The cars therefore follow any change to the curve, as long as it repeats after a share
 * of 1.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A train that rides over three humps around a striped tent.</summary>
internal sealed class RollerCoaster : LandmarkModel
{
    private const float Track = 0.58f;
    private const float Seconds = 8;

    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        const int Ties = 42;
        Floor(0.72f, Palette.Meadow, Gold);
        for (int i = 0; i < Ties; i++)
        {
            float here = (float)i / Ties, next = (i + 1f) / Ties;
            BothSides(side => Beam(PointAt(here, side), PointAt(next, side), 0.016f, Red));
            Beam(PointAt(here, -1), PointAt(here, 1), 0.012f, Gold);
            // Every second tie gets posts, whose feet are spread to 1.6 times the rail's offset
            // and set on the ground.
            if (i % 2 == 0)
                BothSides(side => Beam(PointAt(here, side * 1.6f) with { Y = 0 }, PointAt(here, side), 0.011f, White));
        }

        Striped(12, Violet, White, (0.24f, 0), (0.23f, 0.18f), (0.28f, 0.17f), (0.09f, 0.34f), (0, 0.52f));
        Arch(0, 0, -0.24f, 0.1f, 0.15f, Window);
        Flag(0, 0.5f, 0, Gold, 1.3f);
        Around(5, 0.36f, _ => Put(PropKinds.Passerby, 0, 0, 0, 1.2f), turn: 20);
        for (int car = 0; car < 4; car++)
            AddCar(0.3f - car * 0.04f, Festive(car + 1));
    }

    /// <summary>
    /// The height is 0.05 at share 0 and 0.63 at share 0.5.
    /// </summary>
    private static float HeightAt(float share) => 0.34f - 0.18f * MathF.Cos(MathF.Tau * share) - 0.11f * MathF.Cos(3 * MathF.Tau * share);

    private static Vector3 PointAt(float share, float side)
    {
        (float sin, float cos) = MathF.SinCos(MathF.Tau * share);
        float radius = Track + side * 0.045f;
        return new Vector3(-sin * radius, HeightAt(share), -cos * radius);
    }

    private void AddCar(float phase, Color color)
    {
        const float Step = 0.01f;
        var ride = new Motion(Seconds, share =>
        {
            // The rise between two near points is divided by the arc between them. At share 0.25
            // the track falls by about 14 degrees.
            float slope = MathF.Atan2(HeightAt(share + Step) - HeightAt(share - Step), 2 * Step * MathF.Tau * Track);
            // Cars travel towards local -x, so a climb needs a negative angle about z to lift that
            // end.
            return (Vector3.UnitY * HeightAt(share), Vector3.UnitZ * -slope * Rotations.RadiansToDegrees, Vector3.One);
        }, phase);
        // The orbit turns the car and the ride lifts it, so both need the same seconds and phase,
        // or the car leaves the rails.
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, Seconds, phase), () => Moving(0, 0, -Track, ride, () =>
        {
            Box(0, 0.015f, 0, 0.135f, 0.06f, 0.11f, color);
            BothSides(side => Put(PropKinds.Passerby, 0, 0.035f, side * 0.026f));
        }));
    }
}
