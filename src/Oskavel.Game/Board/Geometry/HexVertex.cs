using System.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

public enum HexVertexDirections : byte
{
    N = 0,
    S = 1,
}

/// <summary>A corner of the hex grid under its one name: it is the top or the bottom of exactly one hex.</summary>
public readonly record struct HexVertex(int Q, int R, HexVertexDirections D)
{
    public static HexVertex operator +(HexVertex vertex, HexCoord offset) =>
        new(vertex.Q + offset.Q, vertex.R + offset.R, vertex.D);

    public override string ToString() => $"<{Q},{R},{D}>";

    public Vector2 Position() => new HexCoord(Q, R).Corner(D == HexVertexDirections.N ? 1 : 4);

    /// <summary>One of the three borders that meet here; the index counts modulo 3.</summary>
    public HexBorder GetProtrude(int index) => (D, MathExt.NormalizeCycledIndex(index, 3)) switch
    {
        (HexVertexDirections.N, 0) => new HexBorder(Q, R, HexBorderDirections.NE),
        (HexVertexDirections.N, 1) => new HexBorder(Q, R + 1, HexBorderDirections.W),
        (HexVertexDirections.N, _) => new HexBorder(Q, R, HexBorderDirections.NW),
        (_, 0) => new HexBorder(Q + 1, R - 1, HexBorderDirections.NW),
        (_, 1) => new HexBorder(Q, R - 1, HexBorderDirections.NE),
        _ => new HexBorder(Q + 1, R - 1, HexBorderDirections.W),
    };
}
