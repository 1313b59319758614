/*
 * Supplies the Japanese models with roofs, paper walls, gates, bridges, lanterns, fish and stone
 * bases. Larger parts are made of smaller ones: Pagoda calls Tiers, which puts Screens and Eaves
 * on top of each other, and KoiRound sets copies of Carp on a circle. Many parts open a frame with
 * At and draw around its origin, so that size and yaw apply to the whole part. Sizes are tied to
 * each other by plain numbers, so a change to the height of a storey or a roof must be carried
 * through to what stands on it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks;

// The pieces that Japanese landmarks and super tiles share.
internal abstract partial class LandmarkModel
{
    /// <summary>
    /// Taken from the ordinary houses, so that landmarks and houses keep the same red.
    /// </summary>
    protected static readonly Color Vermilion = JapaneseHouses.Vermilion;
    protected static readonly Color DarkTiles = Color.Parse("4A5670");
    protected static readonly Color Verdigris = Color.Parse("4FAE9A");
    protected static readonly Color Thatch = Color.Parse("C99A55");

    /// <summary>A <see cref="SweptRoof"/> whose eaves are at the given height.</summary>
    protected void Eaves(float x, float y, float z, float wide, float rise, float deep, Color tiles, Color? trim = null) =>
        new SweptRoof(new Vector3(x, y, z), new Vector3(wide, rise, deep)).AddRibbed(Sculptor, tiles, trim ?? Shade(tiles, 0.6f));

    /// <summary>A block whose walls are screens of paper in a frame.</summary>
    protected void Screens(float x, float y, float z, float wide, float tall, float deep, Color frame, Color paper)
    {
        // The block itself has the colour of the frame; what the paper leaves uncovered is seen as
        // posts and rails.
        Box(x, y, z, wide, tall, deep, frame);
        foreach (Facade facade in Facade.Around(Sculptor, new Vector3(x, y, z), new Vector3(wide, tall, deep)))
        {
            // The bays are kept in an array because their number sets the width of the paper.
            float[] bays = facade.Bays(0.11f);
            foreach (float middle in bays)
                facade.Panel(paper, middle, tall * 0.2f, facade.Width / bays.Length - 0.03f, tall * 0.65f);
        }
    }

    /// <summary>Storeys of <see cref="Screens"/> that get smaller upwards, each 0.24 tall and under its own roof.</summary>
    protected void Tiers(float x, float y, float z, float wide, int count, float deep, Color frame, Color paper, Color tiles, Color? trim = null)
    {
        for (int i = 0; i < count; i++)
        {
            // Each storey loses 0.12 of the full size: 1, 0.88, 0.76. The count must stay below
            // 10, since the tenth storey would have a scale of -0.08. The overhang is the same for
            // all roofs of a tower.
            float scale = 1 - i * 0.12f, eaves = 0.14f + deep * 0.02f;
            Screens(x, y + i * 0.24f, z, wide * scale, 0.24f, deep * scale, frame, paper);
            // A roof starts 0.015 below the top of its storey. The lower ones rise just 0.13, so
            // that the next storey stands out of them; the last one gets a full peak, which for
            // three storeys with a depth of 0.36 is 0.06 + 0.274 * 0.45, about 0.18.
            Eaves(x, y + i * 0.24f + 0.225f, z, wide * scale + eaves, i == count - 1 ? 0.06f + deep * scale * 0.45f : 0.13f, deep * scale + eaves, tiles, trim);
        }
    }

    /// <summary>A red pagoda with a golden spire, 0.24 tall for each storey and 0.4 more.</summary>
    protected void Pagoda(float x, float y, float z, int storeys, float size = 1)
    {
        using (At(x, y, z, size: size))
        {
            Tiers(0, 0, 0, 0.36f, storeys, 0.36f, Vermilion, White, DarkTiles, Gold);
            // The spire starts inside the last roof, so that no gap shows. With three storeys it
            // starts at 0.8, while the roof begins at 0.705 and rises by about 0.18, and the tip
            // is at 1.12.
            float top = storeys * 0.24f + 0.08f;
            Lathe(6, Gold, (0.04f, top), (0.01f, top + 0.07f), (0, top + 0.32f));
            // The rings get smaller upwards, from a radius of 0.034 to 0.019, to follow the taper
            // of the spire.
            for (int i = 0; i < 4; i++)
                Drum(top + 0.09f + i * 0.04f, 0.034f - i * 0.005f, 0.014f, Gold, 6);
        }
    }

    /// <summary>A red gate, as wide as it is tall, through which the way leads along z.</summary>
    protected void Torii(float x, float y, float z, float tall, float yaw = 0)
    {
        // The height is passed as the size, so all numbers below are fractions of it.
        using (At(x, y, z, yaw, tall))
        {
            BothSides(side =>
            {
                Beam(new(side * 0.36f, 0, 0), new(side * 0.31f, 0.88f, 0), 0.055f, Vermilion, 8);
                // The dark foot is thicker than the post, 0.068 to 0.055, and so encloses it; it
                // starts below the ground to leave no gap.
                Beam(new(side * 0.362f, -0.03f, 0), new(side * 0.355f, 0.1f, 0), 0.068f, Iron, 8);
                // The roll has the sign of the side, so both ends of the top beam tilt upwards.
                // They reach in to about 0.29, under the end of the middle piece at 0.3.
                using (At(side * 0.42f, 0.865f, 0, roll: side * 11))
                {
                    Box(0, 0, 0, 0.26f, 0.07f, 0.11f, Vermilion);
                    Box(side * 0.02f, 0.07f, 0, 0.32f, 0.04f, 0.14f, Iron);
                }
            });
            Box(0, 0.84f, 0, 0.6f, 0.07f, 0.11f, Vermilion);
            Box(0, 0.91f, 0, 0.56f, 0.04f, 0.14f, Iron);
            // The lower beam is wider than the gap between the posts, so it passes through them
            // and juts out on both sides.
            Box(0, 0.66f, 0, 0.92f, 0.065f, 0.05f, Vermilion);
            Box(0, 0.7f, 0, 0.09f, 0.15f, 0.13f, Gold);
        }
    }

    /// <summary>An arched red bridge along x.</summary>
    protected void ArchedBridge(float length, float rise, float wide)
    {
        // This must stay even: posts stand at every second point, and an odd number would leave
        // the far end without one and the crown without a point.
        const int Planks = 8;
        for (int i = 0; i < Planks; i++)
        {
            (Vector3 from, Vector3 to) = (Point(i), Point(i + 1));
            var aside = new Vector3(0, 0, wide / 2);
            // Neighbouring planks share a point of the arch, so the deck has no gaps; the two
            // shades tell them apart.
            Sheet(Shade(Plank, i % 2 * 0.12f), from - aside, from + aside, to + aside, to - aside);
            BothSides(side =>
            {
                Beam(from + aside * side, to + aside * side, 0.022f, Vermilion);
                Beam(from + aside * side + Vector3.UnitY * 0.09f, to + aside * side + Vector3.UnitY * 0.09f, 0.012f, Vermilion);
            });
        }

        // Runs up to and including the last point, which gives five pairs of posts, at points 0,
        // 2, 4, 6 and 8.
        for (int i = 0; i <= Planks; i += 2)
        {
            Vector3 foot = Point(i);
            BothSides(side =>
            {
                // The post is 0.11 tall and so passes the handrail at 0.09; the golden ball
                // reaches down to 0.105 and covers its top.
                Box(foot.X, foot.Y, side * wide / 2, 0.026f, 0.11f, 0.026f, Vermilion);
                Ball(foot.X, foot.Y + 0.125f, side * wide / 2, 0.02f, Gold);
            });
        }

        // Point i of the arch, from 0 to Planks: x runs evenly from one end to the other and y
        // follows half a sine wave. With a length of 1.2 and a rise of 0.36, point 0 is (-0.6, 0),
        // point 2 about (-0.3, 0.25) and point 4 (0, 0.36).
        Vector3 Point(int i) => new(length * ((float)i / Planks - 0.5f), rise * MathF.Sin(MathF.PI * i / Planks), 0);
    }

    /// <summary>A paper lantern around a point.</summary>
    protected void PaperLantern(float x, float y, float z, Color color, float size = 1)
    {
        using (At(x, y, z, size: size))
        {
            // The profile reaches equally far up and down, so the given point is the middle of the
            // lantern and not its hook.
            Lathe(6, color, (0.016f, -0.036f), (0.032f, -0.018f), (0.032f, 0.018f), (0.016f, 0.036f));
            Drum(0.036f, 0.016f, 0.008f, Iron, 6);
        }
    }

    /// <summary>
    /// An open parasol whose stick starts at the origin. All its measures follow from the radius:
    /// one of 0.1 is 0.172 tall. Callers wrap it in Moving to make it turn.
    /// </summary>
    protected void Parasol(float radius)
    {
        Beam(Vector3.Zero, new(0, radius * 1.6f, 0), radius * 0.04f, Timber);
        // The even number of sides lets the two reds alternate all the way round.
        Striped(16, Red, Shade(Red, 0.2f), (radius, radius * 1.35f), (radius * 0.3f, radius * 1.6f));
        Lathe(16, White, (radius * 0.3f, radius * 1.6f), (0, radius * 1.72f));
    }

    /// <summary>A carp, 0.26 long, whose mouth is at the origin and looks towards -x.</summary>
    protected void Carp(Color body, Color spots)
    {
        // Turned shapes stand on the y axis; the roll of -90 lays that axis along x, so the
        // profile runs from the mouth at 0 back to 0.21.
        using (At(0, 0, 0, roll: -90))
        {
            Lathe(6, spots, (0, 0), (0.022f, 0), (0.036f, 0.05f));
            Lathe(6, body, (0.036f, 0.05f), (0.036f, 0.1f));
            Striped(6, body, spots, (0.036f, 0.1f), (0.029f, 0.14f));
            Lathe(6, body, (0.029f, 0.14f), (0.01f, 0.21f));
        }

        // Eyes, tail and fins are outside the rolled frame, so here x is the length, y is up and
        // the side mirrors z.
        BothSides(side =>
        {
            Ball(0.028f, 0.012f, side * 0.028f, 0.009f, Iron);
            Sheet(body, new(0.19f, 0, 0), new(0.27f, side * 0.035f, side * 0.035f), new(0.24f, 0, 0));
            Sheet(spots, new(0.05f, 0, side * 0.03f), new(0.1f, -0.005f, side * 0.07f), new(0.09f, 0, side * 0.03f));
        });
    }

    /// <summary>Koi that swim round a circle, all in one moving part.</summary>
    protected void KoiRound(float x, float y, float z, float radius, int count) => Moving(x, y, z, Motion.Orbit(Vector3.UnitY, radius * 40), () =>
        Around(count, radius, i =>
        {
            // The carp is drawn from its mouth backwards, so the shift of -0.1 brings its middle
            // onto the circle. Odd ones are moved by 0.06, which makes two lanes.
            using (At(-0.1f, 0, i % 2 * 0.06f, size: 0.8f))
                Carp(i % 3 == 0 ? Orange : White, i % 3 == 0 ? White : Red);
        }));

    /// <summary>Petals that drift in a circle around the origin, all in one moving part.</summary>
    protected void Petals(float radius, float tall) => Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 22), () => Around(22, radius, i =>
        Ball(0, tall * (0.15f + i * 7 % 22 / 26f), i % 3 * 0.05f, new Vector3(0.024f, 0.01f, 0.017f), Shade(Pink, i % 3 * 0.25f))));

    /// <summary>A wall of stone blocks that leans inwards, with a flat top.</summary>
    protected void StoneBase(float x, float z, float half, float tall)
    {
        using (At(x, 0, z))
        {
            // Each course starts with the radius and height at which the one below ends. The lean
            // eases from 1.25 to 1.12, 1.04 and 1 times the half width, which makes the wall
            // curve, and the last course closes the top.
            Lathe(4, Shade(Stone, -0.25f), (half * 1.25f, 0), (half * 1.12f, tall * 0.33f));
            Lathe(4, Shade(Stone, -0.15f), (half * 1.12f, tall * 0.33f), (half * 1.04f, tall * 0.66f));
            Lathe(4, Stone, (half * 1.04f, tall * 0.66f), (half, tall), (0, tall));
        }
    }
}
