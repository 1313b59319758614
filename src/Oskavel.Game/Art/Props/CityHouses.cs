/*
 * Sculpts the modern buildings: villa, apartments, glass tower, skyscraper and greenhouse, each
 * standing on the origin of the sculptor it is given. Variety comes from the sculptor's random
 * source, so the order of the draws is part of the result. SolarPanel and Lid are shared finishes
 * for flat roofs, and both float slightly above the point they are given.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Bright houses of today, with flat roofs.</summary>
internal static class CityHouses
{
    public static readonly Color SolarCells = Color.Parse("2F4FA8");

    private const float Storey = 0.062f;

    /// <summary>
    /// Exactly one space must part the codes, because Split keeps empty entries and each entry goes
    /// to Color.Parse.
    /// </summary>
    private static readonly Color[] Plasters = [.. "FF7F6B FFC845 4FD0C0 FF9FBF 6FA8F5 FF9F4A".Split(' ').Select(text => Color.Parse(text))];

    /// <summary>
    /// The upper bound is exclusive, so the index stays within the array.
    /// </summary>
    public static Color PlasterOf(Sculptor s) => Plasters[s.Random.Range(0, Plasters.Length)];

    /// <summary>A coloured box that lies across a white one.</summary>
    public static void Villa(Sculptor s)
    {
        // The upper box is 0.04 deeper than the lower and hangs over it by 0.02 at front and back.
        // It spans x from -0.11 to 0.03, which leaves the right end of the lower roof free.
        Vector3 below = new(0.25f, 0.07f, 0.15f), above = new(0.14f, 0.075f, 0.19f), upstairs = new(-0.04f, below.Y, 0);
        s.Block(Vector3.Zero, below, s.Palette.Wall);
        s.Block(upstairs, above, PlasterOf(s));
        foreach (Facade facade in Facade.Around(s, upstairs, above))
            facade.Panel(s.Palette.Glass, 0, 0.022f, facade.Width * 0.65f, 0.034f);
        Facade.Around(s, Vector3.Zero, below)[0].Panel(s.Palette.Glass, 0.06f, 0, 0.09f, 0.052f);
        // The pool or lawn spans x from 0.0405 to 0.1155, between the upper box at 0.03 and the
        // roof's edge at 0.125. A wider upper box would run into it.
        Lid(s, new Vector3(0.078f, below.Y, 0), 0.075f, 0.125f, s.Random.Unit() < 0.5f ? s.Palette.Water : s.Palette.LightLeaf);
        if (s.Random.Unit() < 0.5f)
            SolarPanel(s, upstairs + Vector3.UnitY * above.Y, 0.1f, 0.09f);
    }

    /// <summary>Three or four storeys under a garden or solar panels.</summary>
    public static void Apartments(Sculptor s)
    {
        int storeys = s.Random.Range(3, 5);
        // The spare 0.02 leaves wall above the top strip: four storeys are 0.268 high and their
        // last strip ends at 0.232.
        var size = new Vector3(s.Random.Range(0.18f, 0.22f), storeys * Storey + 0.02f, 0.16f);
        var top = new Vector3(0, size.Y, 0);
        s.Block(Vector3.Zero, size, PlasterOf(s));
        foreach (Facade facade in Facade.Around(s, Vector3.Zero, size))
        {
            for (int storey = 0; storey < storeys; storey++)
                facade.Panel(storey == 0 ? s.Palette.Glass : s.Palette.Wall, 0, 0.018f + storey * Storey, facade.Width - 0.04f, 0.028f);
        }

        bool hasGarden = s.Random.Unit() < 0.4f;
        // The lid is 0.04 smaller than the roof each way, so a rim of 0.02 in the plaster's colour
        // remains around it.
        Lid(s, top, size.X - 0.04f, size.Z - 0.04f, hasGarden ? s.Palette.LightLeaf : s.Palette.Wall);
        if (hasGarden)
            s.Turned(5, [new(0, 0.036f, s.Palette.Leaf), new(0.06f, 0, s.Palette.LightLeaf)], top + new Vector3(0.035f, 0, 0.015f));
        else
            SolarPanel(s, top, 0.11f, 0.07f);
    }

    /// <summary>Its glass grows lighter towards the sky.</summary>
    public static void GlassTower(Sculptor s)
    {
        const int Bands = 3;
        Color glass = Color.Lerp(s.Palette.DeepWater, s.Palette.Water, s.Random.Range(0.3f, 1f));
        // Drawn once, so that all bands are equally high; the whole tower comes to between 0.385
        // and 0.505.
        float band = s.Random.Range(0.115f, 0.155f);
        for (int i = 0; i < Bands; i++)
        {
            s.Block(new Vector3(0, i * band, 0), new Vector3(0.15f, band, 0.15f), Sculptor.Shade(glass, i * 0.14f), hasTop: false);
            // Each ledge ends 0.002 above its band and hides the joint with the next. Only the
            // last has a top, which closes the open shaft.
            s.Block(new Vector3(0, (i + 1) * band - 0.012f, 0), new Vector3(0.16f, 0.014f, 0.16f), s.Palette.Wall, hasTop: i == Bands - 1);
        }

        s.Block(new Vector3(0, Bands * band, 0), new Vector3(0.085f, 0.04f, 0.085f), PlasterOf(s));
    }

    /// <summary>A round tower in two steps, with a mast.</summary>
    public static void Skyscraper(Sculptor s)
    {
        Color glass = Color.Lerp(s.Palette.DeepWater, s.Palette.Water, 0.4f), sky = Sculptor.Shade(s.Palette.Water, 0.45f), white = s.Palette.Wall;
        // Each ring gives height, radius and colour. The radius drops from 0.115 to 0.075 between
        // 0.42 and 0.44, which makes the step, and the mast below must start at the last ring's
        // height of 0.62.
        s.Hewn(
            6,
            [
                new(0, 0.125f, glass), new(0.2f, 0.125f, glass), new(0.22f, 0.125f, white), new(0.42f, 0.115f, Color.Lerp(glass, sky, 0.45f)),
                new(0.44f, 0.075f, white), new(0.6f, 0.07f, sky), new(0.62f, 0.05f, white),
            ],
            0);
        Trees.Pole(s, new Vector3(0, 0.62f, 0), new Vector3(0, 0.76f, 0), 0.014f, 0.004f, s.Palette.Roof);
    }

    public static void Greenhouse(Sculptor s)
    {
        Color glass = Sculptor.Shade(s.Palette.Water, 0.55f);
        var size = new Vector3(0.26f, 0.07f, 0.14f);
        // The walls need no top because the gable covers them. Its ridge is at 0.07 + 0.06 = 0.13,
        // inside the white bar that runs from 0.125 to 0.137.
        s.Block(Vector3.Zero, size, Color.Lerp(glass, s.Palette.Leaf, 0.3f), hasTop: false);
        Houses.Gable(s, Vector3.Zero, size, 0.06f, s.Palette.Wall, glass);
        s.Block(new Vector3(0, 0.125f, 0), new Vector3(0.31f, 0.012f, 0.016f), s.Palette.Wall);
    }

    /// <summary>A panel in a white frame that leans towards the front.</summary>
    public static void SolarPanel(Sculptor s, Vector3 foot, float wide, float deep)
    {
        Pane(Color.White, 0.5f, 0.008f);
        // The cells lie 0.003 above the frame, so the two do not flicker, and stop at 0.44 instead
        // of 0.5, so a white rim shows.
        Pane(SolarCells, 0.44f, 0.011f);

        void Pane(Color color, float half, float lift) => s.Face(color, At(-half, -half, lift), At(-half, half, lift), At(half, half, lift), At(half, -half, lift));

        // Offsets run from -0.5 to 0.5. The front edge stays at the lift and the back rises by 0.3
        // of the depth: 0.021 for a panel 0.07 deep.
        Vector3 At(float x, float z, float lift) => foot + new Vector3(x * wide, lift + (z + 0.5f) * deep * 0.3f, z * deep);
    }

    /// <summary>A level rectangle just above a point.</summary>
    public static void Lid(Sculptor s, Vector3 middle, float wide, float deep, Color color)
    {
        // The 0.003 keeps the lid from sharing a plane with the roof under it.
        Vector3 low = middle + new Vector3(-wide / 2, 0.003f, -deep / 2), high = middle + new Vector3(wide / 2, 0.003f, deep / 2);
        // The corners run in the same order as in SolarPanel, which makes the cross product of the
        // first two edges point up; keep it when changing either.
        s.Face(color, low, low with { Z = high.Z }, high, high with { Z = low.Z });
    }
}
