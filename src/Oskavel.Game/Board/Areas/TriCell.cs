using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Areas;

/// <summary>One of the six triangles of a tile on the board. Where there is no tile, all of it is zero.</summary>
public readonly record struct TriCell
{
    public TriTile TriGridPos { get; init; }
    public HexCoord HexGridPos { get; init; }

    /// <summary>The side of the tile, before it was turned, whose content the triangle shows.</summary>
    public int HexSectorIndex { get; init; }

    public CoverTypes CoverType { get; init; }
    public CoverShapeTypes ShapeType { get; init; }

    /// <summary>The area of like covers that it belongs to; 0 for no area.</summary>
    public int AreaId => Area?.Id ?? 0;

    /// <summary>The triangles of that area.</summary>
    public int AreaSize => Area?.Size ?? 0;

    /// <summary>The other triangles of the same piece of the tile.</summary>
    public IReadOnlyList<TriTile> Connections { get; init; }

    public CoverRarityTypes CoverRarityType { get; init; }

    internal AreaData? Area { get; init; }

    /// <summary>The triangle beyond the edge of the tile.</summary>
    internal TriTile Facing => HexGridPos.GetOuterNeighborTriGridPos(TriGridPos.GetTriIndexInHex());

    /// <summary>What a tile shows at one of its sides, as far as it is turned now.</summary>
    internal static TriCell Of(HexCoord hex, HexCoverData tile, int side)
    {
        CoverElement? piece = tile.GetElement(side);
        List<TriTile> connections = [];
        for (int other = 0; piece != null && other < 6; other++)
        {
            if (other != side && tile.GetElement(other) == piece)
                connections.Add(hex.GetTriGridPos(other + tile.SextantRotation));
        }

        return new TriCell
        {
            TriGridPos = hex.GetTriGridPos(side + tile.SextantRotation),
            HexGridPos = hex,
            HexSectorIndex = side,
            CoverType = piece?.CoverType ?? CoverTypes.None,
            ShapeType = piece?.ShapeType ?? CoverShapeTypes.Solid,
            Connections = connections,
            CoverRarityType = tile.TileType,
        };
    }
}
