using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>The trees, stones and animals of Japan.</summary>
internal static class JapaneseNature
{
    private const float Sway = 0.045f;

    public static readonly Color Blossom = Color.Parse("F99FBD");

    private static readonly Color PaleBlossom = Color.Parse("FFDDE6"), BlossomShade = Color.Parse("E2779F");
    private static readonly Color Scarlet = Color.Parse("DE4630"), Amber = Color.Parse("F58F35");
    private static readonly Color Ink = Color.Parse("33303A");

    public static void CherryTree(Sculptor s)
    {
        Color blossom = Color.Lerp(Blossom, PaleBlossom, s.Random.Unit() * 0.5f);
        float tall = s.Random.Range(0.13f, 0.2f);
        Trees.Pole(s, Vector3.Zero, new Vector3(0.015f, tall + 0.02f, 0), 0.026f, 0.016f, s.Palette.Trunk);
        Crown(6, new Vector3(-0.025f, tall, 0), 0.135f, blossom);
        Crown(5, new Vector3(0.06f, tall + s.Random.Range(-0.04f, 0.07f), 0.02f), 0.1f, Color.Lerp(blossom, PaleBlossom, 0.4f));

        void Crown(int sides, Vector3 foot, float radius, Color color) => s.Turned(
            sides,
            [new(foot.Y, radius, Color.Lerp(BlossomShade, color, 0.45f)), new(foot.Y + radius * 0.62f, radius * 0.76f, color), new(foot.Y + radius * 0.9f, 0, Sculptor.Shade(color, 0.25f))],
            foot with { Y = 0 }, Sway);
    }

    public static void Maple(Sculptor s)
    {
        Color leaf = Color.Lerp(Scarlet, Amber, s.Random.Unit() * 0.7f);
        Trees.Pole(s, Vector3.Zero, new Vector3(0, 0.2f, 0), 0.02f, 0.012f, s.Palette.Trunk);
        Tier(s, new Vector3(0.015f, 0.12f, 0), 0.13f, Sculptor.Shade(leaf, -0.08f));
        Tier(s, new Vector3(-0.02f, 0.21f, 0.01f), 0.09f, leaf);
    }

    /// <summary>A crooked pine whose needles lie in flat cushions.</summary>
    public static void CloudPine(Sculptor s)
    {
        Color needle = s.Vary(s.Palette.Needle);
        Vector3 knee = new(0.045f, 0.13f, 0), top = new(-0.02f, s.Random.Range(0.24f, 0.3f), 0);
        Trees.Pole(s, Vector3.Zero, knee, 0.024f, 0.018f, s.Palette.Trunk);
        Trees.Pole(s, knee, top, 0.018f, 0.01f, s.Palette.Trunk);
        Tier(s, knee + new Vector3(0.025f, 0.01f, 0), 0.1f, Sculptor.Shade(needle, -0.05f));
        Tier(s, top, 0.085f, needle);
    }

    public static void Bamboo(Sculptor s)
    {
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.6f + s.Random.Unit());
            Color green = s.Vary(s.Palette.LightLeaf, 0.1f);
            float tall = s.Random.Range(0.32f, 0.48f);
            Vector3 foot = new(cos * 0.055f, 0, sin * 0.055f);
            s.Turned(3, [new(0, 0.012f, s.Palette.Reed), new(tall * 0.6f, 0, green)], foot, Sway * 2);
            s.Turned(3, [new(tall * 0.4f, 0.006f, s.Palette.Leaf), new(tall * 0.68f, 0.052f, green), new(tall, 0, Sculptor.Shade(green, 0.25f))], foot, Sway * 2);
        }
    }

    public static void Irises(Sculptor s)
    {
        Plants.Tuft(s);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f);
            Color petals = s.Vary(s.Palette.SecondFlower, 0.12f);
            s.Turned(3, [new(0, 0.006f, s.Palette.Leaf), new(0.1f, 0.028f, petals), new(0.13f, 0, petals)], new Vector3(cos, 0, sin) * 0.04f, sway: 0.12f);
        }
    }

    /// <summary>An even cone with a cap of snow.</summary>
    public static void Volcano(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock), snow = s.Palette.Summit;
        float tall = s.Random.Range(0.42f, 0.56f);
        s.Hewn(
            9,
            [
                new(-0.04f, 0.35f, rock), new(tall * 0.26f, 0.225f, Color.Lerp(rock, s.Palette.Scree, 0.35f)),
                new(tall * 0.64f, 0.118f, rock), new(tall, 0.045f, snow),
            ],
            0.1f);
    }

    /// <summary>A mossy stone in rings of raked gravel.</summary>
    public static void RakedStone(Sculptor s)
    {
        Color crest = s.Palette.DuneCrest, groove = Sculptor.Shade(s.Palette.Sand, -0.13f);
        s.Turned(
            10,
            [
                new(-0.025f, 0.27f, s.Palette.Sand), new(0.024f, 0.22f, crest), new(0.018f, 0.185f, groove),
                new(0.036f, 0.15f, crest), new(0.028f, 0.115f, groove), new(0.045f, 0, s.Palette.Tuft),
            ]);
        Color rock = s.Vary(s.Palette.Rock);
        s.Hewn(5, [new(0.02f, 0.085f, rock), new(0.052f, 0.066f, s.Palette.Tuft), new(s.Random.Range(0.1f, 0.17f), 0.03f, rock)], 0.25f);
    }

    /// <summary>Two fish that follow each other at the surface.</summary>
    public static void Koi(Sculptor s)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            Color back = side < 0 ? Amber : Color.White;
            s.Face(Scarlet, At(0.075f, 0.045f), At(0.035f, 0.03f), At(0.035f, 0.075f));
            s.Face(back, At(0.035f, 0.03f), At(-0.04f, 0.05f), At(0.035f, 0.075f));
            s.Face(back, At(-0.03f, 0.052f), At(-0.06f, 0.02f), At(-0.075f, 0.06f));

            Vector3 At(float x, float z) => new(x * side, 0.008f, z * side);
        }
    }

    /// <summary>A crane that stands. It looks towards +x.</summary>
    public static void Crane(Sculptor s)
    {
        Vector3 head = new(0.04f, 0.19f, 0);
        Trees.Pole(s, Vector3.Zero, new Vector3(0, 0.1f, 0), 0.005f, 0.005f, Ink);
        s.Turned(4, [new(0.085f, 0.012f, Color.White), new(0.11f, 0.036f, Color.White), new(0.135f, 0, Color.White)]);
        Trees.Pole(s, new Vector3(-0.015f, 0.115f, 0), new Vector3(-0.065f, 0.09f, 0), 0.02f, 0.003f, Ink);
        Trees.Pole(s, new Vector3(0.02f, 0.115f, 0), head, 0.011f, 0.007f, Color.White);
        Trees.Pole(s, head - new Vector3(0.008f, 0, 0), head + new Vector3(0.04f, -0.008f, 0), 0.011f, 0.001f, Scarlet);
    }

    /// <summary>A deer that stands. It looks towards +x.</summary>
    public static void Deer(Sculptor s)
    {
        Color fur = s.Vary(Color.Parse("C9834A"));
        for (int end = -1; end <= 1; end += 2)
            s.Block(new Vector3(0.028f * end, 0, 0), new Vector3(0.01f, 0.045f, 0.022f), Sculptor.Shade(fur, -0.2f), hasTop: false);
        s.Rod(new Vector3(-0.042f, 0.055f, 0), new Vector3(0.038f, 0.055f, 0), 0.02f, 4, fur, s.Palette.Wall);
        Trees.Pole(s, new Vector3(0.03f, 0.055f, 0), new Vector3(0.048f, 0.11f, 0), 0.014f, 0.01f, fur);
        Trees.Pole(s, new Vector3(0.036f, 0.108f, 0), new Vector3(0.08f, 0.098f, 0), 0.015f, 0.005f, fur);
    }

    private static void Tier(Sculptor s, Vector3 foot, float radius, Color color) => s.Turned(
        5,
        [new(foot.Y - 0.01f, radius, Sculptor.Shade(color, -0.18f)), new(foot.Y + radius * 0.45f, radius * 0.72f, color), new(foot.Y + radius * 0.68f, 0, Sculptor.Shade(color, 0.18f))],
        foot with { Y = 0 }, Sway);
}
