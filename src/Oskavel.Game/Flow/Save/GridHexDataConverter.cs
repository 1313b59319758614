/*
 * Picks the class that a saved cell is read into from the kind number in its JSON and, for points
 * of interest, from PoiType as well.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Flow.Save;

/// <summary>Reads what is saved for a cell as the kind that it names. Older records name it in "GridHexType".</summary>
public sealed class GridHexDataConverter : KindConverter<GridHexData>
{
    protected override GridHexData Create(JObject members)
    {
        // "GridHexType" is looked up only when "Type" is absent.
        JToken? kind = members["Type"] ?? members["GridHexType"];
        // A missing kind is only logged; it then counts as 0 below.
        if (kind == null)
            GameDebug.LogError("Error parsing grid pos");

        // Unlisted numbers don't fail: an unknown kind gives a plain GridHexData, an unknown
        // PoiType a plain PoiData.
        return (GridHexTypes)((int?)kind ?? 0) switch
        {
            GridHexTypes.Game => new GameHexData(),
            GridHexTypes.Bound => new BoundHexData(),
            GridHexTypes.Poi => (PoiTypes)((int?)members["PoiType"] ?? 0) switch
            {
                PoiTypes.Cover => new CoverPoiData(),
                PoiTypes.Tile => new TilePoiData(),
                PoiTypes.ScoreMult => new ScoreMultPoiData(),
                _ => new PoiData(),
            },
            _ => new GridHexData(),
        };
    }
}
