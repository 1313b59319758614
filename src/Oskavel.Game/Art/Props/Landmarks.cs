using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

internal static class Landmarks
{
    public static void Well(Sculptor s)
    {
        Color stone = Sculptor.Shade(s.Palette.Rock, 0.2f);
        s.Turned(8, [new(0, 0.07f, Sculptor.Shade(stone, -0.15f)), new(0.06f, 0.068f, stone), new(0.06f, 0.045f, stone), new(0.02f, 0, s.Palette.DeepWater)]);
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0.06f * side, 0, 0), new Vector3(0.012f, 0.14f, 0.012f), s.Palette.Wood);
        Houses.Gable(s, new Vector3(0, 0.13f, 0), new Vector3(0.13f, 0, 0.07f), 0.05f, s.Palette.Wood, Sculptor.Shade(s.Palette.Wood, 0.12f));
    }

    public static void Lighthouse(Sculptor s)
    {
        s.Hewn(7, [new(-0.06f, 0.13f, s.Palette.Rock), new(0.02f, 0.1f, Sculptor.Shade(s.Palette.Rock, 0.1f))], 0.2f);
        Color red = s.Palette.Roof, white = new(0.99f, 0.97f, 0.93f);
        s.Turned(8, [new(0.01f, 0.062f, white), new(0.13f, 0.056f, white)]);
        s.Turned(8, [new(0.13f, 0.056f, red), new(0.22f, 0.051f, red)]);
        s.Turned(8, [new(0.22f, 0.051f, white), new(0.32f, 0.045f, white)]);
        s.Turned(8, [new(0.32f, 0.062f, red), new(0.335f, 0.062f, red), new(0.336f, 0.036f, red)]);
        s.Turned(6, [new(0.335f, 0.034f, s.Palette.RipeCrop), new(0.385f, 0.034f, s.Palette.RipeCrop)]);
        s.Turned(8, [new(0.385f, 0.05f, red), new(0.44f, 0, red)]);
    }

    /// <summary>Four towers, a wall between them, and a keep.</summary>
    public static void Castle(Sculptor s)
    {
        const float Half = 0.17f;
        Color stone = Sculptor.Shade(s.Palette.Rock, 0.28f);
        s.Hewn(8, [new(-0.02f, 0.36f, s.Palette.ForestFloor), new(0.07f, 0.27f, Sculptor.Shade(s.Palette.Ground, 0.05f))], 0.08f);
        for (int i = 0; i < 4; i++)
        {
            float x = i < 2 ? -Half : Half, z = i % 2 == 0 ? -Half : Half;
            Tower(s, new Vector3(x, 0.05f, z), 0.048f, 0.2f, stone);
        }

        for (int side = -1; side <= 1; side += 2)
        {
            s.Block(new Vector3(0, 0.05f, Half * side), new Vector3(2 * Half, 0.11f, 0.03f), stone);
            s.Block(new Vector3(Half * side, 0.05f, 0), new Vector3(0.03f, 0.11f, 2 * Half), stone);
        }

        s.Block(new Vector3(0.02f, 0.05f, 0.02f), new Vector3(0.14f, 0.2f, 0.14f), Sculptor.Shade(stone, -0.06f));
        Tower(s, new Vector3(0.02f, 0.2f, 0.02f), 0.06f, 0.17f, stone);
    }

    /// <summary>Old stones that somebody has put up in a ring.</summary>
    public static void StoneCircle(Sculptor s)
    {
        const int Stones = 8;
        for (int i = 0; i < Stones; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Stones);
            var foot = new Vector3(cos * 0.22f, 0, sin * 0.22f);
            float tall = s.Random.Range(0.13f, 0.19f);
            s.Hewn(5, [new(-0.01f, 0.036f, s.Vary(s.Palette.Rock)), new(tall, 0.026f, Sculptor.Shade(s.Palette.Rock, 0.12f))], 0.2f, foot);
        }
    }

    public static void Pyramid(Sculptor s)
    {
        Color stone = s.Palette.Summit;
        s.Hewn(4, [new(-0.02f, 0.4f, Sculptor.Shade(stone, -0.08f)), new(0.14f, 0.255f, stone), new(0.34f, 0.06f, stone), new(0.4f, 0, Color.White)], 0);
    }

    /// <summary>A wooden tower over a well of oil.</summary>
    public static void Derrick(Sculptor s)
    {
        Vector3 top = new(0, 0.52f, 0);
        for (int i = 0; i < 4; i++)
        {
            Vector3 foot = new(i < 2 ? -0.12f : 0.12f, 0, i % 3 == 0 ? -0.12f : 0.12f);
            Vector3 next = new(i is 1 or 2 ? 0.12f : -0.12f, 0, i < 2 ? 0.12f : -0.12f);
            Trees.Pole(s, foot, top, 0.014f, 0.01f, s.Palette.Wood);
            for (float height = 0.25f; height < 0.8f; height += 0.25f)
                Trees.Pole(s, Vector3.Lerp(foot, top, height), Vector3.Lerp(next, top, height), 0.009f, 0.009f, s.Palette.Trunk);
        }

        s.Block(Vector3.Zero, new Vector3(0.09f, 0.06f, 0.09f), s.Palette.Wood);
        s.Block(new Vector3(0.2f, 0, 0.04f), new Vector3(0.15f, 0.08f, 0.11f), s.Palette.Wall, hasTop: false);
        Houses.Gable(s, new Vector3(0.2f, 0, 0.04f), new Vector3(0.15f, 0.08f, 0.11f), 0.05f, s.Palette.Wall, s.Palette.Roof);
    }

    private static void Tower(Sculptor s, Vector3 foot, float radius, float tall, Color stone)
    {
        s.Turned(6, [new(0, radius * 1.05f, Sculptor.Shade(stone, -0.1f)), new(tall, radius, stone)], foot);
        s.Turned(6, [new(tall - 0.005f, radius * 1.3f, s.Palette.Roof), new(tall + radius * 2, 0, Sculptor.Shade(s.Palette.Roof, 0.15f))], foot);
    }
}
