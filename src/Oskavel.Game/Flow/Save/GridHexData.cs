using Newtonsoft.Json;
using Oskavel.Game.Board.Geometry;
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

    /// <summary>The discriminator that selects the record's type when it is read.</summary>
    [JsonProperty("Type", Order = -2, NullValueHandling = NullValueHandling.Ignore)]
    protected virtual GridHexTypes? Kind => null;
}
