using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Regions;

/// <summary>How the regions of a board are saved.</summary>
public sealed class RegionsData
{
    public Vec2Int StartPos { get; set; }
    public List<RegionData?>? Regions { get; set; }
}
