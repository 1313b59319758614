using System.Runtime.CompilerServices;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>The names that a hex shares with its neighbours for its sides and corners.</summary>
public readonly partial record struct HexCoord
{
    private static readonly HexBorder[] OriginBorders =
    [
        new(1, 0, HexBorderDirections.W), new(0, 0, HexBorderDirections.NE), new(0, 0, HexBorderDirections.NW),
        new(0, 0, HexBorderDirections.W), new(0, -1, HexBorderDirections.NE), new(1, -1, HexBorderDirections.NW),
    ];

    private static readonly HexVertex[] OriginVertexes =
    [
        new(1, -1, HexVertexDirections.N), new(0, 1, HexVertexDirections.S), new(0, 0, HexVertexDirections.N),
        new(-1, 1, HexVertexDirections.S), new(0, -1, HexVertexDirections.N), new(0, 0, HexVertexDirections.S),
    ];

    public HexBorder GetBorder(int side) => OriginBorders[MathExt.NormalizeCycledIndex(side, 6)] + this;

    public InlineArray6<HexBorder> GetBorders()
    {
        InlineArray6<HexBorder> borders = default;
        for (int i = 0; i < 6; i++)
            borders[i] = GetBorder(i);
        return borders;
    }

    /// <summary>The corner at which a side begins, going anticlockwise: side i runs from vertex i to vertex i + 1.</summary>
    public HexVertex GetVertex(int side) => OriginVertexes[MathExt.NormalizeCycledIndex(side, 6)] + this;

    public InlineArray6<HexVertex> GetVertexes()
    {
        InlineArray6<HexVertex> vertexes = default;
        for (int i = 0; i < 6; i++)
            vertexes[i] = GetVertex(i);
        return vertexes;
    }
}
