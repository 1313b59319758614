/*
 * Sculpts the wares that stand about in the yards, around the origin of the Sculptor passed in;
 * the caller's placement decides where a pile lands. Containers come in groups of three on shared
 * foot points, with colours varied per piece in some of them. Logs and planks are stacked by
 * arithmetic instead. FreshWood also serves the other classes wherever cut timber shows.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>What productions make, piled up in their yards.</summary>
internal static class Goods
{
    /// <summary>
    /// Jars pairs these feet with its glazes by index, so a fourth foot needs a fourth glaze.
    /// </summary>
    private static readonly Vector3[] Three = [new(-0.045f, 0, -0.025f), new(0.045f, 0, -0.025f), new(0, 0, 0.05f)];

    /// <summary>
    /// Takes the palette's wood 70 percent of the way to a fixed pale tone, so it still follows the
    /// palette.
    /// </summary>
    public static Color FreshWood(Sculptor s) => Color.Lerp(s.Palette.Wood, Color.Parse("FFDFA0"), 0.7f);

    public static void Sacks(Sculptor s)
    {
        foreach (Vector3 foot in Three)
        {
            // Varied once per sack and reused for its rings, which keeps one sack in one tone
            // while neighbours differ.
            Color cloth = s.Vary(Color.Parse("FFF7E4"));
            s.Turned(
                6,
                [new(0, 0.04f, Sculptor.Shade(cloth, -0.2f)), new(0.05f, 0.046f, cloth), new(0.09f, 0.016f, s.Palette.Wood), new(0.11f, 0.026f, cloth), new(0.112f, 0, cloth)],
                foot);
        }
    }

    public static void Barrels(Sculptor s)
    {
        foreach (Vector3 foot in Three)
        {
            Color wood = s.Vary(s.Palette.Wood);
            s.Hewn(
                7,
                [new(0, 0.035f, wood), new(0.04f, 0.044f, wood), new(0.055f, 0.044f, Fittings.Iron), new(0.095f, 0.035f, Sculptor.Shade(wood, 0.15f))],
                0, foot);
        }
    }

    /// <summary>Glazed jars in three colours.</summary>
    public static void Jars(Sculptor s)
    {
        Color[] glazes = [Color.Parse("2FA7C9"), Color.Parse("E2603A"), Fittings.Gold];
        for (int i = 0; i < Three.Length; i++)
        {
            Color glaze = glazes[i];
            // The last ring lies at 0.12, below the white lip at 0.125, so the dark middle sinks
            // in and reads as an open mouth.
            s.Turned(
                6,
                [new(0, 0.022f, Sculptor.Shade(glaze, -0.2f)), new(0.055f, 0.046f, glaze), new(0.1f, 0.018f, glaze), new(0.125f, 0.028f, Color.White), new(0.12f, 0, Fittings.Iron)],
                Three[i]);
        }
    }

    /// <summary>Open crates, heaped with something of a colour.</summary>
    public static void Crates(Sculptor s, Color content)
    {
        foreach (Vector3 foot in Three)
        {
            s.Block(foot, new Vector3(0.075f, 0.05f, 0.068f), s.Vary(FreshWood(s), 0.1f));
            // The content starts at 0.05, exactly the crate's height, so the two numbers must
            // change together.
            s.Hewn(5, [new(0.05f, 0.036f, content), new(0.07f, 0.026f, content), new(0.082f, 0, Sculptor.Shade(content, 0.2f))], 0.1f, foot);
        }
    }

    public static void Heap(Sculptor s, Color color) =>
        s.Hewn(7, [new(0, 0.1f, color), new(0.05f, 0.07f, color), new(0.1f, 0, Sculptor.Shade(color, 0.2f))], 0.2f);

    /// <summary>A pile of logs that lie from front to back.</summary>
    public static void Logs(Sculptor s, int rows)
    {
        const float Radius = 0.032f;
        for (int row = 0; row < rows; row++)
        {
            for (int i = 0; i < rows - row; i++)
            {
                // Logs in a row lie two radii apart, and each row up has one fewer, which shifts
                // it by one radius into the gaps. Three rows give x of -0.064, 0, 0.064, then
                // -0.032, 0.032, then 0. Rows rise by 1.7 radii, slightly less than the 1.73 at
                // which round logs would just touch, so they press together.
                var middle = new Vector3((2 * i - (rows - row - 1)) * Radius, Radius * (1 + row * 1.7f), s.Random.Range(-0.012f, 0.012f));
                s.Rod(middle - Vector3.UnitZ * 0.12f, middle + Vector3.UnitZ * 0.12f, Radius, 6, s.Vary(s.Palette.Trunk, 0.1f), FreshWood(s));
            }
        }
    }

    public static void Planks(Sculptor s)
    {
        for (int layer = 0; layer < 4; layer++)
        {
            // Narrow and wide layers take turns, so the wide ones overhang. The thickness of 0.02
            // equals the step in height, which leaves no gaps.
            Vector3 size = layer % 2 == 0 ? new(0.1f, 0.02f, 0.12f) : new(0.22f, 0.02f, 0.1f);
            s.Block(new Vector3(0, layer * 0.02f, 0), size, layer % 2 == 0 ? s.Palette.Wood : FreshWood(s));
        }
    }
}
