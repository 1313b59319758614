using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Houses with pitched roofs.</summary>
internal static class Houses
{
    public static void Cottage(Sculptor s)
    {
        Color wall = s.Vary(s.Palette.Wall, 0.03f), roof = s.Vary(RoofOf(s), 0.07f);
        var size = new Vector3(s.Random.Range(0.22f, 0.28f), s.Random.Range(0.09f, 0.11f), 0.17f);
        s.Block(Vector3.Zero, size, wall, hasTop: false);
        Gable(s, Vector3.Zero, size, 0.11f, wall, roof);
        Windows(s, size, 0.05f);
        Chimney(s, new Vector3(size.X * 0.28f, size.Y + 0.02f, 0.035f));
    }

    /// <summary>A storey higher, with a wing to the side.</summary>
    public static void TownHouse(Sculptor s)
    {
        Color wall = s.Vary(s.Palette.Wall, 0.04f), roof = s.Vary(RoofOf(s), 0.07f);
        var size = new Vector3(0.22f, s.Random.Range(0.17f, 0.23f), 0.17f);
        s.Block(Vector3.Zero, size, wall, hasTop: false);
        Gable(s, Vector3.Zero, size, 0.12f, wall, roof);
        Windows(s, size, 0.04f);
        Windows(s, size, 0.12f);
        Chimney(s, new Vector3(-0.06f, size.Y + 0.03f, 0.03f));
    }

    public static void Church(Sculptor s)
    {
        Color wall = Sculptor.Shade(s.Palette.Wall, 0.1f), roof = s.Palette.SecondRoof;
        var nave = new Vector3(0.34f, 0.15f, 0.19f);
        var tower = new Vector3(-0.2f, 0, 0);
        s.Block(Vector3.Zero, nave, wall, hasTop: false);
        Gable(s, Vector3.Zero, nave, 0.14f, wall, roof);
        Windows(s, nave, 0.05f);
        s.Block(tower, new Vector3(0.12f, 0.34f, 0.12f), wall);
        s.Turned(4, [new(0.33f, 0.1f, roof), new(0.56f, 0, Sculptor.Shade(roof, 0.15f))], tower, turn: 0.5f);
        s.Face(s.Palette.Glass, tower + new Vector3(-0.02f, 0.24f, -0.062f), tower + new Vector3(-0.02f, 0.3f, -0.062f),
            tower + new Vector3(0.02f, 0.3f, -0.062f), tower + new Vector3(0.02f, 0.24f, -0.062f));
    }

    /// <summary>Beds of vegetables.</summary>
    public static void Garden(Sculptor s)
    {
        const float X = 0.1f, Z = 0.08f, Height = 0.008f;
        s.Face(Sculptor.Shade(s.Palette.Soil, -0.15f), new(-X, Height, -Z), new(-X, Height, Z), new(X, Height, Z), new(X, Height, -Z));
        for (int i = 0; i < 3; i++)
        {
            Color bed = s.Vary(Color.Lerp(s.Palette.LightLeaf, s.Palette.Leaf, i * 0.3f), 0.1f);
            float z = (i - 1) * 0.05f;
            Vector3 left = new(-0.085f, 0.03f, z), right = new(0.085f, 0.03f, z), down = new(0, -0.024f, 0), aside = new(0, 0, 0.018f);
            s.Face(bed, left + down - aside, left, right, right + down - aside);
            s.Face(bed, right + down + aside, right, left, left + down + aside);
        }
    }

    public static Color RoofOf(Sculptor s) => s.Random.Unit() < 0.75f ? s.Palette.Roof : s.Palette.SecondRoof;

    /// <summary>A pitched roof over a block, with eaves.</summary>
    public static void Gable(Sculptor s, Vector3 foot, Vector3 size, float height, Color wall, Color roof)
    {
        const float Eaves = 0.022f;
        float x = size.X / 2, z = size.Z / 2;
        float drop = height * Eaves / z;
        Vector3 top = foot + new Vector3(0, size.Y, 0);
        Vector3 ridge = top + new Vector3(0, height, 0), beyond = new(x + Eaves, 0, 0);
        for (int side = -1; side <= 1; side += 2)
        {
            var eave = new Vector3(0, -drop, (z + Eaves) * side);
            Vector3 a = top + eave - beyond * side, b = top + eave + beyond * side;
            s.Face(Sculptor.Shade(roof, side * 0.03f), b, ridge + beyond * side, ridge - beyond * side, a);
            s.Face(wall, top + new Vector3(x * side, 0, z * side), top + new Vector3(x * side, 0, -z * side), ridge + new Vector3(x * side, -0.004f, 0));
            // The thickness of the roof, seen at its ends.
            Vector3 thick = new(0, -0.022f, 0), end = beyond * side;
            Color edge = Sculptor.Shade(roof, 0.22f);
            s.Face(edge, ridge + end, ridge + end + thick, top + eave + end + thick, top + eave + end);
            s.Face(edge, top + new Vector3(eave.X, eave.Y, -eave.Z) + end, top + new Vector3(eave.X, eave.Y, -eave.Z) + end + thick, ridge + end + thick, ridge + end);
        }
    }

    private static void Windows(Sculptor s, Vector3 size, float height)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = -1; i <= 1; i += 2)
            {
                float x = size.X * 0.25f * i, z = (size.Z / 2 + 0.002f) * side;
                var low = new Vector3(x - 0.018f * side, height, z);
                var high = new Vector3(x + 0.018f * side, height + 0.038f, z);
                s.Face(s.Palette.Glass, low, new Vector3(high.X, low.Y, z), high, new Vector3(low.X, high.Y, z));
            }
        }
    }

    private static void Chimney(Sculptor s, Vector3 foot)
    {
        s.Block(foot, new Vector3(0.032f, 0.1f, 0.032f), Sculptor.Shade(s.Palette.Wall, -0.25f));
        if (s.Random.Unit() < 0.25f)
            s.Smoke(foot + new Vector3(0, 0.1f, 0));
    }
}
