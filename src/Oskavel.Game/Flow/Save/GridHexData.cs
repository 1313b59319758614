using Newtonsoft.Json;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Flow.Save;

/// <summary>Something that is saved for a cell of the board.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GridHexData
{
    [JsonProperty] private int GridPosX { get; set; }
    [JsonProperty] private int GridPosY { get; set; }

    public GridHexData()
    {
    }

    public GridHexData(HexCoord gridPos) => (GridPosX, GridPosY) = (gridPos.Q, gridPos.R);

    public HexCoord GridPos => new(GridPosX, GridPosY);
}
