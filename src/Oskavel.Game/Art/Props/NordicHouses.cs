/*
 * Builds the houses, church, tent and lamp of the snowy land at the sculptor's origin. The timber
 * houses go through Lodge, which raises Walls and then lays a SnowRoof on them; StaveChurch stacks
 * plain blocks under the same SnowRoof. Positions on a wall are given to a Facade as an offset
 * from its middle and a height above its foot, and layers decide what lies in front. Chance comes
 * from the sculptor's Random, so adding, removing or reordering draws changes the houses that a
 * given seed yields.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Props;

/// <summary>Timber houses with lit windows, under snow.</summary>
internal static class NordicHouses
{
    /// <summary>
    /// The height that Walls counts as one floor. A wall height is divided by it and rounded, so
    /// 0.135 gives one row of windows and 0.25 gives two.
    /// </summary>
    public const float Storey = 0.125f;

    public static void RedCottage(Sculptor s)
    {
        var size = new Vector3(s.Random.Range(0.22f, 0.27f), Storey + 0.01f, 0.16f);
        Lodge(s, Vector3.Zero, size, s.Vary(s.Random.Unit() < 0.82f ? Falu : Ochre), s.Palette.Roof);
        // The foot lies inside the roof, which is about 0.074 high at this z, so no gap shows on
        // the slope. The top, 0.14 above the walls, still clears the ridge at about 0.1 and its
        // snow.
        Chimney(s, new Vector3(size.X * 0.25f, size.Y + 0.04f, 0.02f), isLit: s.Random.Unit() < 0.3f);
    }

    /// <summary>Narrow and a storey higher, in any of the land's colours.</summary>
    public static void MerchantHouse(Sculptor s) =>
        Lodge(s, Vector3.Zero, new Vector3(0.21f, 2 * Storey, 0.145f), s.Vary(Painted(s.Random.Range(0, 4))), s.Palette.Roof);

    /// <summary>Three tarred roofs above each other, and a spire.</summary>
    public static void StaveChurch(Sculptor s)
    {
        for (int tier = 0; tier < 3; tier++)
        {
            // Tiers start 0.14 apart, while walls and roof of the lowest reach 0.244, so the next
            // tier grows out of the roof below it.
            var foot = new Vector3(0, tier * 0.14f, 0);
            var size = new Vector3(0.32f - tier * 0.1f, 0.1f, 0.24f - tier * 0.075f);
            s.Block(foot, size, Tar, hasTop: false);
            SnowRoof(s, foot, size, size.Z * 0.6f, Tar, Sculptor.Shade(Tar, 0.12f));
            foreach (Facade facade in Facade.Around(s, foot, size))
                facade.Panel(Candle, 0, 0.02f, 0.035f, 0.055f);
        }

        // Starts at 0.41, just under the uppermost ridge at 0.434, so that the spire seems to
        // pierce the roof.
        s.Turned(4, [new(0.41f, 0.04f, Tar), new(0.62f, 0, Ochre)], turn: 0.5f);
    }

    /// <summary>A cone of hides with its poles showing.</summary>
    public static void Lavvu(Sculptor s)
    {
        Color hide = Color.Lerp(s.Palette.Wood, s.Palette.Sand, 0.6f);
        s.Hewn(8, [new(0, 0.12f, hide), new(0.05f, 0.097f, hide), new(0.075f, 0.086f, Falu), new(0.09f, 0.079f, Fjord), new(0.23f, 0.015f, hide)], 0);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f);
            // The poles start inside the hide, which ends at 0.23, and spread above it. Steps of
            // 2.1 radians are about a third of a turn.
            Trees.Pole(s, new Vector3(0, 0.21f, 0), new Vector3(cos * 0.03f, 0.29f, sin * 0.03f), 0.007f, 0.005f, Tar);
        }

        // The doorway lies a little outside the cone, at 0.123 against a radius of 0.12 at the
        // foot, or the hide would cover it.
        s.Face(Candle, new(-0.03f, 0, -0.123f), new(0, 0.1f, -0.079f), new(0.03f, 0, -0.123f));
    }

    public static void StreetLamp(Sculptor s)
    {
        s.Turned(3, [new(0, 0.014f, Tar), new(0.2f, 0, Tar)]);
        s.Block(new Vector3(0, 0.14f, 0), new Vector3(0.036f, 0.042f, 0.036f), Candle, hasTop: false);
        // The cap begins 0.002 below the top of the lamp block, which was left open, and hides
        // both that opening and the tip of the post.
        s.Turned(4, [new(0.18f, 0.036f, Snow), new(0.21f, 0, Snow)], turn: 0.5f);
    }

    /// <summary>Painted walls between white corner boards, under a <see cref="SnowRoof"/>.</summary>
    /// <param name="isDetailed">Adds boards and window frames, which are too many faces for the houses of a common tile.</param>
    public static void Lodge(Sculptor s, Vector3 foot, Vector3 size, Color wall, Color roof, bool isDetailed = false)
    {
        Walls(s, foot, size, wall, isDetailed);
        SnowRoof(s, foot, size, size.Z * 0.62f, wall, roof);
        if (!isDetailed)
            return;

        Facade[] walls = Facade.Around(s, foot, size);
        // Entries 1 and 3 must be the walls at the ends of the x axis, because the window sits
        // above the wall's top, where only the gables go on. This relies on the order in which
        // Facade.Around gives its walls.
        Window(walls[1], 0, size.Y + 0.005f, isDetailed);
        Window(walls[3], 0, size.Y + 0.005f, isDetailed);
    }

    /// <summary>The walls of a <see cref="Lodge"/>.</summary>
    public static void Walls(Sculptor s, Vector3 foot, Vector3 size, Color wall, bool isDetailed)
    {
        int storeys = Math.Max(1, (int)MathF.Round(size.Y / Storey));
        // The white block shows only where the panels leave it bare: 0.013 at either end of a
        // wall, which makes the corner boards.
        s.Block(foot, size, Snow, hasTop: false);
        foreach (Facade facade in Facade.Around(s, foot, size))
        {
            float inner = facade.Width - 0.026f;
            int boards = isDetailed ? Math.Max(1, (int)(inner / 0.035f)) : 1;
            // Boards share the inner width evenly and every second one is darker. A wall of 0.21
            // has an inner width of 0.184, hence 5 boards of about 0.037 with the first centred at
            // -0.4 of that width.
            for (int i = 0; i < boards; i++)
                facade.Panel(Sculptor.Shade(wall, i % 2 * -0.1f), ((i + 0.5f) / boards - 0.5f) * inner, 0, inner / boards, size.Y);
            foreach (float x in facade.Bays(0.12f))
            {
                // With two storeys and a height of 0.25 the sills come at 0.035 and 0.16.
                for (int storey = 0; storey < storeys; storey++)
                    Window(facade, x * 0.9f, size.Y * (storey + 0.28f) / storeys, isDetailed);
            }
        }
    }

    /// <summary>A pitched roof over a block, with its ridge along x. The snow has slid off its eaves.</summary>
    public static void SnowRoof(Sculptor s, Vector3 foot, Vector3 size, float rise, Color gable, Color roof)
    {
        const float Eaves = 0.018f, Covered = 0.62f;
        Vector3 top = foot + new Vector3(0, size.Y, 0), ridge = top + new Vector3(0, rise, 0), thick = new(0, 0.02f, 0);
        // Side turns both x and z, so the second pass is the first one rotated by half a turn.
        // That keeps the corner order, and with it the outward side of the faces. One pass makes
        // one slope and one gable.
        for (int side = -1; side <= 1; side += 2)
        {
            Vector3 end = new((size.X / 2 + Eaves) * side, 0, 0), wall = new(size.X / 2 * side, 0, 0), half = new(0, 0, size.Z / 2 * side);
            // Carries the slope on past the wall by Eaves, measured in z: a depth of 0.16 gives a
            // factor of 1.225, so the eave lies at 0.098 instead of 0.08, and lower than the
            // wall's top. Snow reaches from the ridge to 0.62 of that slope.
            Vector3 eave = ridge + (top + half - ridge) * (1 + 2 * Eaves / size.Z), edge = Vector3.Lerp(ridge, eave, Covered);
            s.Face(gable, top + wall + half, top + wall - half, ridge + wall);
            s.Face(roof, eave + end, edge + end, edge - end, eave - end);
            s.Face(Snow, edge + end, edge + thick + end, edge + thick - end, edge - end);
            s.Face(Snow, edge + thick + end, ridge + thick + end, ridge + thick - end, edge + thick - end);
            s.Face(Snow, ridge + thick + end, edge + thick + end, edge + end, ridge + end);
            s.Face(Snow, ridge - end, edge - end, edge + thick - end, ridge + thick - end);
        }
    }

    public static void Chimney(Sculptor s, Vector3 foot, bool isLit)
    {
        s.Block(foot, new Vector3(0.034f, 0.1f, 0.034f), s.Palette.Rock);
        if (isLit)
            s.Smoke(foot + new Vector3(0, 0.1f, 0));
    }

    private static void Window(Facade facade, float x, float y, bool isFramed)
    {
        if (isFramed)
        {
            // The frame is 0.008 larger than the pane on all four sides and lies a layer behind
            // it, while the bar lies a layer in front.
            facade.Panel(Snow, x, y - 0.008f, 0.058f, 0.066f, layer: 2);
            facade.Panel(Tar, x, y, 0.005f, 0.05f, layer: 4);
        }

        facade.Panel(Candle, x, y, 0.042f, 0.05f, layer: 3);
    }
}
