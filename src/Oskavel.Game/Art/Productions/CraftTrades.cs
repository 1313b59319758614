/*
 * Lays out three workshop yards by level. An entry method receives a Site, raises buildings
 * through AddHall or Build, and passes what At returns to the private helpers, Goods or Fittings,
 * which sculpt around their own origin. The level works in two ways: it stretches some base
 * pieces, and its thresholds add further ones, so what a lower level showed stays in place. The
 * helpers keep no state, and the one shared field is a colour table that Market reads by stall
 * index.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>The productions of forests, towns and sands.</summary>
internal static class CraftTrades
{
    /// <summary>
    /// Market indexes this with the same i as its list of stalls, so it needs at least as many
    /// entries as that list: both have five. The first and fourth colours are equal.
    /// </summary>
    private static readonly Color[] StallColors = [.. ((string[])["E8483C", "F5B52E", "3A8FD6", "E8483C", "58A84A"]).Select(Color.Parse)];

    public static void Sawmill(Site site)
    {
        site.AddHall(-0.04f, 0.2f, 0.5f + 0.02f * site.Level, 0.32f);
        Saw(site.At(0.04f, -0.28f, 0, 1.1f + 0.02f * site.Level));
        // The number counts rows, not logs: two rows stack 2 + 1 = 3 logs, and three rows stack 6.
        Goods.Logs(site.At(-0.43f, -0.06f), site.Level < 2 ? 2 : 3);
        if (site.Level >= 1)
            Goods.Planks(site.At(0.06f, -0.49f));
        if (site.Level >= 2)
            Fittings.Crane(site.At(0.46f, -0.08f, 130));
        if (site.Level >= 3)
            Goods.Logs(site.At(0, 0.48f, 90), 2);
        if (site.Level >= 4)
            site.Build(0.36f, 0.26f).Tower(0.16f * site.Level);
        if (site.Level >= 5)
            Goods.Planks(site.At(-0.27f, -0.42f, 30));
    }

    public static void Market(Site site)
    {
        site.Build(0, 0.24f).Hall(0.54f + 0.03f * site.Level, 0.28f, site.Storeys);
        site.Build(0, 0.09f).Tower(0.48f + 0.08f * site.Level);
        ReadOnlySpan<(float X, float Z, float Yaw)> stalls =
            [(-0.26f, -0.33f, 35), (0.26f, -0.33f, -35), (-0.44f, -0.08f, 75), (0.44f, -0.08f, -75), (0, -0.47f, 0)];
        // Level 0 opens two stalls and level 3 all five. Min keeps levels 4 and 5, which would ask
        // for six and seven, from running past the list.
        for (int i = 0; i < Math.Min(stalls.Length, site.Level + 2); i++)
            Stall(site.At(stalls[i].X, stalls[i].Z, stalls[i].Yaw), StallColors[i]);
        if (site.Level >= 4)
            Fountain(site.At(0, -0.19f));
        for (int side = -1; site.Level >= 5 && side <= 1; side += 2)
            site.Build(0.38f * side, 0.3f, 0, 0.8f).Tower(0.8f);
    }

    public static void Pottery(Site site)
    {
        Kiln(site.At(0.22f, 0.06f, 0, 1 + 0.07f * site.Level), site.Recipe.Roof);
        site.Build(-0.24f, 0.14f, -60).Hall(0.44f, 0.28f, site.Storeys);
        Goods.Jars(site.At(-0.04f, -0.3f, 0, 1.3f));
        if (site.Level >= 1)
            Goods.Jars(site.At(0.24f, -0.4f, 100, 1.1f));
        if (site.Level >= 2)
            Kiln(site.At(0.12f, 0.42f, 150, 0.7f), site.Recipe.Roof);
        if (site.Level >= 3)
            Stall(site.At(-0.3f, -0.34f, 35), site.Recipe.Roof);
        if (site.Level >= 4)
            Kiln(site.At(0.44f, -0.2f, -50, 0.6f), site.Recipe.Roof);
        if (site.Level >= 5)
            site.Build(-0.16f, 0.46f).Tower(0.7f);
    }

    /// <summary>A bench on which a log meets a turning blade.</summary>
    private static void Saw(Sculptor s)
    {
        const int Teeth = 12;
        Color steel = Color.Parse("E4EBF2");
        Vector3 hub = new(0.04f, 0.14f, 0);
        s.Block(Vector3.Zero, new Vector3(0.54f, 0.07f, 0.12f), s.Palette.Wood);
        // The log ends at x = -0.07, while the blade around x = 0.04 reaches back beyond -0.095,
        // so the two overlap as in a cut.
        s.Rod(new Vector3(-0.3f, 0.11f, 0), new Vector3(-0.07f, 0.11f, 0), 0.048f, 7, s.Palette.Trunk, Goods.FreshWood(s));
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0.17f, 0.07f, 0.032f * side), new Vector3(0.26f, 0.022f, 0.04f), Goods.FreshWood(s));
        // The triangle is repeated twelve times round the hub, 30 degrees apart. Its edge starts
        // at radius 0.135 and ends 30 degrees on at about 0.176; the drop back to 0.135, where the
        // next one starts, forms a tooth. The third corner is worked out for twelve, so it must
        // change together with Teeth.
        s.Wheel(hub, Teeth, steel, new(0, 0, 0), new(0.135f, 0, 0), new(0.152f, 0.088f, 0));
        s.Rod(hub - Vector3.UnitZ * 0.02f, hub + Vector3.UnitZ * 0.02f, 0.035f, 6, Fittings.Iron, Fittings.Iron);
    }

    private static void Stall(Sculptor s, Color cloth)
    {
        // Posts and awning get the same three sizes, which makes the cloth rest on the post tops;
        // change them together.
        Fittings.Posts(s, 0.2f, 0.14f, 0.14f);
        Fittings.Awning(s, 0.2f, 0.14f, 0.14f, cloth);
        s.Block(new Vector3(0, 0, -0.03f), new Vector3(0.19f, 0.055f, 0.14f), s.Palette.Wood);
        ReadOnlySpan<Color> wares = [s.Palette.Fruit, s.Palette.LightLeaf, Fittings.Gold];
        for (int i = 0; i < wares.Length; i++)
            s.Turned(4, [new(0.055f, 0.03f, wares[i]), new(0.09f, 0, Sculptor.Shade(wares[i], 0.2f))], new Vector3((i - 1) * 0.06f, 0, -0.07f));
    }

    private static void Fountain(Sculptor s)
    {
        s.Hewn(8, [new(0, 0.11f, s.Palette.Rock), new(0.04f, 0.11f, Sculptor.Shade(s.Palette.Rock, 0.3f))], 0);
        // The rings run upwards as height, radius and colour. The water starts at 0.042, just over
        // the basin's rim at 0.04, and its radius of 0.088 leaves 0.022 of stone showing.
        s.Turned(
            8,
            [new(0.042f, 0.088f, s.Palette.DeepWater), new(0.05f, 0.02f, s.Palette.Water), new(0.12f, 0.035f, s.Palette.Foam), new(0.14f, 0, s.Palette.Foam)]);
    }

    /// <summary>A brick oven in the shape of a bottle, with a fire in its mouth.</summary>
    private static void Kiln(Sculptor s, Color band)
    {
        Color brick = Color.Parse("C8683F");
        // The rings at 0.53, 0.531 and 0.532 are almost level, so they form a flat lip, and the
        // last one closes the bottle with an iron lid at radius 0.
        s.Hewn(
            10,
            [
                new(0, 0.18f, brick), new(0.14f, 0.195f, brick), new(0.175f, 0.19f, band), new(0.3f, 0.13f, Sculptor.Shade(brick, 0.1f)),
                new(0.4f, 0.07f, Sculptor.Shade(brick, 0.18f)), new(0.5f, 0.055f, Sculptor.Shade(brick, 0.1f)), new(0.53f, 0.068f, band), new(0.531f, 0.045f, band),
                new(0.532f, 0, Fittings.Iron),
            ],
            0);
        // The block is 0.4 deep and the oven at most 0.39 across, so the mouth pokes 0.005 out of
        // the brick at both front and back. A depth below 0.39 would bury the arches.
        var mouth = new Vector3(0.12f, 0.13f, 0.4f);
        s.Block(Vector3.Zero, mouth, Sculptor.Shade(brick, -0.15f));
        foreach (Facade facade in Facade.Around(s, Vector3.Zero, mouth))
            facade.Arch(s.IsAtRest ? Fittings.Iron : Fittings.Gold, 0, 0, 0.075f, 0.105f);
        s.Smoke(new Vector3(0, 0.54f, 0), 0.09f);
    }
}
