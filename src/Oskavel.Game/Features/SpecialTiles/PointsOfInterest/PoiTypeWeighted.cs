using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>How likely a kind of point of interest is.</summary>
public sealed class PoiTypeWeighted : IWeighedIntElement
{
    public PoiTypes PoiType { get; set; }
    public int Weight { get; set; }

    public int GetWeight() => Weight;
}
