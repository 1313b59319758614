using Newtonsoft.Json;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Tiles that drop onto the empty board, in this order.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DecorationData
{
    [JsonProperty("GameCells")]
    public List<GameHexData> Hexes { get; private set; } = [];

    /// <summary>The name of the file that it comes from.</summary>
    public string Name { get; set; } = "";
}
