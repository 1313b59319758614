using Newtonsoft.Json;

namespace Oskavel.Game.Board.Biomes;

/// <summary>The colours that a remote setting gives to one biome.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class EnvironmentColorsOverrideData(BiomeTypes biome, IReadOnlyList<EnvironmentColorData>? colors)
{
    [JsonProperty("Biome")]
    public BiomeTypes BiomeTypes { get; } = biome;

    [JsonProperty("Colors")]
    public IReadOnlyList<EnvironmentColorData> ColorDatas { get; } = colors ?? [];
}
