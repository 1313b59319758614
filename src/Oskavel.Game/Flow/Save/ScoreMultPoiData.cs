/*
 * Keeps a board position and its Mult for the save, tagged ScoreMult by either constructor.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Flow.Save;

/// <summary>A point of interest that pays stars.</summary>
public sealed class ScoreMultPoiData : PoiData
{
    public ScoreMultPoiData() => PoiType = PoiTypes.ScoreMult;

    public ScoreMultPoiData(HexCoord gridPos, int mult)
        : base(gridPos, PoiTypes.ScoreMult) => Mult = mult;

    /// <summary>
    /// The attribute lets Json.NET write through the private setter on loading.
    /// </summary>
    [JsonProperty]
    public int Mult { get; private set; }
}
