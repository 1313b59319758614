using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>How likely it is that this many points of interest come together.</summary>
public sealed class PoiWeightedSizeItem : IWeighedIntElement
{
    public int Size { get; set; } = 1;
    public int Weight { get; set; } = 1;

    public int GetWeight() => Weight;
}
