using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// A cell in cube coordinates, in which a turn only moves and flips numbers. One made from a <see cref="HexCoord"/> has the
/// sum 0; nothing here asks for that.
/// </summary>
public readonly record struct CubeCoord(int Q, int R, int S)
{
    /// <summary>The directions in the order of <see cref="HexCoord"/>.</summary>
    public static IReadOnlyList<CubeCoord> DirectionVectors { get; } =
        [new(1, 0, -1), new(0, 1, -1), new(-1, 1, 0), new(-1, 0, 1), new(0, -1, 1), new(1, -1, 0)];

    public static CubeCoord operator +(CubeCoord a, CubeCoord b) => new(a.Q + b.Q, a.R + b.R, a.S + b.S);
    public static CubeCoord operator -(CubeCoord a, CubeCoord b) => new(a.Q - b.Q, a.R - b.R, a.S - b.S);

    public override string ToString() => $"{Q},{R},{S}";

    public static CubeCoord Add(CubeCoord a, CubeCoord b) => a + b;

    public static CubeCoord Scale(CubeCoord coord, int factor) => new(coord.Q * factor, coord.R * factor, coord.S * factor);

    /// <param name="direction">From 0 to 5.</param>
    public static CubeCoord GetDirection(int direction) => DirectionVectors[direction];

    public static CubeCoord GetNeighbor(CubeCoord coord, int direction) => coord + GetDirection(direction);

    /// <inheritdoc cref="HexCoord.SingleRing"/>
    public static List<CubeCoord> CubeRing(CubeCoord center, int radius) =>
        [.. HexCoord.SingleRing(HexCoord.Zero, radius).Select(step => center + step.ToCubeCoord())];

    /// <summary>Turned about the origin by steps of 60 degrees, anticlockwise.</summary>
    public static CubeCoord Rotate(CubeCoord coord, int cycles)
    {
        int[] shifted = Shift([coord.Q, coord.R, coord.S], -cycles);
        return Scale(new CubeCoord(shifted[0], shifted[1], shifted[2]), int.IsEvenInteger(cycles) ? 1 : -1);
    }

    /// <summary>A copy in which each number has moved on by so many places, and from the end to the front.</summary>
    public static int[] Shift(int[] values, int cycles) => values.Rotate(MathExt.NormalizeCycledIndex(cycles, 6));
}
