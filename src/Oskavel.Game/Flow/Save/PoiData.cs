/*
 * Saves a point of interest as its cell position plus PoiType, the second number by which
 * GridHexDataConverter chooses between this class and its subclasses.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Flow.Save;

/// <summary>A point of interest.</summary>
public class PoiData : GridHexData
{
    public PoiData()
    {
    }

    public PoiData(HexCoord gridPos, PoiTypes poiType)
        : base(gridPos) => PoiType = poiType;

    protected override GridHexTypes? Kind => GridHexTypes.Poi;

    /// <summary>
    /// Subclasses can set it, as CoverPoiData does in its parameterless constructor.
    /// </summary>
    [JsonProperty]
    public PoiTypes PoiType { get; protected set; }
}
