/*
 * Pairs a board position with an Amount, for saving as JSON.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Flow.Save;

/// <summary>A point of interest that pays tiles.</summary>
public sealed class TilePoiData : PoiData
{
    /// <summary>
    /// Json.NET creates the object through this constructor, then fills in Amount.
    /// </summary>
    public TilePoiData() => PoiType = PoiTypes.Tile;

    public TilePoiData(HexCoord gridPos, int amount)
        : base(gridPos, PoiTypes.Tile) => Amount = amount;

    [JsonProperty]
    public int Amount { get; private set; }
}
