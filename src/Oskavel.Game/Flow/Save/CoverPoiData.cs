using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Flow.Save;

/// <summary>A point of interest that pays for the sides of one cover.</summary>
public sealed class CoverPoiData : PoiData
{
    public CoverPoiData() => PoiType = PoiTypes.Cover;

    public CoverPoiData(HexCoord gridPos, CoverTypes coverType)
        : base(gridPos, PoiTypes.Cover) => CoverType = coverType;

    [JsonProperty]
    public CoverTypes CoverType { get; private set; }
}
