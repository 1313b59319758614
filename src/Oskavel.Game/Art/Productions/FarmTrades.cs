/*
 * Lays out the yards of a mill, a farm and a press by level. The public methods place buildings
 * through the Site, whose Build picks the architecture's shapes, and fill the ground between them
 * with goods, props and the private sculptures below. Positions are plain numbers chosen to fit
 * each other, so moving one piece means checking its neighbours. Sizes grow smoothly with the
 * level, while thresholds add pieces on top of those already standing.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>The productions of fields, meadows and orchards.</summary>
internal static class FarmTrades
{
    public static void Mill(Site site)
    {
        site.Build(0, 0, 0, 1.2f).Windmill(0.58f + 0.025f * site.Level);
        Goods.Sacks(site.At(0.24f, -0.36f));
        site.AddProp(-0.3f, -0.34f, size: 1.2f);
        Goods.Heap(site.At(0.42f, -0.22f, 0, 0.9f + 0.06f * site.Level), site.Palette.RipeCrop);
        Goods.Sacks(site.At(-0.24f, 0.42f, 40));
        // The storeys are set here instead of being read from the Site: one at levels 1 and 2, two
        // from level 3.
        if (site.Level >= 1)
            site.Build(-0.38f, 0.1f, 90, 0.85f).Hall(0.4f, 0.26f, site.Level < 3 ? 1 : 2);
        if (site.Level >= 2)
            site.Build(0.43f, 0.04f).Silo(0.16f + 0.05f * site.Level);
        if (site.Level >= 3)
            site.Build(0.04f, 0.44f).Shed(0.3f, 0.18f);
        if (site.Level >= 4)
        {
            site.Build(0.35f, 0.28f).Silo(0.06f * site.Level);
            Goods.Sacks(site.At(-0.06f, -0.45f, 70));
        }

        if (site.Level >= 5)
            site.Build(-0.46f, -0.2f, 0, 0.75f).Tower(0.6f);
    }

    public static void Farm(Site site)
    {
        site.AddHall(0, 0.2f, 0.5f + 0.02f * site.Level, 0.34f);
        Paddock(site.At(0.06f, -0.3f));
        // Integer division gives two props at levels 0 and 1, three at 2 and 3, and four from 4.
        // Odd ones stand 0.13 nearer the front, so they zigzag; the fourth, at (0.23, -0.37),
        // still falls inside the paddock's oval.
        for (int i = 0; i < 2 + site.Level / 2; i++)
            site.AddProp(-0.1f + 0.11f * i, -0.24f - i % 2 * 0.13f, i * 130, 1.45f);
        if (site.Level >= 1)
            site.Build(0.43f, 0.06f).Silo(0.3f + 0.05f * site.Level);
        if (site.Level >= 2)
        {
            // The bale uses the shed's own position, so it lies under the roof. Move both
            // together.
            site.Build(-0.42f, -0.2f, 60).Shed(0.24f, 0.17f);
            Life.HayBale(site.At(-0.42f, -0.2f));
        }

        if (site.Level >= 4)
            site.Build(0.45f, -0.18f).Silo(0.06f * site.Level);
        if (site.Level >= 5)
            site.Build(0.33f, 0.36f).Tower(0.8f);
    }

    public static void Press(Site site)
    {
        site.AddHall(-0.06f, 0.2f, 0.48f + 0.02f * site.Level, 0.32f);
        Cask(site.At(-0.24f, -0.24f, 20, 1 + 0.05f * site.Level));
        Vat(site.At(0.16f, -0.24f));
        if (site.Level >= 1)
            Goods.Barrels(site.At(0.42f, -0.12f));
        // The tower first appears at 0.54 and reaches 0.78 at level 5.
        if (site.Level >= 2)
            site.Build(0.34f, 0.22f).Tower(0.38f + 0.08f * site.Level);
        if (site.Level >= 3)
            Goods.Crates(site.At(-0.02f, -0.47f), site.Recipe.Roof);
        if (site.Level >= 4)
            Cask(site.At(-0.46f, 0, 80, 0.75f));
        if (site.Level >= 5)
        {
            site.Build(-0.04f, 0.47f).Shed(0.36f, 0.14f);
            site.AddProp(0.3f, -0.44f, size: 1.2f);
        }
    }

    private static void Paddock(Sculptor s)
    {
        const int Posts = 10;
        Color rail = Color.Parse("FFF8EA");
        // The meadow's corners are the post positions, lifted by 0.006 to keep the grass clear of
        // the ground plane.
        s.Face(s.Palette.Meadow, [.. Enumerable.Range(0, Posts).Select(post => At(post, 0.006f))]);
        for (int post = 0; post < Posts; post++)
        {
            s.Block(At(post, 0), new Vector3(0.018f, 0.085f, 0.018f), rail);
            // For the last post, post + 1 is 10, a full turn, which lands on post 0 again and
            // closes the fence without a special case.
            Trees.Pole(s, At(post, 0.06f), At(post + 1, 0.06f), 0.009f, 0.009f, rail);
        }

        // Spreads the posts over an oval with half-axes 0.31 and 0.21. The negative angle runs
        // from +x towards -z: post 1 stands at about (0.251, -0.123).
        static Vector3 At(int post, float height)
        {
            (float sin, float cos) = MathF.SinCos(-MathF.Tau * post / Posts);
            return new Vector3(cos * 0.31f, height, sin * 0.21f);
        }
    }

    /// <summary>A great barrel on its side.</summary>
    private static void Cask(Sculptor s)
    {
        Vector3 middle = new(0, 0.135f, 0), along = Vector3.UnitZ;
        s.Block(Vector3.Zero, new Vector3(0.19f, 0.06f, 0.17f), s.Palette.Trunk);
        // Three rods share one axis, and the shorter ones are fatter. The iron rod therefore shows
        // only between 0.065 and 0.085 from the middle, as one hoop on either side; equal radii
        // would make the surfaces clash.
        s.Rod(middle - along * 0.13f, middle + along * 0.13f, 0.105f, 10, s.Palette.Wood, Goods.FreshWood(s));
        s.Rod(middle - along * 0.085f, middle + along * 0.085f, 0.113f, 10, Fittings.Iron, Fittings.Iron);
        s.Rod(middle - along * 0.065f, middle + along * 0.065f, 0.118f, 10, Sculptor.Shade(s.Palette.Wood, 0.1f), s.Palette.Wood);
        // The tap spans z from -0.165 to -0.125, so it is rooted in the barrel's end at -0.13.
        s.Block(new Vector3(0, 0.075f, -0.145f), new Vector3(0.022f, 0.035f, 0.04f), Fittings.Gold);
    }

    /// <summary>A tub of fruit under a screw.</summary>
    private static void Vat(Sculptor s)
    {
        s.Hewn(10, [new(0, 0.115f, s.Palette.Wood), new(0.1f, 0.13f, s.Palette.Wood)], 0);
        // The fruit starts level with the tub's rim at 0.1 but is narrower, 0.112 against 0.13, so
        // the wood stays visible around it.
        s.Turned(8, [new(0.1f, 0.112f, s.Palette.Fruit), new(0.14f, 0, Sculptor.Shade(s.Palette.Fruit, 0.15f))]);
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0.14f * side, 0, 0), new Vector3(0.028f, 0.25f, 0.035f), s.Palette.Trunk);
        s.Block(new Vector3(0, 0.23f, 0), new Vector3(0.34f, 0.035f, 0.045f), s.Palette.Trunk);
        // The screw passes through the beam at 0.23 and ends at 0.12, inside the fruit, whose heap
        // peaks at 0.14.
        s.Rod(new Vector3(0, 0.12f, 0), new Vector3(0, 0.32f, 0), 0.016f, 5, Fittings.Iron, Fittings.Gold);
    }
}
