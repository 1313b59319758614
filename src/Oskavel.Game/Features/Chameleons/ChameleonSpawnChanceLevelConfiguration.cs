using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>How likely chameleons are in the levels of one type.</summary>
public sealed class ChameleonSpawnChanceLevelConfiguration
{
    [JsonConverter(typeof(StringEnumConverter))]
    public LevelTypes LevelType { get; set; }

    /// <summary>The last entry also holds for the levels that no range contains.</summary>
    public List<ChameleonSpawnChanceConfig> ChameleonSpawnChanceConfigs { get; set; } = [];
}
