using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>The covers that levels of one type have in a biome, in turn.</summary>
public sealed class BiomeLevelConfigurations
{
    [JsonConverter(typeof(StringEnumConverter))]
    public LevelTypes LevelType { get; set; }

    public List<BiomeTypesWeights> Levels { get; set; } = [];

    public List<CoverTypeWeighted> GetCoverTypeWeighted(int index) =>
        Levels.Count == 0 ? [] : Levels[index % Levels.Count].TypesWeights;
}
