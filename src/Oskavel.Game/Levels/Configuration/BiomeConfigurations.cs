using Newtonsoft.Json;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>The covers of the levels that lie in a biome.</summary>
public sealed class BiomeConfigurations
{
    [JsonProperty("BiomeType")]
    public BiomeTypes Biome { get; set; }

    /// <summary>For the first level of the game.</summary>
    [JsonProperty("TutorialLevelConfiguration")]
    public BiomeTypesWeights TutorialLevelConfig { get; set; } = new();

    [JsonProperty("LevelConfigurations")]
    public List<BiomeLevelConfigurations> LevelConfigs { get; set; } = [];
}
