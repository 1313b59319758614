using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>The points of interest that come during play, on boards of some size.</summary>
public sealed class PoiEndlessConfigItem
{
    /// <summary>The least and the most tiles on the board.</summary>
    public Vec2Int BorderSize { get; set; }

    public List<PoiWeightedSizeItem> GroupSizes { get; set; } = [];
    public List<PoiTypeWeighted> TypeWeights { get; set; } = [];

    public PoiTypes GetPoiType() => TypeWeights.RandomElementByIntWeight()?.PoiType ?? PoiTypes.Cover;

    public int GetGroupSize() => GroupSizes.RandomElementByIntWeight()?.Size ?? 1;
}
