using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Regions;

/// <summary>How the regions of a board are saved.</summary>
public sealed class RegionsData
{
    public Vec2Int StartPos { get; set; }
    public List<RegionData?>? Regions { get; set; }
}
