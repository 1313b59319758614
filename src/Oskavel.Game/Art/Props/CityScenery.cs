using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>What stands in the parks, on the fields and at the seaside of a town of today.</summary>
internal static class CityScenery
{
    private const float Sway = 0.04f;

    private static readonly Color Tyre = Color.Parse("3E4250"), Skin = Color.Parse("F2C6A0"), Amber = Color.Parse("F7B23B");

    /// <summary>A clipped ball on a tall stem; a few are amber.</summary>
    public static void ParkTree(Sculptor s)
    {
        Color leaf = s.Random.Unit() < 0.1f ? Amber : s.Vary(Color.Lerp(s.Palette.Leaf, s.Palette.LightLeaf, s.Random.Unit()));
        s.Turned(3, [new(0, 0.018f, s.Palette.Trunk), new(0.14f, 0.013f, s.Palette.Trunk)]);
        s.Turned(
            6,
            [
                new(0.115f, 0.06f, Sculptor.Shade(leaf, -0.25f)), new(0.195f, 0.112f, leaf),
                new(0.28f, 0.088f, Sculptor.Shade(leaf, 0.12f)), new(0.32f, 0, Sculptor.Shade(leaf, 0.28f)),
            ],
            sway: Sway);
    }

    /// <summary>A tree clipped into a cube.</summary>
    public static void BoxTree(Sculptor s)
    {
        s.Turned(3, [new(0, 0.018f, s.Palette.Trunk), new(0.11f, 0.013f, s.Palette.Trunk)]);
        Color leaf = s.Vary(s.Palette.Needle);
        s.Hewn(4, [new(0.09f, 0.1f, leaf), new(0.22f, 0.105f, leaf), new(0.245f, 0.08f, Sculptor.Shade(leaf, 0.12f))], 0);
    }

    public static void Lavender(Sculptor s)
    {
        Color bloom = s.Vary(s.Palette.Fruit, 0.08f);
        s.Turned(6, [new(0, 0.088f, s.Palette.OrchardLeaf), new(0.055f, 0.07f, bloom), new(0.095f, 0, Sculptor.Shade(bloom, 0.35f))], sway: Sway);
    }

    public static void FlowerBed(Sculptor s)
    {
        Color bloom = CityHouses.PlasterOf(s);
        s.Turned(7, [new(0, 0.085f, s.Palette.Wall), new(0.016f, 0.08f, s.Palette.Wall)]);
        s.Turned(7, [new(0.012f, 0.078f, s.Palette.Leaf), new(0.035f, 0.055f, bloom), new(0.05f, 0, Sculptor.Shade(bloom, 0.3f))]);
    }

    public static void WindTurbine(Sculptor s)
    {
        const float Tall = 0.46f, Blade = 0.2f;
        var hub = new Vector3(0, Tall, -0.04f);
        s.Turned(5, [new(0, 0.022f, s.Palette.Wall), new(Tall, 0.012f, Color.White)]);
        s.Rod(hub with { Z = 0.035f }, hub with { Z = -0.05f }, 0.018f, 4, Color.White, s.Palette.Roof);
        s.Wheel(hub, 3, Color.White, Vector3.Zero, new(Blade * 0.25f, -0.026f, 0), new(Blade, 0, 0), new(Blade * 0.25f, 0.01f, 0));
    }

    public static void SolarArray(Sculptor s)
    {
        for (int row = -1; row <= 1; row += 2)
            CityHouses.SolarPanel(s, new Vector3(0, 0.04f, row * 0.052f), 0.2f, 0.085f);
    }

    public static void RadioMast(Sculptor s)
    {
        Color red = s.Palette.Roof, white = s.Palette.Wall;
        s.Hewn(4, [new(0, 0.05f, red), new(0.14f, 0.032f, red), new(0.27f, 0.022f, white), new(0.39f, 0.014f, red), new(0.54f, 0, white)], 0);
        s.Rod(new Vector3(0, 0.3f, -0.015f), new Vector3(0, 0.31f, -0.035f), 0.04f, 6, white, white);
    }

    /// <summary>A striped umbrella over a towel.</summary>
    public static void Parasol(Sculptor s)
    {
        const int Gores = 8;
        Color cloth = CityHouses.PlasterOf(s);
        var top = new Vector3(0, 0.18f, 0);
        Trees.Pole(s, Vector3.Zero, top, 0.006f, 0.006f, s.Palette.Wall);
        for (int i = 0; i < Gores; i++)
            s.Face(i % 2 == 0 ? cloth : Color.White, Hem(i), Hem(i + 1), top);
        s.Block(new Vector3(0.07f, 0, -0.04f), new Vector3(0.05f, 0.018f, 0.11f), CityHouses.PlasterOf(s));

        static Vector3 Hem(int i) => new(MathF.Cos(-MathF.Tau * i / Gores) * 0.1f, 0.135f, MathF.Sin(-MathF.Tau * i / Gores) * 0.1f);
    }

    public static void BeachHut(Sculptor s)
    {
        Color paint = CityHouses.PlasterOf(s);
        var size = new Vector3(0.12f, 0.11f, 0.1f);
        s.Block(Vector3.Zero, size, paint, hasTop: false);
        Houses.Gable(s, Vector3.Zero, size, 0.04f, paint, s.Palette.Wall);
        Facade.Around(s, Vector3.Zero, size)[1].Panel(s.Palette.Wall, 0, 0, 0.04f, 0.085f);
    }

    /// <summary>A white motor yacht that heads towards +x.</summary>
    public static void Yacht(Sculptor s)
    {
        Vector3[] rail = [new(-0.1f, 0.035f, -0.036f), new(-0.1f, 0.035f, 0.036f), new(0.04f, 0.035f, 0.038f), new(0.13f, 0.035f, 0), new(0.04f, 0.035f, -0.038f)];
        s.Face(Color.White, rail);
        Color hull = CityHouses.PlasterOf(s);
        foreach ((Vector3 one, Vector3 next) in rail.Zip([.. rail[1..], rail[0]]))
            s.Face(hull, Keel(one), Keel(next), next, one);
        s.Block(new Vector3(-0.012f, 0.035f, 0), new Vector3(0.1f, 0.024f, 0.05f), s.Palette.Glass, hasTop: false);
        s.Block(new Vector3(-0.02f, 0.059f, 0), new Vector3(0.115f, 0.009f, 0.056f), Color.White);
        s.Block(new Vector3(-0.03f, 0.068f, 0), new Vector3(0.04f, 0.018f, 0.034f), s.Palette.Wall);

        static Vector3 Keel(Vector3 point) => new(point.X * 0.85f, -0.01f, point.Z * 0.8f);
    }

    public static void Buoy(Sculptor s) =>
        s.Hewn(5, [new(-0.005f, 0.03f, s.Palette.Roof), new(0.02f, 0.026f, s.Palette.Roof), new(0.045f, 0.014f, Color.White), new(0.08f, 0, s.Palette.Roof)], 0);

    /// <summary>A small car that heads towards +x.</summary>
    public static void Car(Sculptor s)
    {
        Color paint = CityHouses.PlasterOf(s);
        s.Block(Vector3.Zero, new Vector3(0.085f, 0.014f, 0.054f), Tyre, hasTop: false);
        s.Block(new Vector3(0, 0.012f, 0), new Vector3(0.115f, 0.026f, 0.056f), paint);
        s.Block(new Vector3(-0.008f, 0.038f, 0), new Vector3(0.062f, 0.022f, 0.05f), s.Palette.Glass, hasTop: false);
        CityHouses.Lid(s, new Vector3(-0.008f, 0.057f, 0), 0.064f, 0.052f, paint);
    }

    /// <summary>It heads towards +x.</summary>
    public static void Tractor(Sculptor s)
    {
        s.Rod(new Vector3(-0.03f, 0.04f, -0.045f), new Vector3(-0.03f, 0.04f, 0.045f), 0.04f, 6, Tyre, Tyre);
        s.Block(new Vector3(0.05f, 0, 0), new Vector3(0.04f, 0.04f, 0.075f), Tyre);
        s.Block(new Vector3(0.02f, 0.035f, 0), new Vector3(0.12f, 0.042f, 0.05f), s.Palette.Roof);
        s.Block(new Vector3(-0.02f, 0.075f, 0), new Vector3(0.05f, 0.045f, 0.05f), s.Palette.Glass, hasTop: false);
        CityHouses.Lid(s, new Vector3(-0.02f, 0.117f, 0), 0.064f, 0.062f, Color.White);
    }

    public static void Passerby(Sculptor s)
    {
        Color shirt = CityHouses.PlasterOf(s);
        s.Turned(4, [new(0, 0.014f, s.Palette.Glass), new(0.04f, 0.022f, shirt), new(0.075f, 0.014f, shirt)]);
        s.Turned(4, [new(0.072f, 0.01f, Skin), new(0.09f, 0.019f, Skin), new(0.11f, 0, s.Palette.Trunk)]);
    }

    /// <summary>A checked blanket with a basket.</summary>
    public static void Picnic(Sculptor s)
    {
        Color check = CityHouses.PlasterOf(s);
        for (int i = 0; i < 9; i++)
            CityHouses.Lid(s, new Vector3((i % 3 - 1) * 0.045f, 0.006f, (i / 3 - 1) * 0.045f), 0.045f, 0.045f, i % 2 == 0 ? check : Color.White);
        s.Block(new Vector3(0.03f, 0, 0.03f), new Vector3(0.04f, 0.035f, 0.028f), s.Palette.Wood);
    }
}
