using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>The fixed points of interest of a new board at one progress.</summary>
public sealed class PoiPredefinedConfigItem
{
    public int Progress { get; set; }
    public List<PoiItem> PoiItems { get; set; } = [];

    public sealed record PoiItem(Vec2Int GridPos);
}
