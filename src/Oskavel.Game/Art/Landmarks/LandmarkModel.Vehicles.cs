/*
 * Sculpts a steam engine, a rail car, a camel, a ship's hull and a covered wagon from simple
 * shapes in the current part. A model calls these methods while it is being sculpted and places
 * them with At beforehand. The rail vehicles, the camel and the wagon stand at about y = 0, while
 * the hull reaches down to -0.04.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks;

// The vehicles and pack animals that models share. They head towards -x.
internal abstract partial class LandmarkModel
{
    protected void SteamEngine()
    {
        RailWheels(0.036f);
        Beam(new(-0.13f, 0.1f, 0), new(0.04f, 0.1f, 0), 0.05f, Iron, 8);
        Beam(new(-0.04f, 0.1f, 0), new(-0.02f, 0.1f, 0), 0.054f, Gold, 8);
        Hall(0.08f, 0.05f, 0, 0.1f, 0.14f, 0.11f, Red, Lamp);
        Box(0.08f, 0.19f, 0, 0.13f, 0.015f, 0.13f, Iron);
        Ball(-0.14f, 0.12f, 0, 0.024f, Lamp);
        Ball(-0.14f, 0.03f, 0, new Vector3(0.05f, 0.025f, 0.05f), Red);
        using (At(-0.09f, 0.14f, 0))
            Lathe(8, Iron, (0.018f, 0), (0.02f, 0.04f), (0.045f, 0.09f), (0, 0.1f));
        // The chimney stands at 0.14 and is 0.1 tall, so the smoke starts 0.01 above its mouth.
        Sculptor.Smoke(new(-0.09f, 0.25f, 0), 0.075f);
    }

    protected void RailCar(Color color)
    {
        RailWheels(0.026f);
        Hall(0, 0.04f, 0, 0.21f, 0.1f, 0.11f, color, Window, 0.07f);
        Box(0, 0.14f, 0, 0.23f, 0.016f, 0.125f, White);
    }

    /// <summary>
    /// The axles lie as high as the radius, so wheels of either size touch y = 0.
    /// </summary>
    private void RailWheels(float radius) =>
        BothSides(end => Beam(new(end * 0.065f, radius, -0.06f), new(end * 0.065f, radius, 0.06f), radius, Red, 8));

    protected void Camel(int number)
    {
        Ball(0, 0.13f, 0, new Vector3(0.09f, 0.045f, 0.042f), Clay);
        Ball(0, 0.165f, 0, 0.052f, Festive(number));
        Line(0.019f, Clay, new(-0.07f, 0.13f, 0), new(-0.12f, 0.14f, 0), new(-0.135f, 0.23f, 0), new(-0.19f, 0.22f, 0));
        // The side shifts each leg by 0.012, so the pairs are not in line: x is -0.062 and 0.038
        // on one side, -0.038 and 0.062 on the other.
        BothSides(end => BothSides(side => Box(end * 0.05f + side * 0.012f, 0, side * 0.02f, 0.018f, 0.12f, 0.018f, Clay)));
    }

    /// <summary>The sides, the deck and the rail of a ship with a square stern.</summary>
    /// <param name="frames">From bow to stern: where a frame stands, how high its rail is, and half its width.</param>
    protected void Hull(Color color, Color railColor, float railRadius, params ReadOnlySpan<Vector3> frames)
    {
        // Each pair of neighbouring frames gives two mirrored sides and a strip of deck. A single
        // frame would give only the stern below, and an empty list throws there.
        for (int i = 1; i < frames.Length; i++)
        {
            (Vector3 fore, Vector3 aft) = (frames[i - 1], frames[i]);
            AddSide(fore, aft);
            AddSide(Across(fore), Across(aft));
            Sheet(Plank, fore, aft, Across(aft), Across(fore));
        }

        AddSide(frames[^1], Across(frames[^1]));

        void AddSide(Vector3 one, Vector3 other)
        {
            Sheet(color, one, other, Keel(other), Keel(one));
            Beam(one, other, railRadius, railColor);
        }

        static Vector3 Across(Vector3 rail) => rail with { Z = -rail.Z };

        // Pulls the rail point inwards to the bottom edge: (-0.5, 0.2, 0.1) becomes (-0.39, -0.04,
        // 0.06).
        static Vector3 Keel(Vector3 rail) => new(rail.X * 0.78f, -0.04f, rail.Z * 0.6f);
    }

    protected void CoveredWagon(int number)
    {
        Box(0, 0.08f, 0, 0.36f, 0.09f, 0.19f, number % 2 == 0 ? Teal : Red);
        // The roll lays the upright axis of the lathes along the wagon, so their heights from
        // -0.19 to 0.19 become its length.
        using (At(0, 0.24f, 0, roll: 90))
        {
            for (int i = 0; i < 4; i++)
            {
                float from = i * 0.09f - 0.18f;
                Lathe(10, White, (0.125f, from), (0.11f, from + 0.045f), (0.125f, from + 0.09f));
            }

            Lathe(10, Cream, (0.06f, -0.19f), (0.125f, -0.18f));
            Lathe(10, Cream, (0.125f, 0.18f), (0.06f, 0.19f));
            Lathe(10, Timber, (0, -0.19f), (0.06f, -0.19f), (0.06f, 0.19f), (0, 0.19f));
        }

        BothSides(end => BothSides(side =>
        {
            using (At(end * 0.115f, 0.07f, side * 0.11f))
            {
                Hoop(0.062f, 0.011f, Timber, 8);
                // Each beam crosses the whole wheel, so three of them show six spokes. With an
                // even count they would cover each other in pairs.
                Spokes(3, _ => Beam(new(0, -0.06f, 0), new(0, 0.06f, 0), 0.007f, Gold));
            }
        }));
    }
}
