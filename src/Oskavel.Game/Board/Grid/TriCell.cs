using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>One of the six triangles of a tile on the board. Where there is no tile, all of it is zero.</summary>
public readonly record struct TriCell
{
    public TriTile TriGridPos { get; init; }
    public HexCoord HexGridPos { get; init; }

    /// <summary>The side of the tile, before it was turned, whose content the triangle shows.</summary>
    public int HexSectorIndex { get; init; }

    public CoverTypes CoverType { get; init; }
    public CoverShapeTypes ShapeType { get; init; }

    /// <summary>The area of like covers that it belongs to; 0 for none.</summary>
    public int AreaId => Area?.Id ?? 0;

    /// <summary>The triangles of that area.</summary>
    public int AreaSize => Area?.Size ?? 0;

    /// <summary>The other triangles of the same piece of the tile.</summary>
    public IReadOnlyList<TriTile> Connections { get; init; }

    public CoverRarityTypes CoverRarityType { get; init; }

    internal AreaData? Area { get; init; }
}
