/*
 * Builds the trees, bushes, snow, rock and ice of the snowy land at the sculptor's origin. Plants
 * and snow use Turned, while rock and ice use Hewn, and both take rings of height, radius and
 * colour from the bottom up. Shapes that rest on ground or water start slightly below 0, so their
 * rims do not show. Snow is either a colour of the upper rings or a second, wider shape over the
 * first.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Props;

/// <summary>Trees, rock and ice of the snowy land.</summary>
internal static class NordicNature
{
    private const float Sway = 0.03f;

    /// <summary>Three tiers of branches, each under its load of snow.</summary>
    public static void Spruce(Sculptor s)
    {
        Color needle = s.Vary(s.Palette.Needle, 0.1f);
        float tall = s.Random.Range(0.9f, 1.2f), load = s.Random.Range(0.6f, 0.74f);
        for (int tier = 0; tier < 3; tier++)
        {
            // Feet are 0.11 apart but a tier rises 0.19, so each tier above the first starts 0.08
            // below the tip of the last, all times tall. This keeps the tree closed while the
            // radius shrinks from 0.122 to 0.066.
            float foot = (0.03f + tier * 0.11f) * tall, rise = 0.19f * tall, radius = 0.122f - tier * 0.028f;
            s.Turned(6, [new(foot, radius, Sculptor.Shade(needle, -0.12f)), new(foot + rise, 0, needle)], sway: Sway, turn: tier * 0.5f);
            // At this height the branches have narrowed to radius * load, so the factor 1.1 keeps
            // the snow outside them, and 1.04 lifts its tip over theirs. With a load of 0.7 the
            // snow starts 30% up the tier. The extra half turn sets its corners off from those of
            // the branches.
            s.Turned(
                6, [new(foot + rise * (1 - load), radius * load * 1.1f, Snow), new(foot + rise * 1.04f, 0, Snow)], sway: Sway, turn: tier * 0.5f + 0.5f);
        }
    }

    /// <summary>A white stem with dark marks, whose forks hold the last golden leaves.</summary>
    public static void Birch(Sculptor s)
    {
        s.Turned(3, [new(0, 0.018f, Tar), new(0.03f, 0.017f, Snow), new(0.08f, 0.015f, Snow), new(0.1f, 0.014f, Tar), new(0.3f, 0, Snow)]);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f);
            Color leaf = s.Vary(Ochre, 0.12f);
            // Higher crowns sit nearer the stem: 0.042, 0.028 and 0.014 away. Their widest radius
            // of 0.058 exceeds this, so the stem runs through all three.
            float y = 0.12f + i * 0.06f, far = 0.042f - i * 0.014f;
            s.Turned(4, [new(y, 0.02f, leaf), new(y + 0.035f, 0.058f, leaf), new(y + 0.12f, 0, Snow)], new Vector3(cos * far, 0, sin * far), Sway);
        }
    }

    /// <summary>A low shrub with red berries and a cap of snow.</summary>
    public static void BerryBush(Sculptor s)
    {
        Color leaf = s.Vary(s.Palette.OrchardLeaf);
        s.Turned(6, [new(0, 0.06f, Sculptor.Shade(leaf, -0.2f)), new(0.07f, 0.09f, leaf), new(0.15f, 0, leaf)]);
        s.Turned(6, [new(0.118f, 0.046f, Snow), new(0.16f, 0, Snow)]);
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.26f + s.Random.Unit() * 0.5f);
            // At 0.095 the leaves are about 0.062 wide, so berries centred at 0.072 stick out of
            // them. Their own heights count from that centre, hence the negative one.
            s.Turned(3, [new(-0.015f, 0.028f, s.Palette.Fruit), new(0.025f, 0, s.Palette.Fruit)], new Vector3(cos * 0.072f, 0.095f, sin * 0.072f));
        }
    }

    public static void Snowdrift(Sculptor s) =>
        s.Turned(7, [new(-0.01f, 0.15f, Color.Lerp(Snow, Ice, 0.25f)), new(0.035f, 0.09f, Snow), new(0.055f, 0, Snow)]);

    /// <summary>A steep mountain that is white from its shoulders up.</summary>
    public static void Fell(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock);
        float tall = s.Random.Range(0.5f, 0.7f);
        // Only the upper heights scale with tall; the foot stays at -0.03. For a tall of 0.5 the
        // white ring lies at 0.3.
        s.Hewn(7, [new(-0.03f, 0.33f, rock), new(tall * 0.36f, 0.21f, rock), new(tall * 0.6f, 0.14f, Snow), new(tall, 0, Snow)], 0.24f);
    }

    public static void SnowyRock(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock);
        // Ends on a ring of 0.04 instead of a point, which leaves a blunt top.
        s.Hewn(5, [new(-0.02f, 0.085f, rock), new(0.055f, 0.072f, rock), new(0.09f, 0.04f, Snow)], 0.2f);
    }

    /// <summary>A slab of ice with two splinters beside it.</summary>
    public static void Floes(Sculptor s)
    {
        s.Hewn(6, [new(-0.01f, 0.088f, Ice), new(0.018f, 0.085f, Color.Lerp(Ice, Snow, 0.75f))], 0.28f);
        // The splinters' middles are about 0.121 from that of the slab, just over the two radii
        // together, 0.088 and 0.032.
        for (int side = -1; side <= 1; side += 2)
            s.Hewn(4, [new(-0.01f, 0.032f, Ice), new(0.012f, 0.03f, Snow)], 0.3f, new Vector3(0.105f, 0, side * 0.06f));
    }

    public static void Iceberg(Sculptor s)
    {
        s.Hewn(6, [new(-0.03f, 0.2f, Ice), new(0.12f, 0.15f, Ice), new(0.3f, 0.03f, Snow)], 0.3f);
        // The lower block stands about 0.19 away, less than the two foot radii together, so both
        // merge into one berg.
        s.Hewn(5, [new(-0.03f, 0.12f, Ice), new(0.07f, 0.1f, Ice), new(0.14f, 0.04f, Snow)], 0.3f, new Vector3(0.17f, 0, -0.08f));
    }
}
