using Newtonsoft.Json;
using Oskavel.Engine.App;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>All levels: single ones that are set by hand, and ranges for the rest.</summary>
public sealed class LevelsConfiguration
{
    /// <summary>The tiles at the start of a level that does not set its own.</summary>
    public int DefaultBaseStartTilesCount { get; set; }

    /// <summary>Main levels. Null when the record that was read is no such configuration.</summary>
    public List<LevelConfiguration>? LevelsConfigurations { get; set; }

    public List<LevelConfiguration> ExtraConfigurations { get; set; } = [];

    [JsonProperty("BounsConfigurations")]
    public List<LevelConfiguration> BonusConfigurations { get; set; } = [];

    public List<LevelConfiguration> PredefinedLevelConfigurations { get; set; } = [];

    [JsonProperty("LevelsConfigurationDatas")]
    public List<LevelsConfigurationData> Ranges { get; set; } = [];

    /// <summary>
    /// A level that is set by hand, else one from the range that holds it. Beyond the last range its formula goes on, and so
    /// does that of the nearest range where there is a gap. Null for a type without any range.
    /// </summary>
    public LevelConfiguration? Find(LevelTypes type, int levelId)
    {
        List<LevelConfiguration>? single = type switch
        {
            LevelTypes.Main => LevelsConfigurations,
            LevelTypes.Extra => ExtraConfigurations,
            LevelTypes.Bonus => BonusConfigurations,
            LevelTypes.Predefined => PredefinedLevelConfigurations,
            _ => null,
        };
        if (single?.Find(level => level.LevelId == levelId) is { } found)
            return found;

        LevelConfig? nearest = null;
        foreach (LevelsConfigurationData ranges in Ranges.Where(ranges => ranges.LevelType == type && ranges.Config.Count > 0))
        {
            LevelConfig last = ranges.Config[^1];
            LevelConfig? range = ranges.Config.Find(range => range.DistanceTo(levelId) == 0)
                                 ?? (levelId > last.LevelsRange.Y ? last : null);
            if (range != null)
                return range.CreateLevel(levelId);
            nearest = ranges.Config.Append(nearest).MinBy(candidate => candidate?.DistanceTo(levelId));
        }

        if (nearest != null)
            Log.Error($"No range of levels holds {type} {levelId}: it is made like those of the nearest range.");
        return nearest?.CreateLevel(levelId);
    }
}
