using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>The ranges of levels of one type.</summary>
public sealed class LevelsConfigurationData
{
    [JsonConverter(typeof(StringEnumConverter))]
    public LevelTypes LevelType { get; set; }

    public List<LevelConfig> Config { get; set; } = [];
}
