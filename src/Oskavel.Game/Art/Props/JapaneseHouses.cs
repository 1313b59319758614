using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Houses of timber and paper under dark tiles, and what stands at a shrine.</summary>
internal static class JapaneseHouses
{
    public static readonly Color Vermilion = Color.Parse("E8482B");
    public static readonly Color Paper = Color.Parse("FFE9AE");

    public static void TiledHouse(Sculptor s)
    {
        Color tiles = s.Vary(s.Random.Unit() < 0.8f ? s.Palette.Roof : s.Palette.SecondRoof, 0.07f);
        var size = new Vector3(s.Random.Range(0.19f, 0.23f), 0.105f, 0.14f);
        Room(s, Vector3.Zero, size);
        Roof(s, new Vector3(0, size.Y - 0.012f, 0), size + new Vector3(0.075f, 0, 0.075f), tiles);
    }

    /// <summary>Two storeys, each with a roof of its own.</summary>
    public static void Inn(Sculptor s)
    {
        Color tiles = s.Vary(s.Palette.Roof, 0.07f);
        Room(s, Vector3.Zero, new Vector3(0.21f, 0.095f, 0.17f));
        new SweptRoof(new Vector3(0, 0.08f, 0), new Vector3(0.28f, 0.08f, 0.24f)).AddPlain(s, tiles);
        s.Block(new Vector3(0, 0.1f, 0), new Vector3(0.15f, 0.1f, 0.115f), s.Palette.Wall, hasTop: false);
        Roof(s, new Vector3(0, 0.185f, 0), new Vector3(0.225f, 0.085f, 0.18f), tiles);
    }

    public static void Pagoda(Sculptor s)
    {
        const int Storeys = 3;
        const float Tall = 0.135f;
        for (int i = 0; i < Storeys; i++)
        {
            float wide = 0.15f - i * 0.022f;
            s.Block(new Vector3(0, i * Tall, 0), new Vector3(wide, Tall, wide), Vermilion, hasTop: false);
            new SweptRoof(new Vector3(0, (i + 0.85f) * Tall, 0), new Vector3(wide + 0.12f, 0.075f, wide + 0.12f)).AddPlain(s, s.Palette.Roof);
        }

        s.Turned(4, [new(Storeys * Tall + 0.03f, 0.018f, Paper), new(Storeys * Tall + 0.19f, 0, Paper)]);
    }

    /// <summary>A red gate, 0.26 wide and 0.24 tall, through which the way leads along z.</summary>
    public static void Torii(Sculptor s)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            Trees.Pole(s, new Vector3(side * 0.082f, -0.02f, 0), new Vector3(side * 0.07f, 0.21f, 0), 0.019f, 0.016f, Vermilion);
            s.Rod(new Vector3(0, 0.222f, 0), new Vector3(side * 0.135f, 0.24f, 0), 0.016f, 4, s.Palette.Roof, Vermilion);
        }

        s.Block(new Vector3(0, 0.195f, 0), new Vector3(0.23f, 0.022f, 0.034f), Vermilion);
        s.Block(new Vector3(0, 0.15f, 0), new Vector3(0.21f, 0.018f, 0.016f), Vermilion);
    }

    public static void StoneLantern(Sculptor s)
    {
        Color stone = s.Vary(Color.Lerp(s.Palette.Rock, s.Palette.Street, 0.55f));
        s.Hewn(4, [new(-0.01f, 0.036f, stone), new(0.03f, 0.016f, stone), new(0.07f, 0.036f, stone)], 0);
        s.Hewn(4, [new(0.07f, 0.026f, Paper), new(0.105f, 0.026f, Paper)], 0);
        s.Hewn(4, [new(0.1f, 0.056f, stone), new(0.145f, 0, Sculptor.Shade(stone, -0.12f))], 0);
    }

    /// <summary>Walls of plaster above dark boards, with a paper screen in the front and the back.</summary>
    private static void Room(Sculptor s, Vector3 foot, Vector3 size)
    {
        s.Block(foot, size, s.Vary(s.Palette.Wall, 0.04f), hasTop: false);
        foreach (Facade facade in Facade.Around(s, foot, size))
        {
            facade.Panel(s.Palette.Wood, 0, 0, facade.Width, 0.035f);
            if (facade.Outwards.Z != 0)
                facade.Panel(s.Random.Unit() < 0.5f ? Vermilion : s.Palette.Glass, 0.02f, 0.012f, 0.06f, 0.06f, layer: 2);
        }
    }

    private static void Roof(Sculptor s, Vector3 foot, Vector3 size, Color tiles)
    {
        var roof = new SweptRoof(foot, size);
        roof.AddPlain(s, tiles);
        Vector3 top = foot + new Vector3(0, size.Y, 0), end = new(roof.HalfRidge + 0.012f, 0, 0);
        Trees.Pole(s, top - end, top + end, 0.012f, 0.012f, Sculptor.Shade(tiles, 0.55f));
    }
}
