/*
 * Provides the shared outdoor pieces that concrete buildings set on their tiles: fences, water,
 * plants, people, stalls, boats and machines. The methods add shapes in whatever At frame is open,
 * so a caller places, turns or scales them by opening one first. Along does the spacing for rows,
 * and Parade wraps a ring of figures in one moving part. Rider, Swan and Sailboat take an index so
 * that they can be passed to Parade directly.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles;

// What lies and stands around the buildings.
internal abstract partial class SuperBuilding
{
    /// <summary>Repeats something evenly over a length whose middle is 0.</summary>
    protected void Along(float length, float spacing, Action<float> sculpt)
    {
        // Spacing is approximate: the count is rounded and the pieces are then spread evenly. A
        // length of 0.45 at 0.11 gives 4.09, so 4 pieces 0.1125 apart. Max keeps one piece when
        // the length is short. Spacing must be above zero.
        int count = Math.Max(1, (int)MathF.Round(length / spacing));
        for (int i = 0; i < count; i++)
        {
            // Takes the middle of each slot: length 1 with 4 pieces gives -0.375, -0.125, 0.125
            // and 0.375. Half a slot stays free at both ends, so pieces don't double up where two
            // rows meet.
            sculpt(length * ((i + 0.5f) / count - 0.5f));
        }
    }

    /// <summary>The shader waves it, so it costs no draw call.</summary>
    protected void Banner(float x, float y, float z, Color color, float pole = 0.2f)
    {
        Beam(new(x, y, z), new(x, y + pole, z), 0.009f, White);
        // The cloth hangs 0.11 down from the top of the pole, so a shorter pole would let it drop
        // below the foot.
        Sculptor.Pennant(new(x, y + pole, z), new(x, y + pole - 0.11f, z), new(x + 0.22f, y + pole - 0.05f, z), color);
    }

    protected void Fence(float length, Color color)
    {
        Along(length, 0.11f, x => Box(x, 0, 0, 0.018f, 0.1f, 0.018f, color));
        // The sign sets height here, not left and right: the rails lie at 0.033 and 0.077.
        BothSides(rail => Box(0, 0.055f + rail * 0.022f, 0, length, 0.014f, 0.012f, color));
    }

    /// <summary>A wall with merlons along x.</summary>
    protected void Rampart(float length, float tall, Color color)
    {
        // The wall runs 0.02 past both ends of the length, which helps stretches that meet at an
        // angle to close at the corner. The merlons stay within the length.
        Box(0, 0, 0, length + 0.04f, tall, 0.09f, color);
        Along(length, 0.13f, x => Box(x, tall, -0.02f, 0.075f, 0.055f, 0.05f, Shade(color, 0.25f)));
    }

    /// <summary>A white wall along x under a little roof of tiles.</summary>
    protected void GardenWall(float length)
    {
        Box(0, 0, 0, length + 0.02f, 0.11f, 0.05f, White);
        Beam(new(-length / 2 - 0.02f, 0.115f, 0), new(length / 2 + 0.02f, 0.115f, 0), 0.045f, DarkTiles);
    }

    /// <summary>A tall, narrow flag with a white crest.</summary>
    protected void Streamer(float x, float z, Color color)
    {
        Box(x, 0, z, 0.014f, 0.48f, 0.014f, Timber);
        Box(x + 0.05f, 0.17f, z, 0.09f, 0.3f, 0.008f, color);
        // The crest is thicker than the cloth, 0.016 against 0.008, so it shows on both faces.
        Beam(new(x + 0.05f, 0.39f, z - 0.008f), new(x + 0.05f, 0.39f, z + 0.008f), 0.028f, White, 8);
    }

    protected void Hedge(float length)
    {
        Box(0, 0, 0, length, 0.07f, 0.07f, Green);
        Along(length, 0.4f, x => Ball(x, 0.1f, 0, 0.06f, Shade(Green, 0.15f)));
    }

    protected void Road(float fromX, float fromZ, float toX, float toZ, float wide, Color color, float y = 0.004f)
    {
        // The cross product with the up axis gives a level vector at right angles to the road, cut
        // to half its width. A road from (0, 0) to (0, 1) that is 0.2 wide gets 0.1 on both sides
        // in x. The two ends must differ, or there is no direction to normalize.
        Vector3 from = new(fromX, y, fromZ), to = new(toX, y, toZ), aside = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitY)) * wide / 2;
        Sheet(color, from - aside, from + aside, to + aside, to - aside);
    }

    protected void Canal(float x, float z, float wide, float deep)
    {
        Box(x, 0, z, wide + 0.08f, 0.025f, deep + 0.08f, White);
        // The water stands 0.005 above the white box and is 0.08 narrower, so the box remains
        // visible as a rim.
        Box(x, 0, z, wide, 0.03f, deep, Pool);
    }

    /// <summary>A fountain of two bowls, with arcs of water and mist.</summary>
    protected void Basin(float x, float y, float z, float radius)
    {
        // Scaling by the radius lets the numbers inside describe a fountain of radius 1.
        using (At(x, y, z, size: radius))
        {
            // The outline climbs the outer wall, crosses the rim and goes down inside to 0.1. The
            // water below reaches 0.9, slightly into the wall at 0.88, so no gap shows.
            Lathe(16, White, (1, 0), (1, 0.2f), (0.88f, 0.2f), (0.88f, 0.1f));
            Drum(0, 0.9f, 0.14f, Pool, 16);
            Lathe(8, White, (0.2f, 0), (0.1f, 0.45f), (0.45f, 0.62f));
            Drum(0.6f, 0.42f, 0.025f, Pool, 8);
            Lathe(6, Gold, (0.1f, 0.6f), (0.05f, 0.9f), (0.16f, 1), (0, 1.05f));
            // One arc of water is repeated at eight angles about the centre. It ends at 0.14, the
            // surface of the lower pool.
            Around(8, 0, _ => Line(0.022f, Spray, new(0, 1, 0), new(0, 1.35f, -0.15f), new(0, 1.3f, -0.38f), new(0, 0.85f, -0.6f), new(0, 0.14f, -0.72f)));
        }

        // The scaled frame is closed by now, so position and size are multiplied by the radius
        // here.
        Sculptor.Smoke(new(x, y + radius * 1.1f, z), radius * 0.16f);
    }

    protected void Bed(float x, float z, float wide, float deep, Color flowers)
    {
        Box(x, 0, z, wide, 0.045f, deep, Green);
        // Two nested rows fill a grid, with 0.04 held back for a green border. A bed of 0.55 by
        // 0.2 gets 6 by 2 flowers, so the number of balls grows with the area.
        Along(wide - 0.04f, 0.085f, across => Along(deep - 0.04f, 0.085f, back => Ball(x + across, 0.06f, z + back, 0.036f, Sculptor.Vary(flowers, 0.18f))));
    }

    /// <summary>A row of props along x.</summary>
    protected void Avenue(PropKinds kind, float x, float z, float length, float size = 1.2f)
    {
        // The turn comes from the position, so neighbours differ yet a rebuilt row looks the same.
        // A length of 0.8 gives three props turned -80, 0 and 80 degrees.
        Along(length, 0.27f, along => Put(kind, x + along, 0, z, size, along * 300));
    }

    protected void Grove(PropKinds kind, int count, float radius, float size = 1.3f)
    {
        // Sizes repeat in threes at 0.85, 1 and 1.15 times the given one. The ring is turned by
        // half a step, which is 22.5 degrees for 8 props.
        Around(count, radius, i => Put(kind, 0, 0, 0, size * (0.85f + i % 3 * 0.15f), i * 70), turn: 180f / count);
    }

    protected void Person(float x, float y, float z, Color clothes)
    {
        using (At(x, y, z))
        {
            Lathe(5, clothes, (0.028f, 0), (0.016f, 0.075f), (0, 0.08f));
            Ball(0, 0.093f, 0, 0.02f, Cream);
        }
    }

    protected void Crowd(float x, float z, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Sets people on a spiral. The square root keeps the crowd equally dense as it grows,
            // and 2.4 radians, near the golden angle, stops them from lining up. The first stands
            // 0.053 from the centre and the eighth 0.205.
            float reach = 0.075f * MathF.Sqrt(i + 0.5f);
            Person(x + reach * MathF.Cos(i * 2.4f), 0, z + reach * MathF.Sin(i * 2.4f), Festive(i));
        }
    }

    /// <summary>A round striped tent.</summary>
    protected void Marquee(float x, float z, float radius, Color stripe)
    {
        using (At(x, 0, z))
        {
            // The outline follows the wall up to 0.8 of the radius, juts out to 1.12 for the eaves
            // and closes at twice the radius. The banner's foot at 1.9 is hidden in the tip.
            Striped(12, stripe, White, (radius, 0), (radius * 0.92f, radius * 0.8f), (radius * 1.12f, radius * 0.8f),
                (radius * 0.4f, radius * 1.3f), (0, radius * 2));
            Arch(0, 0, -radius, radius * 0.45f, radius * 0.7f, Window);
            Banner(0, radius * 1.9f, 0, stripe, 0.15f);
        }
    }

    protected void Stall(float x, float z, Color awning)
    {
        Box(x, 0, z, 0.24f, 0.06f, 0.14f, Plank);
        Along(0.22f, 0.07f, along => Ball(x + along, 0.075f, z - 0.05f, 0.03f, Sculptor.Vary(Orange, 0.3f)));
        BothSides(side => Box(x + side * 0.115f, 0, z, 0.014f, 0.19f, 0.014f, Timber));
        for (int i = 0; i < 5; i++)
        {
            // Five strips, 0.055 wide and as far apart, are centred on x by i - 2. The odd count
            // puts the awning's colour on both edges.
            Box(x + (i - 2) * 0.055f, 0.18f, z + 0.02f, 0.055f, 0.016f, 0.18f, i % 2 == 0 ? awning : White);
        }
    }

    /// <summary>A stack of crates or bales.</summary>
    protected void Cargo(float x, float y, float z, Color color)
    {
        // The sign also shades the two lower crates differently, so they read as separate. The
        // third rests on their tops at 0.1.
        BothSides(side => Box(x + side * 0.065f, y, z, 0.12f, 0.1f, 0.13f, Shade(color, side * 0.08f)));
        Box(x, y + 0.1f, z, 0.12f, 0.1f, 0.12f, Shade(color, 0.15f));
        Beam(new(x + 0.2f, y, z - 0.04f), new(x + 0.2f, y + 0.11f, z - 0.04f), 0.048f, Timber, 8);
    }

    /// <summary>Stands in water, as high as the terrace.</summary>
    protected void Pier(float x, float z, float wide, float deep)
    {
        // The deck's top is at 0.14 + 0.025 = 0.165, the height at which callers set down cargo or
        // a building. The posts rise to 0.22 and so stand out above it.
        Along(deep, 0.08f, along => Box(x, 0.14f, z + along, wide, 0.025f, 0.07f, Sculptor.Vary(Plank)));
        BothSides(side => Along(deep, 0.3f, along => Box(x + side * wide / 2, 0, z + along, 0.035f, 0.22f, 0.035f, Timber)));
    }

    /// <summary>Things that look towards -x go round a circle, all in one moving part.</summary>
    protected void Parade(float x, float z, float radius, int count, float size, Action<int> sculpt)
    {
        // Orbit's second argument comes from the radius, for example 15.3 at 0.34, so callers
        // can't set it separately. The lift of 0.005 keeps the figures off the ground's surface.
        Moving(x, 0.005f, z, Motion.Orbit(Vector3.UnitY, radius * 45), () => Around(count, radius, i =>
        {
            // The scale is applied at the figure's own place, so a larger size doesn't widen the
            // circle.
            using (At(0, 0, 0, size: size))
            {
                sculpt(i);
            }
        }));
    }

    protected void Rider(int number)
    {
        // Even numbers ride white horses. Saddle and rider take the same colour from the number,
        // which keeps pairs matched.
        Horse(number % 2 == 0 ? White : Timber, Iron);
        Box(0, 0.06f, 0, 0.06f, 0.04f, 0.05f, Festive(number));
        Person(0, 0.08f, 0, Festive(number));
    }

    protected void Swan(int number)
    {
        // Number 1 is the pink one, so a ring needs at least two swans to show it.
        Ball(0, 0.015f, 0, new Vector3(0.06f, 0.035f, 0.038f), number == 1 ? Pink : White);
        Line(0.011f, White, new(-0.04f, 0.02f, 0), new(-0.045f, 0.1f, 0), new(-0.07f, 0.1f, 0));
        Ball(-0.08f, 0.097f, 0, 0.012f, Orange);
    }

    protected void Sailboat(int number)
    {
        Ball(0, 0.01f, 0, new Vector3(0.15f, 0.04f, 0.055f), Timber);
        Box(0, 0, 0, 0.01f, 0.32f, 0.01f, Timber);
        Sheet(White, new(0, 0.32f, 0), new(0, 0.07f, 0), new(0.15f, 0.07f, 0.04f));
        // The coloured foresail points to -x, the way a Parade moves its figures.
        Sheet(Festive(number), new(0, 0.29f, 0), new(-0.14f, 0.06f, 0), new(-0.01f, 0.07f, 0.03f));
    }

    protected void SpokedWheel(float radius, Color color)
    {
        // The wheel is built upright about the frame's origin, so the caller must place it and add
        // any motion.
        Hoop(radius, radius * 0.08f, color);
        Spokes(8, _ => Beam(Vector3.Zero, new(0, radius, 0), radius * 0.05f, color));
    }

    protected void WindPump(float x, float z, float tall)
    {
        Trestle(x, z, 0.4f, tall, Timber);
        Sheet(Red, new(x, tall + 0.08f, z), new(x + 0.1f, tall + 0.2f, z + 0.35f), new(x + 0.1f, tall, z + 0.35f));
        // The two outer corners of a blade differ by 0.03 in z, which gives it a slant. The tail
        // above is sculpted outside the moving part and stays fixed while the 14 blades spin.
        Moving(x, tall + 0.08f, z - 0.19f, Motion.Spin(Vector3.UnitZ, 5), () =>
            Spokes(14, i => Sheet(i % 2 == 0 ? White : Red, Vector3.Zero, new(-0.05f, 0.3f, 0.015f), new(0.05f, 0.3f, -0.015f))));
    }

    protected void Crane(float x, float z)
    {
        Trestle(x, z, 0.26f, 0.4f, Timber);
        // Cab, jib, rope and load share one part and swing together about the upright axis over
        // the fixed trestle. The rope ends at 0.05, exactly at the top of the load, which reaches
        // from -0.06 to 0.05.
        Moving(x, 0.42f, z, Motion.Swing(new(0, 50, 0), 9), () =>
        {
            Box(0, 0, 0, 0.16f, 0.14f, 0.2f, Red);
            Line(0.018f, Timber, new(0, 0.05f, 0), new(0, 0.45f, -0.5f), new(0, 0.3f, 0.05f), new(0, 0.1f, 0.05f));
            Beam(new(0, 0.45f, -0.5f), new(0, 0.05f, -0.5f), 0.005f, Iron);
            Box(0, -0.06f, -0.5f, 0.12f, 0.11f, 0.12f, Gold);
        });
    }

    /// <summary>Rails along x.</summary>
    protected void Track(float length)
    {
        Along(length, 0.1f, x => Box(x, 0, 0, 0.05f, 0.014f, 0.3f, Timber));
        // The rails start at 0.014, the top of the sleepers.
        BothSides(side => Box(0, 0.014f, side * 0.09f, length, 0.016f, 0.018f, Iron));
    }

    /// <summary>A flock that the shader lets circle.</summary>
    protected void Birds(float y)
    {
        for (int i = 0; i < 4; i++)
        {
            // The birds share one centre, so the differing heights and second values are what tell
            // them apart.
            Sculptor.Bird(new(0, y + i * 0.05f, 0), i * 0.23f);
        }
    }
}
