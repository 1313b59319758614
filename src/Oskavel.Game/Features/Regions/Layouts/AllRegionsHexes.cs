using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.Regions.Layouts;

/// <summary>How a board is divided. Places outside all regions are open.</summary>
public sealed class AllRegionsHexes
{
    /// <summary>Where the first tile goes. The region that holds it is open from the start.</summary>
    public HexCoord StartPosition { get; set; }

    public List<RegionInfo?> Regions { get; set; } = [];
}
