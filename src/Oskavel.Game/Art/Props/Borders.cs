/*
 * Builds one strip of fence, hedge, stones, shrubs or path for the edge between two covers. Add
 * picks the maker by kind and runs it on the caller's sculptor. Pieces are spread along X within
 * about half a unit of the middle and set back to negative Z. Some makers place blocks directly,
 * while others move the sculptor for each piece and leave it at the last one.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>
/// Makes what stands along an edge. The edge runs through the origin, as long as a side of a tile; the piece stands behind it
/// and looks forward, at the other cover.
/// </summary>
internal static class Borders
{
    public static void Add(BorderKinds kind, Sculptor sculptor)
    {
        // A new kind needs a case here; a value without one throws before anything is drawn.
        Action<Sculptor> make = kind switch
        {
            BorderKinds.Fence => Fence,
            BorderKinds.Hedge => Hedge,
            BorderKinds.Wall => Wall,
            BorderKinds.Shore => Shore,
            BorderKinds.Shrubs => Shrubs,
            BorderKinds.Boulders => Boulders,
            BorderKinds.Path => Path,
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
        };
        make(sculptor);
    }

    private static void Fence(Sculptor s)
    {
        const int Posts = 6;
        const float Back = -0.035f;
        Color wood = Color.Lerp(s.Palette.Wall, s.Palette.Wood, 0.25f);
        // The product with 0.84f comes first, so the division is not an integer one: posts stand
        // every 0.168 from -0.42 to 0.42, and the rail covers them all.
        for (int i = 0; i < Posts; i++)
            s.Block(new Vector3(-0.42f + i * 0.84f / (Posts - 1), 0, Back), new Vector3(0.022f, 0.075f, 0.018f), s.Vary(wood));
        s.Block(new Vector3(0, 0.042f, Back), new Vector3(0.86f, 0.014f, 0.01f), wood);
    }

    private static void Hedge(Sculptor s)
    {
        const int Bushes = 6;
        for (int i = 0; i < Bushes; i++)
        {
            // Each place counts from the edge's middle, not from the bush before.
            s.Stand(new Vector3(-0.4f + i * 0.8f / (Bushes - 1), 0, -0.05f), s.Random.Range(0f, 360f), s.Random.Range(0.65f, 0.9f));
            Plants.Bush(s);
        }
    }

    private static void Wall(Sculptor s)
    {
        const int Stones = 7;
        // Stones are as wide as their spacing of 0.13, so they touch and form a row 0.91 long;
        // only height and colour vary.
        for (int i = 0; i < Stones; i++)
        {
            var size = new Vector3(0.13f, s.Random.Range(0.035f, 0.055f), 0.045f);
            s.Block(new Vector3(-0.39f + i * 0.13f, 0, -0.035f), size, s.Vary(Sculptor.Shade(s.Palette.Rock, 0.15f), 0.1f));
        }
    }

    /// <summary>The stones that the water has left on its <see cref="Bank"/>.</summary>
    private static void Shore(Sculptor s)
    {
        for (int i = 0; i < 2; i++)
        {
            // The stones sit 0.02 below the top of the bank, so they look bedded in.
            var place = new Vector3(s.Random.Range(-0.36f, 0.36f), Bank.Top - 0.02f, s.Random.Range(-0.13f, -0.07f));
            s.Stand(place, s.Random.Range(0f, 360f), s.Random.Range(0.3f, 0.55f));
            Rocks.Rock(s);
        }
    }

    private static void Shrubs(Sculptor s)
    {
        for (int i = 0; i < 4; i++)
        {
            // The shift of up to 0.04 either way keeps neighbours 0.16 to 0.32 apart. The draws
            // run from left to right, so reordering them changes the layout.
            s.Stand(new Vector3(-0.36f + i * 0.24f + s.Random.Range(-0.04f, 0.04f), 0, -0.06f), s.Random.Range(0f, 360f), s.Random.Range(0.6f, 0.95f));
            Plants.Bush(s);
        }
    }

    private static void Boulders(Sculptor s)
    {
        for (int i = 0; i < 4; i++)
        {
            s.Stand(new Vector3(-0.34f + i * 0.23f + s.Random.Range(-0.05f, 0.05f), 0, -0.07f), s.Random.Range(0f, 360f), s.Random.Range(0.5f, 0.95f));
            Rocks.Rock(s);
        }
    }

    private static void Path(Sculptor s)
    {
        const int Steps = 6;
        Color stone = Color.Lerp(s.Palette.Street, s.Palette.Meadow, 0.55f);
        for (int i = 0; i < Steps; i++)
        {
            // Steps are 0.164 apart and at most 0.057 in radius, so they never overlap; odd ones
            // lie 0.014 further forward.
            s.Stand(new Vector3(-0.41f + i * 0.82f / (Steps - 1), 0, -0.055f + 0.014f * (i % 2)), s.Random.Range(0f, 360f), s.Random.Range(0.85f, 1.1f));
            s.Hewn(6, [new(-0.004f, 0.052f, stone), new(0.009f, 0.045f, s.Vary(stone, 0.06f))], 0.15f);
        }
    }
}
