/*
 * Lays out the yards of a mine and a gem cutter by level, from buildings of the Site's
 * architecture and the machines sculpted below. The level enlarges the main landmark, the winding
 * tower or the cut stone, and its thresholds add outbuildings and goods around it. The private
 * helpers draw at the origin of the Sculptor they get, with fronts towards -z, and lean on
 * Fittings for trestles, wheels and flags. Their parts are fitted by hand, so heights and depths
 * depend on one another.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>The productions of mountains and crystals.</summary>
internal static class MountainTrades
{
    public static void Mine(Site site)
    {
        site.AddProp(-0.2f, 0.26f, 0, 1.05f);
        Adit(site.At(-0.2f, 0.04f));
        // The frame grows from 0.44 at level 0 to 0.74 at level 5.
        Headframe(site.At(0.2f, 0.02f), 0.44f + 0.06f * site.Level, site.Recipe.Roof);
        Goods.Heap(site.At(0.04f, -0.36f, 0, 0.9f + 0.08f * site.Level), Fittings.Gold);
        if (site.Level >= 1)
            site.Build(0.24f, 0.36f, 25, 0.8f).Hall(0.4f, 0.26f, site.Storeys);
        if (site.Level >= 2)
            site.Build(0.34f, -0.3f, -45).Shed(0.24f, 0.17f);
        if (site.Level >= 3)
            Goods.Crates(site.At(-0.42f, -0.24f), Fittings.Gold);
        // Used free-standing here: the foot is the local origin on the ground, not a roof.
        if (site.Level >= 4)
            Fittings.Chimney(site.At(0.48f, 0.06f, 0, 1.7f), Vector3.Zero, 0.36f);
        if (site.Level >= 5)
            site.Build(-0.47f, 0).Tower(0.62f);
    }

    public static void GemCutter(Site site)
    {
        site.AddHall(-0.08f, 0.26f, 0.46f + 0.02f * site.Level, 0.28f);
        Gem(site.At(0.1f, -0.2f, 0, 1 + 0.06f * site.Level));
        Grindstone(site.At(-0.3f, -0.2f, 20));
        if (site.Level >= 1)
            site.AddProp(0.44f, -0.06f, 0, 0.7f);
        if (site.Level >= 2)
            site.Build(0.33f, 0.28f).Tower(0.38f + 0.08f * site.Level);
        if (site.Level >= 3)
            Goods.Crates(site.At(-0.14f, -0.46f), site.Palette.LightCrystal);
        if (site.Level >= 4)
            Fittings.Crane(site.At(-0.5f, 0.04f, 30));
        // A second, smaller stone joins the first, which has grown to 1.3 by this level.
        if (site.Level >= 5)
            Gem(site.At(0.34f, -0.4f, 20, 0.6f));
    }

    /// <summary>The timbered mouth of a tunnel, with rails and a loaded wagon before it.</summary>
    private static void Adit(Sculptor s)
    {
        var mouth = new Vector3(0.19f, 0.19f, 0.2f);
        s.Block(new Vector3(0, 0, 0.06f), mouth, s.Palette.Wood);
        s.Block(new Vector3(0, mouth.Y, -0.03f), new Vector3(0.25f, 0.035f, 0.05f), Goods.FreshWood(s));
        // Around gets the same foot and size as the timber block, so the dark panel lies on its
        // surface. Index 0 is the wall that faces the rails.
        Facade.Around(s, new Vector3(0, 0, 0.06f), mouth)[0].Panel(Color.Parse("2A2028"), 0, 0, 0.13f, 0.165f);
        for (int i = 0; i < 6; i++)
            s.Block(new Vector3(0, 0, -0.08f - i * 0.075f), new Vector3(0.12f, 0.01f, 0.028f), s.Palette.Wood);
        // The rails lie on the sleepers, which are 0.01 high, and run from the mouth's front at z
        // = -0.04 out to -0.48, just past the last sleeper at -0.455.
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0.035f * side, 0.01f, -0.26f), new Vector3(0.012f, 0.01f, 0.44f), Fittings.Iron);
        var wagon = new Vector3(0, 0.03f, -0.28f);
        s.Block(wagon, new Vector3(0.1f, 0.07f, 0.13f), Fittings.Iron);
        // These heights count from the wagon's foot, and 0.07 is the wagon's own height, so the
        // load rests on its top.
        s.Hewn(6, [new(0.07f, 0.052f, Fittings.Gold), new(0.115f, 0, Fittings.Gold)], 0.15f, wagon);
    }

    /// <summary>The winding tower over a shaft.</summary>
    private static void Headframe(Sculptor s, float tall, Color paint)
    {
        Vector3 hub = new(0, tall + 0.1f, 0);
        s.Block(Vector3.Zero, new Vector3(0.2f, 0.04f, 0.2f), Fittings.Iron);
        Fittings.Trestle(s, 0.14f, 0.07f, tall, s.Palette.Wood);
        s.Block(new Vector3(0, tall, 0), new Vector3(0.22f, 0.022f, 0.2f), paint);
        // The rope runs from the ground in the middle of the legs up to the hub, and so stays
        // between them at any height.
        Trees.Pole(s, Vector3.Zero, hub, 0.006f, 0.006f, Fittings.Iron);
        Fittings.SpokedWheel(s, hub - Vector3.UnitZ * 0.03f, 0.16f, paint, Color.White);
        // The bearing reaches tall + 0.125, past the hub at tall + 0.1, and sits behind the wheel
        // to carry it.
        s.Block(new Vector3(0, tall, 0.01f), new Vector3(0.04f, 0.125f, 0.05f), s.Palette.Trunk);
        // Flag sinks its pole 0.03 below the foot, here to tall + 0.02, which is just inside the
        // platform's 0.022 of thickness.
        Fittings.Flag(s, new Vector3(0.09f, tall + 0.05f, 0.08f));
    }

    /// <summary>A great cut stone in a golden setting.</summary>
    private static void Gem(Sculptor s)
    {
        Color light = s.Palette.LightCrystal, dark = s.Palette.Crystal;
        s.Hewn(8, [new(0, 0.13f, s.Palette.Rock), new(0.05f, 0.115f, Sculptor.Shade(s.Palette.Rock, 0.3f))], 0);
        s.Hewn(8, [new(0.05f, 0.075f, Fittings.Gold), new(0.1f, 0.03f, Fittings.Gold), new(0.16f, 0.075f, Fittings.Gold)], 0);
        // The stone starts at 0.14 inside the golden cup, which ends at 0.16, so it looks held. It
        // is widest at 0.27 and closes to a point at 0.58.
        s.Hewn(6, [new(0.14f, 0.04f, dark), new(0.27f, 0.105f, dark), new(0.4f, 0.095f, Color.Lerp(dark, light, 0.3f)), new(0.58f, 0, light)], 0.1f);
    }

    private static void Grindstone(Sculptor s)
    {
        Vector3 hub = new(0, 0.15f, 0);
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0, 0, 0.05f * side), new Vector3(0.04f, 0.17f, 0.02f), s.Palette.Wood);
        // The stone is 0.05 thick and the supports' inner faces are 0.08 apart, leaving 0.015 free
        // on both sides. Its underside clears the ground by 0.035.
        s.Rod(hub - Vector3.UnitZ * 0.025f, hub + Vector3.UnitZ * 0.025f, 0.115f, 12, s.Palette.Rock, Sculptor.Shade(s.Palette.Rock, 0.25f));
        // At z = -0.07 the wheel is outside the front support, which ends at -0.06.
        Fittings.SpokedWheel(s, hub - Vector3.UnitZ * 0.07f, 0.08f, Fittings.Gold, Fittings.Iron);
    }
}
