/*
 * Lays out the fishery and the distillery, which Site picks by trade. Both start with a hall and
 * add parts as the level rises; a part stays once its level is reached. Every part is placed by a
 * call of Site.At or Site.Build, which moves the one shared sculptor, so each must be finished
 * before the next is placed. The private methods make the props that stand at such a place.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>The productions of lakes and swamps, which stand on decks.</summary>
internal static class WaterTrades
{
    /// <summary>
    /// Lift for props that lie in the water beyond the deck's edge. It counts from the floor: with
    /// a yard height of 0.035 at level 0 they stand at -0.05.
    /// </summary>
    private const float WaterBelowDeck = -0.085f;

    private static readonly Color Silver = Color.Parse("C4DCEA");
    private static readonly Color Copper = Color.Parse("E08A45");

    public static void Fishery(Site site)
    {
        site.AddHall(-0.06f, 0.16f, 0.46f + 0.02f * site.Level, 0.32f);
        FishRack(site.At(-0.16f, -0.3f, 15, 1.1f));
        Goods.Crates(site.At(0.18f, -0.2f), Silver);
        // This place is about 0.72 from the middle, outside the floor's reach of 0.64, which is
        // why it needs the lift.
        site.AddProp(0.35f, -0.63f, -30, 1.4f, WaterBelowDeck);
        if (site.Level >= 1)
            Goods.Barrels(site.At(-0.45f, -0.2f));
        if (site.Level >= 2)
            Fittings.Crane(site.At(0.42f, -0.16f, 30));
        if (site.Level >= 3)
            site.AddProp(-0.35f, -0.63f, 210, 1.4f, WaterBelowDeck);
        // The size follows the level, so it is 1.52 at level 4 and 1.9 at level 5, before the
        // yard's own scale.
        if (site.Level >= 4)
            Stoneworks.Lighthouse(site.At(0.36f, 0.28f, 0, 0.38f * site.Level));
        if (site.Level >= 5)
            FishRack(site.At(-0.04f, 0.48f));
        // At returns the sculptor, so the pattern both sets the place and tests the state: birds
        // go into the working mesh only.
        if (site.At(0, 0, lift: 0.15f) is { IsAtRest: false } above)
            Life.Birds(above);
    }

    public static void Distillery(Site site)
    {
        site.AddHall(-0.04f, 0.18f, 0.46f + 0.02f * site.Level, 0.3f);
        Still(site.At(0.08f, -0.26f, 0, 1 + 0.06f * site.Level));
        PaddleWheel(site.At(-0.42f, 0.06f, 90, 1 + 0.04f * site.Level));
        if (site.Level >= 1)
            Goods.Barrels(site.At(-0.26f, -0.36f));
        // The tower is 0.54 tall when it first appears and 0.78 at level 5.
        if (site.Level >= 2)
            site.Build(0.36f, 0.22f).Tower(0.38f + 0.08f * site.Level);
        if (site.Level >= 3)
            Goods.Jars(site.At(0, -0.5f, 0, 0.9f));
        if (site.Level >= 4)
            Still(site.At(0.44f, -0.08f, 120, 0.7f));
        if (site.Level >= 5)
            site.Build(-0.04f, 0.46f).Shed(0.36f, 0.15f);
        site.AddProp(0, -0.72f, 0, 1.3f, WaterBelowDeck);
    }

    private static void FishRack(Sculptor s)
    {
        for (int side = -1; side <= 1; side += 2)
            Trees.Pole(s, new Vector3(0.16f * side, 0, 0), new Vector3(0.16f * side, 0.23f, 0), 0.015f, 0.012f, s.Palette.Trunk);
        Trees.Pole(s, new Vector3(-0.18f, 0.21f, 0), new Vector3(0.18f, 0.21f, 0), 0.011f, 0.011f, s.Palette.Trunk);
        // Four fish hang nose down at x = -0.108, -0.036, 0.036 and 0.108, between the posts at
        // 0.16. Their tails end at 0.205, within the thickness of the rail at 0.21.
        for (int i = 0; i < 4; i++)
        {
            Color back = i % 2 == 0 ? Color.Parse("4C8FC4") : Color.Parse("F08A5D");
            s.Turned(
                4, [new(0.04f, 0.003f, back), new(0.1f, 0.032f, Silver), new(0.17f, 0.008f, back), new(0.205f, 0.028f, back)],
                new Vector3((i - 1.5f) * 0.072f, 0, 0));
        }
    }

    /// <summary>A copper kettle on a hearth, and the pipe to its cooling tub.</summary>
    private static void Still(Sculptor s)
    {
        // The pipe leaves 0.02 below the kettle's tip and falls to the bend; the tub stands
        // straight under the bend, so the second pipe is upright.
        Vector3 neck = new(0, 0.36f, 0), bend = new(0.19f, 0.29f, 0), tub = bend with { Y = 0 };
        s.Hewn(8, [new(0, 0.125f, s.Palette.Rock), new(0.06f, 0.115f, s.Palette.Rock)], 0);
        s.Turned(
            10,
            [
                new(0.06f, 0.09f, Sculptor.Shade(Copper, -0.25f)), new(0.13f, 0.125f, Copper), new(0.21f, 0.095f, Sculptor.Shade(Copper, 0.2f)),
                new(0.26f, 0.035f, Copper), new(0.31f, 0.055f, Sculptor.Shade(Copper, 0.25f)), new(0.38f, 0, Copper),
            ]);
        Trees.Pole(s, neck, bend, 0.018f, 0.014f, Copper);
        Trees.Pole(s, tub, bend, 0.014f, 0.014f, Copper);
        // The last ring closes the tub with water: it shrinks to radius 0 within a height of
        // 0.001.
        s.Hewn(7, [new(0, 0.05f, s.Palette.Wood), new(0.11f, 0.056f, s.Palette.Wood), new(0.111f, 0, s.Palette.Water)], 0, tub);
        s.Smoke(neck, 0.06f);
    }

    private static void PaddleWheel(Sculptor s)
    {
        const float Radius = 0.21f, Half = 0.045f;
        Vector3 hub = new(0, 0.16f, 0), along = new(0, 0, Half);
        Fittings.SpokedWheel(s, hub - along, Radius, s.Palette.Trunk, s.Palette.Wood);
        Fittings.SpokedWheel(s, hub + along, Radius, s.Palette.Trunk, s.Palette.Wood);
        s.Wheel(
            hub, 12, Goods.FreshWood(s), new(Radius * 0.8f, 0, -Half), new(Radius * 1.1f, 0, -Half), new(Radius * 1.1f, 0, Half),
            new(Radius * 0.8f, 0, Half));
        // The axle reaches 0.0675 to one side and 0.18 to the other. Distillery turns the wheel by
        // 90 degrees, 0.15 from the side wall of its level 0 hall, so the long end can bridge that
        // gap.
        s.Rod(hub - along * 1.5f, hub + along * 4, 0.022f, 6, Fittings.Iron, Fittings.Gold);
    }
}
