using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>A row of points of interest that leads away from the middle of a new board. Lengths are in world units.</summary>
public sealed class PoiConfigItem
{
    /// <summary>Both ends are included.</summary>
    public Vec2Int ProgressRange { get; set; }

    public int FirstOffset { get; set; } = 2;

    /// <summary>The upper end is not included.</summary>
    public Vec2Int StepRange { get; set; } = new(2, 4);

    public int PoiCount { get; set; } = 15;
}
