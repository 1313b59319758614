using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>When chameleon tiles come. Remote settings win over the authored values; the two lists are read once for the whole run.</summary>
public sealed class ChameleonManagerConfig : ToggleManagerConfigBase
{
    private List<ChameleonSpawnChanceLevelConfiguration>? _cachedSpawnChances;
    private List<LimitsSettings>? _cachedLimits;

    /// <summary>The id of the main level that hands out the first chameleon. The generator makes no chameleon before.</summary>
    public int ProgressToSpawnFirstChameleon { get => Remote?.game_feature_chameleon_progress_to_spawn_first ?? field; set; } = 3;

    /// <summary>The turn of that level in which it joins the end of the hand.</summary>
    public int TurnToSpawnFirst { get => Remote?.game_feature_chameleon_turn_to_spawn_first ?? field; set; } = 3;

    /// <summary>With false, chameleons come only when another feature asks for one.</summary>
    public bool SpawnFromGenerator { get => Remote?.game_feature_chameleon_spawn_from_generator.IsOn() ?? field; set; } = true;

    /// <summary>Charges that always count towards the chance.</summary>
    public int GenBaseCharge { get => Remote?.game_feature_chameleon_base_spawn_charge ?? field; set; }

    /// <summary>The first turn of a level in which the generator may make one.</summary>
    public int MinTurnForSpawn { get => Remote?.game_feature_chameleon_tile_spawn_min_turn ?? field; set; } = 10;

    /// <summary>The charge that a new level begins with.</summary>
    public int GenBaseStartSpawnCharge { get => Remote?.game_feature_chameleon_base_start_spawn_charge ?? field; set; }

    /// <summary>The charge from which one may come, and the charge at which one must.</summary>
    public Vec2Int SpawnRange
    {
        get => Remote is { } remote
            ? new Vec2Int(remote.game_feature_chameleon_min_spawn_range, remote.game_feature_chameleon_max_spawn_range)
            : field;
        set;
    } = new(10, 20);

    public bool IsSpawnLimitConditionsEnabled { get => Remote?.game_feature_chameleon_spawn_limits_enable.IsOn() ?? field; set; }

    public List<ChameleonSpawnChanceLevelConfiguration> SpawnChanceConfiguration { get; set; } = [];

    /// <summary>How many the generator makes in one level. Here a limit of 0 means that it makes no chameleon.</summary>
    public List<LimitsSettings> LevelsSpawnLimitsSettings { get; set; } = [];

    /// <summary>The limit for a level type that has no entry.</summary>
    public int DefaultMinSpawnCount { get; set; } = 3;

    /// <summary>Of the covers that a chameleon has taken, the one listed first gets its middle, which joins its sides.</summary>
    public List<CoverTypes> CenterCoverPriorities { get; set; } = [];

    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; } = [StepTemplate.Of<ChameleonFirstTutorialStep>()];

    public IReadOnlyList<ChameleonSpawnChanceLevelConfiguration> GetSpawnChanceConfigurations() => _cachedSpawnChances ??=
        RemoteRecords.Read<List<ChameleonSpawnChanceLevelConfiguration>>(Remote?.game_feature_chameleon_spawn_chance_settings)
        ?? SpawnChanceConfiguration;

    public IReadOnlyList<LimitsSettings> GetLimitsSettings() => _cachedLimits ??=
        RemoteRecords.Read<List<LimitsSettings>>(Remote?.game_feature_chameleon_spawn_limit_settings)
        ?? LevelsSpawnLimitsSettings;

    /// <summary>0 for a level type without an entry.</summary>
    public float GetBaseSpawnChance(LevelTypes levelType, int levelId) =>
        GetSpawnChanceConfigurations()
            .Where(levels => levels.LevelType == levelType && levels.ChameleonSpawnChanceConfigs.Count > 0)
            .Select(levels => EntryFor(levelId, levels.ChameleonSpawnChanceConfigs, static entry => entry.Range).BaseSpawnChance)
            .FirstOrDefault();

    public int GetSpawnLimitCount(LevelTypes levelType, int levelId, int turn = 0) =>
        GetLimitsSettings()
            .Where(levels => levels.LevelType == levelType && levels.Settings is { Count: > 0 })
            .Select(levels => EntryFor(levelId, levels.Settings!, static entry => entry.LevelsRange).GetLimit(turn))
            .FirstOrDefault(DefaultMinSpawnCount);

    public bool IsSpawnsLimitConditionsSatisfied(int spawnedCount, LevelTypes levelType, int levelId, int turn = 0) =>
        !IsSpawnLimitConditionsEnabled || spawnedCount < GetSpawnLimitCount(levelType, levelId, turn);

    /// <summary>Lower wins; int.MaxValue for a cover that is not listed.</summary>
    public int GetCenterCoverPriority(CoverTypes coverType) => CenterCoverPriorities.IndexOf(coverType) is >= 0 and int index ? index : int.MaxValue;

    private static T EntryFor<T>(int levelId, List<T> entries, Func<T, Vec2Int> rangeOf) =>
        entries.FirstOrDefault(entry => rangeOf(entry).IsInRange(levelId), entries[^1]);
}
