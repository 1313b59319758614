using System.Numerics;

namespace Oskavel.Game.Board.Geometry;

public enum HexBorderDirections : byte
{
    NE = 0,
    NW = 1,
    W = 2,
}

/// <summary>
/// An edge of the hex grid under its one name: every hex owns its north-eastern, north-western and western side, the
/// other three belong to neighbours.
/// </summary>
public readonly record struct HexBorder(int Q, int R, HexBorderDirections D)
{
    public static HexBorder operator +(HexBorder border, HexCoord offset) =>
        new(border.Q + offset.Q, border.R + offset.R, border.D);

    public override string ToString() => $"<{Q},{R},{D}>";

    /// <summary>One of its two ends; the index counts modulo 2.</summary>
    public HexVertex GetEndPoint(int index)
    {
        int end = index & 1;
        return new HexCoord(Q, R).GetVertex(D switch
        {
            HexBorderDirections.NE => 1 + end,
            HexBorderDirections.NW => 2 + end,
            _ => 4 - end,
        });
    }

    public (HexVertex First, HexVertex Second) GetEndpoints() => (GetEndPoint(0), GetEndPoint(1));

    /// <summary>The hexes on both sides of it, its owner first.</summary>
    public (HexCoord Owner, HexCoord Neighbor) GetJoins()
    {
        var owner = new HexCoord(Q, R);
        return (owner, owner.Neighbor((int)D + 1));
    }

    public Vector2 GetCenterPosition() => (GetEndPoint(0).Position() + GetEndPoint(1).Position()) * 0.5f;

    /// <summary>The other end; false when the vertex is no end of this border.</summary>
    public bool TryToGetOppositeEndPoint(HexVertex vertex, out HexVertex oppositeVertex)
    {
        (HexVertex first, HexVertex second) = GetEndpoints();
        oppositeVertex = vertex == first ? second : vertex == second ? first : default;
        return vertex == first || vertex == second;
    }
}
