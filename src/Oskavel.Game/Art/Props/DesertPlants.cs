using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

internal static class DesertPlants
{
    public static void Saguaro(Sculptor s)
    {
        Color green = s.Vary(s.Palette.Needle);
        float tall = s.Random.Range(0.24f, 0.36f);
        Arm(s, Vector3.Zero, tall, 0.034f, green);
        int arms = s.Random.Range(1, 3);
        for (int i = 0; i < arms; i++)
        {
            (float sin, float cos) = MathF.SinCos(s.Random.Unit() + i * MathF.PI);
            Vector3 bend = new(cos * 0.075f, tall * s.Random.Range(0.38f, 0.55f), sin * 0.075f);
            Trees.Pole(s, new Vector3(0, bend.Y - 0.015f, 0), bend, 0.022f, 0.022f, Sculptor.Shade(green, -0.1f));
            Arm(s, bend - new Vector3(0, 0.02f, 0), tall * 0.38f, 0.023f, green);
        }
    }

    public static void PricklyPear(Sculptor s)
    {
        Color green = s.Vary(s.Palette.Leaf);
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.9f + s.Random.Unit());
            var foot = new Vector3(cos * 0.035f * (i > 0 ? 1 : 0), i * 0.022f, sin * 0.035f);
            s.Turned(5, [new(0, 0.012f, Sculptor.Shade(green, -0.2f)), new(0.045f, 0.038f, green), new(0.08f, 0, Sculptor.Shade(green, 0.15f))], foot);
        }

        s.Turned(3, [new(0.125f, 0.014f, s.Palette.Flower), new(0.15f, 0, s.Palette.Flower)]);
    }

    public static void Agave(Sculptor s)
    {
        Color green = s.Vary(s.Palette.OrchardLeaf);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / 8);
            var outwards = new Vector3(cos, 0, sin);
            var aside = new Vector3(-sin, 0, cos) * 0.024f;
            Vector3 middle = outwards * 0.045f + new Vector3(0, 0.045f, 0);
            Vector3 tip = outwards * (i % 2 == 0 ? 0.125f : 0.075f) + new Vector3(0, i % 2 == 0 ? 0.085f : 0.13f, 0);
            s.Face(Sculptor.Shade(green, i % 2 * 0.12f), middle - aside, Vector3.Zero, middle + aside, tip);
            s.Face(Sculptor.Shade(green, -0.2f), tip, middle + aside, Vector3.Zero, middle - aside);
        }
    }

    public static void Tumbleweed(Sculptor s)
    {
        Color straw = s.Vary(s.Palette.Tuft);
        s.Turned(5, [new(0, 0.03f, Sculptor.Shade(straw, -0.25f)), new(0.04f, 0.055f, straw), new(0.085f, 0, Sculptor.Shade(straw, 0.15f))]);
    }

    private static void Arm(Sculptor s, Vector3 foot, float tall, float radius, Color green) => s.Turned(
        6,
        [
            new(0, radius * 0.9f, Sculptor.Shade(green, -0.25f)), new(tall - radius, radius, green),
            new(tall, 0, Sculptor.Shade(green, 0.2f)),
        ],
        foot);
}
