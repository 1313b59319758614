/*
 * Builds the reindeer, people, stacks and boat of the snowy land around the sculptor's origin,
 * chosen by Prop.Add. Most are turned profiles pushed into one another: an upper part starts
 * inside the lower one, and clothes or snow are wider than what they cover, so no seams need to be
 * joined. Colours shared with the houses come from NordicPaints, the rest from the palette. The
 * methods keep no state and need no order among themselves.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Props;

/// <summary>Props that make the snowy land look inhabited. Those that have a front face +x.</summary>
internal static class NordicLife
{
    public static void Reindeer(Sculptor s)
    {
        Color fur = s.Vary(s.Palette.Wood, 0.12f);
        s.Block(new Vector3(0, 0.04f, 0), new Vector3(0.09f, 0.036f, 0.034f), fur);
        Trees.Pole(s, new Vector3(0.032f, 0.05f, 0), new Vector3(0.06f, 0.105f, 0), 0.022f, 0.014f, s.Palette.DuneCrest);
        s.Block(new Vector3(0.072f, 0.092f, 0), new Vector3(0.042f, 0.021f, 0.02f), fur);
        // One loop serves two axes: side places the legs along x, but the antlers along z.
        for (int side = -1; side <= 1; side += 2)
        {
            // Lies about 0.43 of the way up the antler drawn below, so the second tine branches
            // off it. Moving the antler's ends means moving this point too.
            Vector3 fork = new(0.05f, 0.135f, side * 0.018f);
            s.Block(new Vector3(0.032f * side, 0, 0), new Vector3(0.011f, 0.04f, 0.028f), Tar, hasTop: false);
            Trees.Pole(s, new Vector3(0.06f, 0.11f, 0), new Vector3(0.036f, 0.168f, side * 0.04f), 0.006f, 0.003f, Tar);
            Trees.Pole(s, fork, fork + new Vector3(0.03f, 0.024f, side * 0.008f), 0.005f, 0.002f, Tar);
        }
    }

    public static void Snowman(Sculptor s)
    {
        s.Turned(6, [new(0, 0.03f, Ice), new(0.035f, 0.046f, Snow), new(0.075f, 0.022f, Snow), new(0.1f, 0.03f, Snow), new(0.125f, 0, Snow)]);
        // The scarf. Its rim of 0.038 stands out from the body, which is only about 0.029 wide at
        // that height.
        s.Turned(5, [new(0.064f, 0.038f, Falu), new(0.095f, 0, Falu)]);
        s.Turned(5, [new(0.113f, 0.03f, Falu), new(0.17f, 0, Falu)]);
        // Starts inside the head, whose radius is 0.03, so only the outer part of the nose shows.
        Trees.Pole(s, new Vector3(0.02f, 0.1f, 0), new Vector3(0.06f, 0.1f, 0), 0.008f, 0.001f, Ochre);
    }

    /// <summary>Someone in a bright coat and a pointed cap.</summary>
    public static void Villager(Sculptor s)
    {
        Color coat = Painted(s.Random.Range(0, 4)), skin = Color.Parse("F6C9A4");
        s.Turned(5, [new(0, 0.03f, coat), new(0.06f, 0.022f, coat), new(0.08f, 0, Snow)]);
        s.Turned(5, [new(0.07f, 0.012f, skin), new(0.085f, 0.021f, skin), new(0.11f, 0, skin)]);
        // The cap starts above the widest part of the head and is slightly wider, so it hides the
        // crown.
        s.Turned(5, [new(0.095f, 0.023f, Falu), new(0.145f, 0, Falu)]);
    }

    /// <summary>A stack of straw under a cap of snow.</summary>
    public static void Haystack(Sculptor s)
    {
        s.Turned(6, [new(0, 0.06f, s.Palette.Crop), new(0.08f, 0.058f, Straw), new(0.16f, 0, Straw)]);
        // Wider than the straw at the same height: 0.06 against about 0.051 at 0.09, which keeps
        // the snow on the outside.
        s.Turned(6, [new(0.09f, 0.06f, Snow), new(0.135f, 0.04f, Snow), new(0.175f, 0, Snow)]);
    }

    public static void Woodpile(Sculptor s)
    {
        // Two logs side by side and a third midway above them, all lying along z.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-0.021f, 0.02f), (0.021f, 0.02f), (0, 0.054f)])
            s.Rod(new Vector3(x, y, -0.05f), new Vector3(x, y, 0.05f), 0.022f, 5, s.Palette.Wood, Straw);
    }

    /// <summary>A boat with high stems and a striped square sail.</summary>
    public static void Longboat(Sculptor s)
    {
        const int Cloths = 5;
        Vector3 keel = new(0, -0.03f, 0);
        for (int end = -1; end <= 1; end += 2)
        {
            // The rail changes sides along with the end, so the second half is the first rotated
            // by half a turn and its faces still look outwards. Both halves share the keel and the
            // two rail points, which closes the hull.
            Vector3 stem = new(end * 0.115f, 0.04f, 0), rail = new(0, 0.028f, end * 0.04f), other = rail with { Z = -rail.Z };
            s.Face(s.Palette.Wood, other, rail, stem);
            s.Face(Tar, keel, other, stem);
            s.Face(Tar, keel, stem, rail);
            Trees.Pole(s, stem * 0.75f, new Vector3(end * 0.13f, 0.09f, 0), 0.012f, 0.007f, Tar);
        }

        Trees.Pole(s, Vector3.Zero, new Vector3(0, 0.2f, 0), 0.006f, 0.004f, Tar);
        for (int i = 0; i < Cloths; i++)
        {
            // Neighbouring cloths use the same seam, so the sail has no gaps between its stripes.
            Vector3 one = Seam(i), next = Seam(i + 1), up = new(-0.012f, 0.115f, 0);
            Color cloth = i % 2 == 0 ? Falu : Snow;
            s.Face(cloth, one, one + up, next + up, next);
            // Repeats the cloth in reverse order for the side seen from behind.
            s.Face(cloth, next, next + up, one + up, one);
        }

        static Vector3 Seam(int number)
        {
            // Runs from -1 at seam 0 to 1 at seam 5. The square term bends the sail and the linear
            // one sets it askew: x is -0.025 at one edge, 0.025 at the middle and 0.045 at the
            // other edge.
            float across = 2f * number / Cloths - 1;
            return new Vector3(0.025f + across * 0.035f - across * across * 0.015f, 0.065f, across * 0.06f);
        }
    }
}
