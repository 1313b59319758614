using Newtonsoft.Json;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>A set of tiles in a compact form, for tools to exchange.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PredefinedSchemeData(IEnumerable<int> coverTypes, IEnumerable<PredefinedHexTileData> hexes)
{
    [JsonProperty("H")]
    private readonly List<PredefinedHexTileData> _hexes = [.. hexes];

    [JsonConstructor]
    private PredefinedSchemeData()
        : this([], [])
    {
    }

    public IReadOnlyList<PredefinedHexTileData> Hexes => _hexes;

    [JsonProperty("T")]
    internal List<int> CoverTypes { get; } = [.. coverTypes];
}
