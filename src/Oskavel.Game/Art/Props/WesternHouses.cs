/*
 * Adds a cabin, a saloon and a water tower to a Sculptor, the two houses with their fronts towards
 * negative z. Walls are blocks, while posts and legs come from Trees.Pole. The measures are fixed
 * numbers that depend on each other, so whoever moves a wall must also move its door, porch or
 * chimney.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Houses of boards.</summary>
internal static class WesternHouses
{
    public static void Cabin(Sculptor s)
    {
        Color wall = s.Vary(s.Palette.Wall, 0.1f), roof = s.Vary(Houses.RoofOf(s), 0.07f);
        var size = new Vector3(0.23f, 0.1f, 0.17f);
        s.Block(Vector3.Zero, size, wall, hasTop: false);
        Houses.Gable(s, Vector3.Zero, size, 0.075f, wall, roof);
        // The wall's front lies at -0.085, half the depth, so the door stands 0.002 before it and
        // the two do not share a plane.
        Door(s, 0, -0.087f);
        s.Block(new Vector3(-0.07f, 0.12f, 0.04f), new Vector3(0.03f, 0.09f, 0.03f), s.Palette.Rock);
        if (s.Random.Unit() < 0.25f)
            s.Smoke(new Vector3(-0.07f, 0.21f, 0.04f));
    }

    /// <summary>A high false front, a flat roof behind it, and a porch before it.</summary>
    public static void Saloon(Sculptor s)
    {
        Color wall = s.Vary(s.Palette.Wall, 0.1f), front = s.Vary(Houses.RoofOf(s), 0.06f);
        var size = new Vector3(0.25f, 0.15f, 0.22f);
        s.Block(new Vector3(0, 0, 0.03f), size, wall);
        s.Block(new Vector3(0, size.Y, 0.03f), new Vector3(0.27f, 0.012f, 0.24f), s.Vary(s.Palette.Street, 0.05f));
        s.Block(new Vector3(0, 0, -0.085f), new Vector3(0.28f, 0.22f, 0.02f), front);
        s.Block(new Vector3(0, 0.22f, -0.085f), new Vector3(0.16f, 0.035f, 0.02f), front);
        Door(s, 0, -0.097f);
        s.Face(s.Palette.Roof, new Vector3(-0.14f, 0.105f, -0.17f), new Vector3(-0.14f, 0.13f, -0.095f), new Vector3(0.14f, 0.13f, -0.095f), new Vector3(0.14f, 0.105f, -0.17f));
        // At z = -0.16 the sloping porch roof is about 0.108 high, so posts of 0.107 end just
        // below it.
        for (int side = -1; side <= 1; side += 2)
            Trees.Pole(s, new Vector3(0.125f * side, 0, -0.16f), new Vector3(0.125f * side, 0.107f, -0.16f), 0.01f, 0.01f, s.Palette.Wood);
    }

    public static void WaterTower(Sculptor s)
    {
        Color wood = s.Vary(s.Palette.Wood);
        for (int i = 0; i < 4; i++)
        {
            // Goes through the four corners: i from 0 to 3 gives (-1, -1), (-1, 1), (1, -1) and
            // (1, 1).
            float x = i < 2 ? -1 : 1, z = i % 2 == 0 ? -1 : 1;
            Trees.Pole(s, new Vector3(x * 0.075f, 0, z * 0.075f), new Vector3(x * 0.05f, 0.22f, z * 0.05f), 0.012f, 0.01f, s.Palette.Trunk);
        }

        // The tank starts at 0.21, below the legs' ends at 0.22, so that they reach into it.
        s.Turned(8, [new(0.21f, 0.088f, Sculptor.Shade(wood, -0.15f)), new(0.34f, 0.088f, wood)]);
        s.Turned(8, [new(0.335f, 0.1f, s.Palette.Roof), new(0.42f, 0, Sculptor.Shade(s.Palette.Roof, 0.15f))]);
    }

    private static void Door(Sculptor s, float x, float z) => s.Face(
        s.Palette.Wood, new Vector3(x - 0.022f, 0, z), new Vector3(x - 0.022f, 0.07f, z), new Vector3(x + 0.022f, 0.07f, z), new Vector3(x + 0.022f, 0, z));
}
