using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.Regions.Layouts;

/// <summary>One region of a layout.</summary>
public sealed class RegionInfo
{
    /// <summary>The stars that the level must have reached.</summary>
    public int UnlockPrice { get; set; }

    /// <summary>Null or empty leaves the region out.</summary>
    public HashSet<HexCoord>? Hexes { get; set; }
}
