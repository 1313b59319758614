using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>White houses with flat roofs and domes.</summary>
internal static class DesertHouses
{
    public static void CubeHouse(Sculptor s)
    {
        Color wall = s.Vary(s.Palette.Wall, 0.05f);
        var size = new Vector3(s.Random.Range(0.19f, 0.25f), s.Random.Range(0.11f, 0.17f), 0.18f);
        Terrace(s, Vector3.Zero, size, wall);
        if (s.Random.Unit() < 0.6f)
            Terrace(s, new Vector3(0.04f, size.Y - 0.01f, 0.03f), new Vector3(0.11f, 0.085f, 0.1f), Sculptor.Shade(wall, 0.1f));
        Arch(s, new Vector3(-0.04f, 0, -0.0915f));
        Arch(s, new Vector3(0.05f, size.Y - 0.075f, -0.0915f), 0.6f);
    }

    public static void DomeHouse(Sculptor s)
    {
        Color wall = s.Vary(s.Palette.Wall, 0.04f);
        s.Block(Vector3.Zero, new Vector3(0.21f, 0.12f, 0.21f), wall);
        Dome(s, new Vector3(0, 0.12f, 0), 0.092f, Houses.RoofOf(s));
        Arch(s, new Vector3(0, 0, -0.1065f));
    }

    public static void Minaret(Sculptor s)
    {
        Color wall = Sculptor.Shade(s.Palette.Wall, 0.1f);
        s.Block(Vector3.Zero, new Vector3(0.3f, 0.15f, 0.26f), wall);
        Dome(s, new Vector3(0.03f, 0.15f, 0), 0.115f, s.Palette.Roof);
        Arch(s, new Vector3(0.03f, 0, -0.1315f), 1.4f);
        var tower = new Vector3(-0.18f, 0, -0.05f);
        s.Turned(6, [new(0, 0.046f, Sculptor.Shade(wall, -0.1f)), new(0.4f, 0.036f, wall)], tower);
        s.Turned(6, [new(0.4f, 0.055f, s.Palette.SecondRoof), new(0.425f, 0.055f, s.Palette.SecondRoof), new(0.426f, 0.03f, wall), new(0.48f, 0.03f, wall)], tower);
        Dome(s, tower + new Vector3(0, 0.475f, 0), 0.038f, s.Palette.Roof);
    }

    public static void Tent(Sculptor s)
    {
        Color cloth = s.Vary(s.Palette.SecondRoof, 0.08f);
        const float Half = 0.12f;
        Vector3 top = new(0, 0.17f, 0);
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(-MathF.Tau * (i + 0.5f) / 4);
            (float nextSin, float nextCos) = MathF.SinCos(-MathF.Tau * (i + 1.5f) / 4);
            Vector3 a = new Vector3(cos, 0, sin) * Half * 1.2f, b = new Vector3(nextCos, 0, nextSin) * Half * 1.2f;
            Vector3 middle = (a + b) / 2;
            s.Face(cloth, a, middle, top);
            s.Face(s.Palette.Wall, middle, b, top);
        }
    }

    private static void Terrace(Sculptor s, Vector3 foot, Vector3 size, Color wall)
    {
        const float Wall = 0.018f;
        s.Block(foot, size, wall);
        // The roof lies a little below the wall around it, which a darker colour suggests.
        Vector3 low = foot + new Vector3(-size.X / 2 + Wall, size.Y + 0.002f, -size.Z / 2 + Wall);
        Vector3 high = foot + new Vector3(size.X / 2 - Wall, size.Y + 0.002f, size.Z / 2 - Wall);
        s.Face(Sculptor.Shade(wall, -0.14f), low, low with { Z = high.Z }, high, high with { Z = low.Z });
    }

    private static void Dome(Sculptor s, Vector3 foot, float radius, Color color) => s.Turned(
        8,
        [
            new(-0.005f, radius, Sculptor.Shade(color, -0.12f)), new(radius * 0.6f, radius * 0.92f, color),
            new(radius * 1.05f, radius * 0.5f, Sculptor.Shade(color, 0.1f)), new(radius * 1.4f, 0, Sculptor.Shade(color, 0.25f)),
        ],
        foot);

    private static void Arch(Sculptor s, Vector3 foot, float scale = 1) => s.Face(
        s.Palette.Glass,
        foot + new Vector3(-0.02f, 0, 0) * scale, foot + new Vector3(-0.02f, 0.045f, 0) * scale, foot + new Vector3(0, 0.064f, 0) * scale,
        foot + new Vector3(0.02f, 0.045f, 0) * scale, foot + new Vector3(0.02f, 0, 0) * scale);
}
