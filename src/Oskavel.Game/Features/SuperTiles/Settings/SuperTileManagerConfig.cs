using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Goal;
using Oskavel.Game.Features.SuperTiles.Lessons;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <summary>
/// When super tiles come and what they pay. Remote settings replace the authored values; each list is read once for the whole run.
/// </summary>
public sealed class SuperTileManagerConfig : ToggleManagerConfigBase
{
    private List<SuperTileRewardRates>? _rewardRates;
    private List<SuperTileCustomReward>? _customRewards;
    private List<SuperTileSchemeLimitSettings>? _spawnSettings;
    private List<LimitsSettings?>? _spawnLimits;
    private List<LimitsSettings?>? _inProgressLimits;
    private Dictionary<string, SuperTileUnlockConfig>? _unlockConfigs;

    public List<SuperTileRewardRates> RewardRates { get; set; } = [];
    public List<SuperTileCustomReward> CustomRewards { get; set; } = [];

    /// <summary>A level type without an entry never gets a super tile.</summary>
    public List<SuperTileSchemeLimitSettings> SpawnSettings { get; set; } = [];

    /// <summary>How many super tiles a level may have, finished or not.</summary>
    public List<LimitsSettings?> SpawnLimitsSettings { get; set; } = [];

    /// <summary>How many unfinished ones a level may have.</summary>
    public List<LimitsSettings?> SuperTilesInProgressLimitsSettings { get; set; } = [];

    /// <summary>For level types that <see cref="SpawnLimitsSettings"/> leaves out.</summary>
    public int DefaultMaxSuperTilesInSessionCount { get; set; } = 2;

    /// <summary>For level types that <see cref="SuperTilesInProgressLimitsSettings"/> leaves out.</summary>
    public int DefaultMaxSuperTilesInProgressCount { get; set; } = 2;

    public List<SuperTilesDifficultyConfig> DifficultyConfiguration { get; set; } = [];
    public string DifficultyLocalizationPrefix { get; set; } = "super_difficulty_";

    /// <summary>The seconds from the completion until the rewards are announced.</summary>
    public float RewardInterstDelay { get; set; } = 1;

    /// <summary>The seconds from the announcement until the rewards fly.</summary>
    public float RewardShowDuration { get; set; } = 1;

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } =
    [
        StepTemplate.Of<FinishSuperTilesGoalTutorialStep>(),
        StepTemplate.Of<DetectSuperTileSpawnTutorialStep>(),
        StepTemplate.Of<FocusOnHandSuperTileTutorialStep>(),
        StepTemplate.Of<SuperTileSelectionTutorialStep>(),
        StepTemplate.Of<RotateSuperTileSchemeTutorialStep>(),
        StepTemplate.Of<PlaceSuperTilePartInSchemeTutorialStep>(),
        StepTemplate.Of<SuperTileSchemeFillHandlerTutorialStep>(),
    ];

    public float GenBaseSpawnChance { get => Remote?.game_feature_supertiles_base_spawn_chance ?? field; set; } = 0.3f;
    public int GenBaseSpawnCharges { get => Remote?.game_feature_supertiles_base_spawn_charge ?? field; set; }
    public int GenBaseStartSpawnCharge { get => Remote?.game_feature_supertiles_base_start_spawn_charge ?? field; set; }

    /// <summary>The least and the greatest number of turns between two super-part tiles.</summary>
    public Vec2Int SpawnRange
    {
        get => Remote is { } remote ? new Vec2Int(remote.game_feature_supertiles_min_spawn_range, remote.game_feature_supertiles_max_spawn_range) : field;
        set;
    } = new(10, 20);

    /// <summary>The most blueprints that one tile offers.</summary>
    public int SelectionOptionsCount { get => Remote?.game_feature_supertiles_offer_count ?? field; set; } = 3;

    /// <summary>No super tile comes when no more than this many stars are missing to win.</summary>
    public int LevelProgressSpawnLimitation { get => Remote?.game_feature_supertiles_level_progress_limitation ?? field; set; } = 15;

    /// <summary>The id of the main level that gives the first super tile.</summary>
    public int ProgressToSpawnFirstSuperTile { get => Remote?.game_feature_supertiles_sessionId_to_spawn_first ?? field; set; } = 1;

    /// <summary>The stars at which that level gives it.</summary>
    public int ScoreToSpawn { get => Remote?.game_feature_supertiles_score_to_spawn_first ?? field; set; } = 7;

    public bool IsSuperTilesLimitFeatureEnable { get => Remote?.game_feature_supertiles_spawn_limit_feature_enable.IsOn() ?? field; set; } = true;

    public bool IsSuperTilesInProgressLimitFeatureEnable
    {
        get => Remote?.game_feature_supertiles_in_progress_limit_feature_enable.IsOn() ?? field;
        set;
    } = true;

    /// <summary>A blueprint that was used in the level may be offered again.</summary>
    public bool IsDuplicateEnable { get => Remote?.game_feature_supertiles_duplicate_enabled.IsOn() ?? field; set; } = true;

    /// <summary>Where all were used and duplicates are off, those marked as duplicatable may be offered again.</summary>
    public bool IsDuplicatableSuperTilesEnable { get => Remote?.game_feature_supertiles_duplicatable_enabled.IsOn() ?? field; set; } = true;

    /// <summary>A blueprint appears in the first rotation in which it covers no tile.</summary>
    public bool EnablePlacingAutoRotation { get => Remote?.game_feature_supertiles_autorotation_enabled.IsOn() ?? field; set; } = true;

    /// <summary>A blueprint may be laid over tiles that have the covers it requires.</summary>
    public bool EnablePlacingOnExisting { get => Remote?.game_feature_supertiles_placeonexisting_enabled.IsOn() ?? field; set; } = true;

    public static bool CanIgnoreAllSpawnConditions => Remote?.game_feature_supertiles_ignore_spawn_conditions > 0;

    public IReadOnlyList<SuperTileRewardRates> GetSuperTileRewardRates() =>
        _rewardRates ??= RemoteRecords.Read<List<SuperTileRewardRates>>(Remote?.game_feature_supertiles_reward_rates) ?? RewardRates;

    /// <summary>Returns null for a blueprint that pays by the rates.</summary>
    public List<SuperTileReward>? GetSuperTileCustomReward(string superTileId)
    {
        _customRewards ??= RemoteRecords.Read<List<SuperTileCustomReward>>(Remote?.game_feature_supertiles_custom_reward) ?? CustomRewards;
        int index = _customRewards.FindIndex(custom => custom.SuperTileId == superTileId);
        return index < 0 ? null : [.. _customRewards[index].Rewards ?? []];
    }

    /// <summary>The rules by blueprint id: the remote ones if there are any, else those of the biomes' tables.</summary>
    public IReadOnlyDictionary<string, SuperTileUnlockConfig> GetUnlockConfigs()
    {
        if (_unlockConfigs != null)
            return _unlockConfigs;

        IEnumerable<SuperTileUnlockConfig?> rules = RemoteRecords.Read<List<SuperTileUnlockConfig?>>(Remote?.super_tiles_unlocks) is { Count: > 0 } remote
            ? remote
            : ConfigAssets.Get<CoversConfig>().BiomeConfigs.SelectMany(biome => biome.SuperTilesConfig.SuperTileConfigs)
                .Select(config => config.Unlock is { } rule ? rule with { UnlockKey = config.UniqId } : null);
        _unlockConfigs = [];
        foreach (SuperTileUnlockConfig? rule in rules)
        {
            if (rule?.UnlockKey?.Trim() is { } key)
                _unlockConfigs[key] = rule with { UnlockKey = key };
        }

        return _unlockConfigs;
    }

    public int GetMaxSuperTilesInSessionCount(LevelTypes levelType, int levelId, int turn = 0)
    {
        _spawnLimits ??= RemoteRecords.Read<List<LimitsSettings?>>(Remote?.game_feature_supertiles_spawn_settings) ?? SpawnLimitsSettings;
        return LimitsSettings.FindLimit(_spawnLimits, levelType, levelId, turn) ?? DefaultMaxSuperTilesInSessionCount;
    }

    public int GetMaxSuperTilesInProgressCount(LevelTypes levelType, int levelId, int turn = 0)
    {
        _inProgressLimits ??= RemoteRecords.Read<List<LimitsSettings?>>(Remote?.game_feature_supertiles_in_progress_limit_settings)
            ?? SuperTilesInProgressLimitsSettings;
        return LimitsSettings.FindLimit(_inProgressLimits, levelType, levelId, turn) ?? DefaultMaxSuperTilesInProgressCount;
    }

    public bool IsSuperTilesSpawnLimitConditionsSatisfied(int count, LevelTypes levelType, int levelId, int turn = 0) =>
        !IsSuperTilesLimitFeatureEnable || count < GetMaxSuperTilesInSessionCount(levelType, levelId, turn);

    public bool IsSuperTilesInProgressLimitConditionsSatisfied(int count, LevelTypes levelType, int levelId, int turn = 0) =>
        !IsSuperTilesInProgressLimitFeatureEnable || count < GetMaxSuperTilesInProgressCount(levelType, levelId, turn);

    public bool IsSuperTileLevelProgressLimitationConditionSatisfied(Session session) =>
        !session.CanBeCompleted() || session.GetResourceCount(SessionResourceTypes.Stars) < session.ScoreToWin - LevelProgressSpawnLimitation;

    /// <summary>Whether a blueprint of this size may be offered to a player who has come so far.</summary>
    public bool IsValidForThisSession(LevelTypes levelType, int progress, int schemeSize)
    {
        _spawnSettings ??= RemoteRecords.Read<List<SuperTileSchemeLimitSettings>>(Remote?.super_tiles_scheme_level_range_settings) ?? SpawnSettings;
        return _spawnSettings.Where(entry => entry.LevelType == levelType)
            .SelectMany(entry => entry.Settings ?? [])
            .Where(range => range.LevelRange.IsInRange(progress))
            .Select(range => range.SuperTilesSchemeSectorsCountRange.IsInRange(schemeSize))
            .FirstOrDefault();
    }
}
