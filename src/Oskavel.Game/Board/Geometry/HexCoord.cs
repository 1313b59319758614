using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// A cell of the board in axial coordinates. Side i of a hex faces direction i; directions count anticlockwise from east,
/// 60 degrees apart. Every index of a direction, corner or turn is taken modulo 6, a negative one too.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly partial record struct HexCoord([property: JsonProperty] int Q, [property: JsonProperty] int R)
{
    private static readonly HexCoord[] Directions = [new(1, 0), new(0, 1), new(-1, 1), new(-1, 0), new(0, -1), new(1, -1)];

    public static HexCoord Zero => default;

    /// <summary>The third cube coordinate.</summary>
    public int Z => -Q - R;

    /// <summary>The column when rows are shifted by half a hex in turn.</summary>
    public int O => Q + (R >> 1);

    public static HexCoord operator +(HexCoord a, HexCoord b) => new(a.Q + b.Q, a.R + b.R);
    public static HexCoord operator -(HexCoord a, HexCoord b) => new(a.Q - b.Q, a.R - b.R);

    public bool Equals(HexCoord other) => Q == other.Q && R == other.R;
    public override int GetHashCode() => (R << 16) | (Q & 0xFFFF);
    public override string ToString() => $"({Q},{R})";

    public static HexCoord NeighborVector(int direction) => Directions[MathExt.NormalizeCycledIndex(direction, 6)];

    /// <summary>The six directions, beginning with any of them.</summary>
    public static InlineArray6<HexCoord> NeighborVectors(int first = 0) => Zero.Neighbors(first);

    public HexCoord Neighbor(int direction) => this + NeighborVector(direction);

    /// <summary>The six neighbours, beginning in any direction.</summary>
    public InlineArray6<HexCoord> Neighbors(int first = 0)
    {
        InlineArray6<HexCoord> neighbors = default;
        for (int i = 0; i < 6; i++)
            neighbors[i] = Neighbor(first + i);
        return neighbors;
    }

    public static int OppositeNeighborIndex(int direction) => MathExt.NormalizeCycledIndex(direction + 3, 6);

    public static bool AreNeighbors(HexCoord a, HexCoord b) => Distance(a, b) == 1;

    /// <summary>The number of steps from the origin.</summary>
    public int AxialLength() => Math.Max(Math.Max(Math.Max(Q, -Q), Math.Max(R, -R)), Math.Max(Z, -Z));

    public static int Distance(HexCoord a, HexCoord b) => (a - b).AxialLength();

    /// <summary>The hexes at exactly a distance, from the south-west corner on, anticlockwise.</summary>
    public static List<HexCoord> SingleRing(HexCoord center, int radius)
    {
        var ring = new List<HexCoord>(Math.Max(0, 6 * radius));
        AddRing(ring, center, radius);
        return ring;
    }

    /// <summary>The hexes around a centre up to a distance, ring by ring, without the centre.</summary>
    public static List<HexCoord> AreaRing(HexCoord center, int radius)
    {
        var area = new List<HexCoord>(Math.Max(0, 3 * radius * (radius + 1)));
        for (int distance = 1; distance <= radius; distance++)
            AddRing(area, center, distance);
        return area;
    }

    private static void AddRing(List<HexCoord> hexes, HexCoord center, int radius)
    {
        HexCoord hex = center + new HexCoord(0, -radius);
        for (int direction = 0; direction < 6; direction++)
        {
            for (int step = 0; step < radius; step++)
            {
                hexes.Add(hex);
                hex = hex.Neighbor(direction);
            }
        }
    }

    /// <summary>Turned about the origin by steps of 60 degrees, anticlockwise.</summary>
    public HexCoord SextantRotation(int sextants) => MathExt.NormalizeCycledIndex(sextants, 6) switch
    {
        1 => new HexCoord(-R, Q + R),
        2 => new HexCoord(-Q - R, Q),
        3 => new HexCoord(-Q, -R),
        4 => new HexCoord(R, -Q - R),
        5 => new HexCoord(Q + R, -Q),
        _ => this,
    };
}
