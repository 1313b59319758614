/*
 * Stacks boxes, drums and turned profiles into the house parts that the buildings call while they
 * sculpt a hex. The methods add shapes to the piece under construction and return nothing, so a
 * caller that sets something on top must work out the height itself. Heights count upward from a
 * part's base, and the front is negative z. At opens a local frame until its using ends; frames
 * nest, and with a size the numbers inside are multiples of it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles;

// The wings, towers and roofs that the buildings are put together from.
internal abstract partial class SuperBuilding
{
    /// <summary>Rows of windows between white cornices; each storey is 0.2 tall.</summary>
    protected void Storeys(float x, float y, float z, float wide, int count, float deep, Color wall)
    {
        // A wall of 0.18 and a cornice of 0.02 fill one storey, so three storeys from y = 0 end at
        // 0.6. Wing and Storefront repeat this sum to find their eaves, so the 0.2 must change in
        // all of them together.
        for (int i = 0; i < count; i++)
        {
            Hall(x, y + i * 0.2f, z, wide, 0.18f, deep, wall, Window, 0.14f);
            Box(x, y + i * 0.2f + 0.18f, z, wide + 0.03f, 0.02f, deep + 0.03f, White);
        }
    }

    /// <summary>Storeys under a pitched roof with dormers, whose ridge runs along x.</summary>
    protected void Wing(float x, float y, float z, float wide, int storeys, float deep, Color wall, Color roof)
    {
        Storeys(x, y, z, wide, storeys, deep, wall);
        float eaves = y + storeys * 0.2f;
        Houses.Gable(Sculptor, new(x, eaves, z), new(wide, 0, deep), deep * 0.55f, wall, roof);
        // At a depth of 0.55 the dormers stand 0.18 off the ridge and 0.03 above the eaves, so
        // their backs sink into the slope. The quarter turn sets their ridges across the main one.
        Along(wide * 0.85f, 0.3f, along => BothSides(side =>
        {
            using (At(x + along, eaves + deep * 0.06f, z + side * deep * 0.33f, yaw: 90))
            {
                House(0, 0, 0, deep * 0.3f, 0.09f, 0.1f, White, Shade(roof, 0.15f));
            }
        }));
    }

    /// <summary>A tall hall with lancet windows, whose ridge runs along x.</summary>
    protected void Nave(float x, float length, float deep, Color wall, Color roof)
    {
        Box(x, 0, 0, length, 0.4f, deep, wall);
        Hall(x, 0.3f, 0, length, 0.5f, deep, wall, Shade(Blue, -0.2f), 0.175f);
        Houses.Gable(Sculptor, new(x, 0.8f, 0), new(length, 0, deep), deep * 0.7f, wall, roof);
        Along(length, 0.12f, along => Ball(x + along, 0.81f + deep * 0.7f, 0, 0.02f, Gold));
    }

    /// <summary>A block with blind arches, a gallery of windows and merlons; each storey is 0.2 tall.</summary>
    protected void Battlements(float x, float y, float z, float wide, int storeys, float deep, Color wall)
    {
        float top = y + storeys * 0.2f;
        Box(x, y, z, wide, top - y, deep, wall);
        // The layers are 0.01 to 0.035 wider than the block, so their faces stand clear of its
        // walls instead of sharing a plane.
        Hall(x, top - 0.2f, z, wide + 0.02f, 0.17f, deep + 0.02f, Shade(wall, 0.2f), Window, 0.2f);
        Box(x, top - 0.225f, z, wide + 0.035f, 0.025f, deep + 0.035f, Shade(wall, -0.2f));
        // Filling the arches with darkened wall colour makes them blind. Three storeys give a
        // height of (0.6 - 0.2) * 0.8 + 0.01 = 0.33; the last term leaves some height when there
        // is only one storey.
        Hall(x, y, z, wide + 0.01f, (top - y - 0.2f) * 0.8f + 0.01f, deep + 0.01f, wall, Shade(wall, -0.35f), 0.28f);
        Box(x, top, z, wide - 0.05f, 0.005f, deep - 0.05f, Shade(wall, -0.12f));
        BothSides(side =>
        {
            Along(wide, 0.12f, along => Box(x + along, top, z + side * deep / 2, 0.065f, 0.055f, 0.035f, wall));
            Along(deep, 0.12f, along => Box(x + side * wide / 2, top, z + along, 0.035f, 0.055f, 0.065f, wall));
        });
    }

    /// <summary>A round tower with a gallery, a pointed roof and a banner.</summary>
    protected void Tower(float x, float y, float z, float radius, float tall, Color wall, Color roof)
    {
        using (At(x, y, z))
        {
            // Profile points are radius and height, from the bottom up. The foot ends at 0.15 and
            // the flare starts at tall - 0.14, so tall must exceed 0.29 to keep them in order.
            Lathe(10, wall, (radius * 1.15f, 0), (radius, 0.15f), (radius, tall - 0.14f), (radius * 1.2f, tall - 0.09f));
            Drum(tall - 0.09f, radius * 1.2f, 0.09f, White, 10);
            Around(5, radius, _ => Arch(0, 0, 0, radius * 0.32f, 0.12f, Window, White), tall * 0.55f);
            Lathe(10, roof, (radius * 1.4f, tall), (radius * 0.7f, tall + radius * 0.9f), (0, tall + radius * 2.5f));
            Banner(0, tall + radius * 2.4f, 0, Gold);
        }
    }

    /// <summary>A square tower with clocks, a spire and four pinnacles.</summary>
    protected void Steeple(float x, float y, float z, float wide, int storeys, Color wall, Color roof)
    {
        // One storey is kept back for the clock stage: seven storeys give a shaft of 1.2, in two
        // halves of 0.6. At least two are needed, since a single one leaves the shaft no height.
        float shaft = storeys * 0.2f - 0.2f;
        Hall(x, y, z, wide, shaft / 2, wide, wall, Window, 0.2f);
        Box(x, y + shaft / 2, z, wide + 0.03f, 0.025f, wide + 0.03f, White);
        Hall(x, y + shaft / 2, z, wide, shaft / 2, wide, wall, Window, 0.2f);
        using (At(x, y + shaft, z))
        {
            Drum(0, wide / 2, 0.24f, wall, 4);
            Around(4, wide / 2, _ => Dial(0.08f, White), 0.12f);
            Drum(0.24f, wide * 0.56f, 0.03f, White, 4);
            Lathe(8, roof, (wide * 0.5f, 0.27f), (wide * 0.25f, 0.27f + wide * 0.6f), (0, 0.27f + wide * 1.7f));
            Ball(0, 0.27f + wide * 1.7f, 0, 0.035f, Gold);
            Around(4, wide * 0.66f, _ => Lathe(4, roof, (0.04f, 0), (0, 0.2f)), 0.27f, turn: 45);
        }
    }

    /// <summary>A clock or a rose window around the origin, facing the front.</summary>
    protected void Dial(float radius, Color face)
    {
        Hoop(radius, radius * 0.13f, Gold, 10);
        // A beam only 0.008 long but as thick as the dial makes a flat disc. The hands lie in
        // front of it as one line bent at the centre, long part up and short part right: three
        // o'clock.
        Beam(Vector3.Zero, new(0, 0, -0.008f), radius, face, 10);
        Line(0.007f, Iron, new(0, radius * 0.8f, -0.012f), new(0, 0, -0.012f), new(radius * 0.6f, 0, -0.012f));
    }

    /// <summary>A ribbed dome with a lantern on a ring of columns.</summary>
    protected void Cupola(float x, float y, float z, float radius, Color dome)
    {
        // In units of the radius, the columns end at 0.85 and the upper ring at 0.99, where the
        // dome begins. The dome closes at 2.1 but the lantern starts at 2, so the two overlap
        // without a gap.
        using (At(x, y, z, size: radius))
        {
            Drum(0, 1.15f, 0.15f, White, 16);
            Drum(0.15f, 0.82f, 0.7f, Slate, 16);
            Around(16, 1, _ => Drum(0.15f, 0.08f, 0.7f, White, 6));
            Drum(0.85f, 1.12f, 0.14f, White, 16);
            Striped(20, dome, Shade(dome, 0.22f), (1, 0.99f), (0.94f, 1.35f), (0.74f, 1.72f), (0.42f, 1.98f), (0, 2.1f));
            Drum(2, 0.2f, 0.35f, White, 8);
            Onion(2.35f, 0.24f, Gold);
        }
    }

    /// <summary>Steps, columns and a pediment before a wall at z.</summary>
    protected void Portico(float x, float z, float wide, float tall, Color roof)
    {
        for (int step = 0; step < 3; step++)
        {
            // The steps shrink around one centre, so their front edges fall back from z - 0.32 to
            // z - 0.28 and z - 0.24, while their rear edges stay hidden behind the wall at z.
            Box(x, step * 0.025f, z - 0.1f, wide + 0.16f - step * 0.06f, 0.025f, 0.44f - step * 0.08f, White);
        }

        Along(wide, 0.12f, along => Beam(new(x + along, 0, z - 0.19f), new(x + along, tall, z - 0.19f), 0.028f, White, 8));
        // The quarter turn runs the ridge from front to back, so the gable's triangle faces the
        // front and the size 0.44 lies along z.
        using (At(x, tall, z - 0.02f, yaw: 90))
        {
            Box(0, 0, 0, 0.44f, 0.04f, wide, White);
            Houses.Gable(Sculptor, Vector3.Zero, new(0.44f, 0.04f, wide), wide * 0.28f, White, roof);
        }

        Ball(x, tall + 0.04f + wide * 0.1f, z - 0.24f, 0.04f, Gold);
    }

    /// <summary>An open pavilion under a bulging dome.</summary>
    protected void Kiosk(float x, float y, float z, float radius, Color roof)
    {
        using (At(x, y, z, size: radius))
        {
            Drum(0, 1.2f, 0.15f, White, 8);
            Around(8, 0.95f, _ => Drum(0, 0.08f, 1.2f, White, 6), turn: 22.5f);
            Drum(1.2f, 1.2f, 0.12f, White, 8);
            Onion(1.32f, 0.95f, roof, Shade(roof, 0.25f));
        }
    }

    protected void OnionDome(float x, float y, float z, float radius, Color color)
    {
        using (At(x, y, z, size: radius))
        {
            Drum(0, 0.85f, 0.55f, White);
            Around(12, 0.85f, _ => Box(0, 0.12f, 0, 0.18f, 0.3f, 0.03f, Blue));
            Drum(0.55f, 0.9f, 0.08f, Gold);
            Onion(0.62f, 1, color, Shade(color, 0.22f));
        }
    }

    protected void Minaret(float x, float y, float z, float tall, Color cap)
    {
        using (At(x, y, z))
        {
            Lathe(8, Cream, (0.12f, 0), (0.07f, tall));
            for (int i = 1; i <= 3; i++)
            {
                // The balconies sit at 0.4, 0.7 and 1 of the height, and the last carries the
                // kiosk. Their feet, 0.098, 0.086 and 0.074 wide in radius, follow the shaft,
                // which tapers there to 0.1, 0.085 and 0.07.
                float level = tall * (0.1f + 0.3f * i);
                Lathe(8, cap, (0.11f - i * 0.012f, level - 0.1f), (0.15f - i * 0.012f, level - 0.03f));
                Drum(level - 0.03f, 0.15f - i * 0.012f, 0.035f, White, 8);
            }

            Kiosk(0, tall, 0, 0.085f, cap);
        }
    }

    /// <summary>A tall tiled gate with an arch in its front and its back.</summary>
    protected void Portal(float x, float y, float z, float wide, float tall, Color tiles)
    {
        using (At(x, y, z))
        {
            Box(0, 0, 0, wide, tall, 0.22f, Cream);
            Box(0, tall, 0, wide + 0.04f, 0.03f, 0.26f, Gold);
            // Two places at half the block's depth are its front and back. The panel stands out by
            // 0.006, so the arch at 0.008 lies just before it.
            Around(2, 0.11f, _ =>
            {
                Box(0, 0, 0, wide * 0.84f, tall * 0.93f, 0.012f, tiles);
                Arch(0, 0, -0.008f, wide * 0.44f, tall * 0.68f, Window, White);
            });
            BothSides(side => Kiosk(side * wide * 0.42f, tall + 0.03f, 0, 0.06f, Gold));
        }
    }

    /// <summary>A frontier house with a false front, a sign and a veranda on each storey.</summary>
    protected void Storefront(float x, float z, float wide, int storeys, Color wall)
    {
        Storeys(x, 0, z, wide, storeys, 0.55f, wall);
        float top = storeys * 0.2f;
        Houses.Gable(Sculptor, new(x, top, z), new(wide, 0, 0.55f), 0.12f, wall, Timber);
        // At 0.13 the false front is tall enough to hide the roof, which rises 0.12. Its face is
        // at z - 0.29, the board's at z - 0.3 and the star at z - 0.305, so none covers the next.
        Box(x, top, z - 0.27f, wide, 0.13f, 0.04f, wall);
        Box(x, top + 0.13f, z - 0.27f, wide * 0.55f, 0.09f, 0.04f, wall);
        Box(x, top + 0.04f, z - 0.295f, wide * 0.48f, 0.13f, 0.01f, Cream);
        using (At(x, top + 0.105f, z - 0.305f))
        {
            Star(0.065f, Red);
        }

        // Starting at 1 leaves the ground floor bare: four storeys get three verandas. The posts
        // hang one storey down, to the ground or the veranda below.
        for (int i = 1; i < storeys; i++)
        {
            using (At(x, i * 0.2f, z - 0.44f))
            {
                Box(0, -0.02f, 0.08f, wide, 0.02f, 0.2f, Plank);
                Fence(wide, Shade(wall, 0.3f));
                Along(wide, 0.2f, along => Box(along, -0.2f, 0, 0.02f, 0.2f, 0.02f, White));
            }
        }
    }

    /// <summary>Its gable and its braced door face the front.</summary>
    protected void Barn(float x, float z, float wide, float deep, Color wall, Color roof)
    {
        using (At(x, 0, z, yaw: 90))
        {
            House(0, 0, 0, deep, wide * 0.55f, wide, wall, roof);
        }

        Box(x, 0, z - deep / 2, wide * 0.5f, wide * 0.45f, 0.02f, Shade(wall, -0.3f));
        // Each side draws a diagonal and then an upright, so both together make a cross between
        // two posts, just in front of the door.
        BothSides(side =>
            Line(0.012f, White, new(x - side * wide / 4, 0, z - deep / 2 - 0.015f), new(x + side * wide / 4, wide * 0.45f, z - deep / 2 - 0.015f), new(x + side * wide / 4, 0, z - deep / 2 - 0.015f)));
        Arch(x, wide * 0.58f, z - deep / 2, wide * 0.14f, wide * 0.2f, Gold, White);
    }

    /// <summary>Four braced legs that lean together, under a platform.</summary>
    protected void Trestle(float x, float z, float wide, float tall, Color color)
    {
        using (At(x, 0, z))
        {
            // With radius 0, Around only turns the frame, so each quarter adds one leg and the
            // braces of one side. The zigzag meets the legs at half height, where they have leaned
            // in to (0.5 + 0.25) / 2 = 0.375 of the width.
            Around(4, 0, _ =>
            {
                Beam(new(wide / 2, 0, -wide / 2), new(wide / 4, tall, -wide / 4), 0.024f, color);
                Line(0.013f, color, new(-wide / 2, 0, -wide / 2), new(wide * 0.375f, tall / 2, -wide * 0.375f),
                    new(-wide * 0.375f, tall / 2, -wide * 0.375f), new(wide / 4, tall, -wide / 4));
            });
            Drum(tall, wide * 0.42f, 0.025f, Plank, 4);
        }
    }

    protected void Tank(float x, float y, float z, float radius, float tall, Color wall, Color roof)
    {
        using (At(x, y, z))
        {
            Striped(16, wall, Shade(wall, -0.08f), (radius, 0), (radius, tall));
            BothSides(side => Drum(tall * (0.5f + side * 0.28f), radius + 0.006f, 0.02f, Iron, 16));
            Lathe(16, roof, (radius * 1.15f, tall), (0, tall + radius * 0.75f));
        }
    }

    /// <summary>A lighthouse on a rock, with turning rays.</summary>
    protected void Beacon(float x, float z, Color band)
    {
        Rock(x, -0.02f, z, 0.42f, 0.2f, Slate, Stone);
        using (At(x, 0.17f, z))
        {
            for (int i = 0; i < 6; i++)
            {
                // Each band's top radius is the next one's bottom radius, 0.204 after the first,
                // so the cone has no ledges. Six bands of 0.17 end at 1.02, where the gallery
                // starts.
                Lathe(12, i % 2 == 0 ? White : band, (0.22f - i * 0.016f, i * 0.17f), (0.204f - i * 0.016f, i * 0.17f + 0.17f));
            }

            Drum(1.02f, 0.2f, 0.03f, Iron);
            Railing(1.05f, 0.19f, White);
            Drum(1.05f, 0.1f, 0.16f, Lamp, 8);
            Onion(1.21f, 0.14f, band);
            Moving(0, 1.13f, 0, Motion.Orbit(Vector3.UnitY, 9), () => BothSides(side => Ray(new(side * 0.95f, 0, 0), 0.16f)));
        }
    }
}
