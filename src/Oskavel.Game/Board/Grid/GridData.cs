using Newtonsoft.Json;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Board.Grid;

/// <summary>How a board is saved.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GridData
{
    /// <summary>The placed tiles.</summary>
    [JsonProperty]
    public List<GameHexData> Cells { get; set; } = [];
}
