using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Areas;

/// <summary>Connected triangles of one cover.</summary>
public sealed class AreaData(CoverTypes coverType)
{
    public AreaData(CoverTypes coverType, HashSet<TriTile> triTiles)
        : this(coverType) => TriTiles.UnionWith(triTiles);

    public CoverTypes CoverType { get; } = coverType;
    public HashSet<TriTile> TriTiles { get; } = [];
    public int Size => TriTiles.Count;

    /// <summary>The tiles that its triangles belong to.</summary>
    public int HexCount => SectorsOfTiles.Count;

    /// <summary>No tile can make it grow: all that borders on it is taken.</summary>
    public bool IsClosed => OpenSides == 0;

    /// <summary>The sectors that it takes of each of its tiles, one bit each.</summary>
    internal Dictionary<HexCoord, byte> SectorsOfTiles { get; } = [];

    /// <summary>How many of its triangles face a place without a tile.</summary>
    internal int OpenSides { get; set; }

    /// <summary>Its key in the board's table; 0 before it has one.</summary>
    internal int Id { get; set; }

    /// <summary>Its size when the board last published it.</summary>
    internal int ToldSize { get; set; }

    /// <summary>How many of its triangles belong to production tiles.</summary>
    internal int ProductionSize { get; set; }

    internal void AddSector(HexCoord hex, int sector) => SectorsOfTiles[hex] = (byte)(SectorsOfTiles.GetValueOrDefault(hex) | 1 << sector);

    internal void RemoveSector(HexCoord hex, int sector)
    {
        if ((SectorsOfTiles[hex] &= (byte)~(1 << sector)) == 0)
            SectorsOfTiles.Remove(hex);
    }
}
