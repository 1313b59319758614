using Newtonsoft.Json;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Flow.Save;

/// <summary>Something that is saved for a cell of the board.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(GridHexDataConverter))]
public class GridHexData
{
    [JsonProperty] private int GridPosX { get; set; }
    [JsonProperty] private int GridPosY { get; set; }

    public GridHexData()
    {
    }

    public GridHexData(HexCoord gridPos) => (GridPosX, GridPosY) = (gridPos.Q, gridPos.R);

    public HexCoord GridPos => new(GridPosX, GridPosY);

    /// <summary>By this the record is read as what it is.</summary>
    [JsonProperty("Type", Order = -2, NullValueHandling = NullValueHandling.Ignore)]
    protected virtual GridHexTypes? Kind => null;
}
