using Newtonsoft.Json;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>A set of tiles in a compact form, for tools to exchange.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PredefinedSchemeData(IEnumerable<int> coverTypes, IEnumerable<PredefinedHexTileData> hexes)
{
    [JsonProperty("H")]
    private readonly List<PredefinedHexTileData> _hexes = [.. hexes];

    [JsonProperty("T")]
    private readonly List<int> _coverTypes = [.. coverTypes];

    [JsonConstructor]
    private PredefinedSchemeData()
        : this([], [])
    {
    }

    public IReadOnlyList<PredefinedHexTileData> Hexes => _hexes;
}
