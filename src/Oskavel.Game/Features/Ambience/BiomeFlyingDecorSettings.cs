/*
 * Ties a biome to the configs of what flies there, as read from JSON. Only the marked properties
 * are serialized, and without SpawnSettings the list stays empty.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Features.Ambience;

/// <summary>What flies in one biome.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BiomeFlyingDecorSettings
{
    [JsonProperty("Biome")]
    public BiomeTypes BiomeType { get; init; }

    [JsonProperty]
    public IReadOnlyList<FlyingDecorConfig> SpawnSettings { get; init; } = [];
}
