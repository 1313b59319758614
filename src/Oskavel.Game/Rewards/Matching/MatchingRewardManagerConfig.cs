using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Matching.Lessons;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Rewards.Matching;

public sealed class MatchingRewardManagerConfig : ToggleManagerConfigBase
{
    /// <summary>The spawn interval of a level that gets no matching tiles.</summary>
    public const int NoInterval = int.MaxValue;

    private List<RewardData>? _cachedRewards;
    private List<MatchingTileSpawnSettings>? _cachedMatchingTileSpawnSettings;

    /// <summary>Of several rows for the same number of sides, the first counts.</summary>
    public List<RewardData> Rewards { get; set; } = [];

    /// <summary>Only special matching tiles pay, in place of every tile.</summary>
    public bool IsMatchingTileModeEnabled { get => Remote?.game_feature_matching_tile_enable.IsOn() ?? field; set; }

    /// <summary>The tiles that a matching tile pays wherever it is placed.</summary>
    public int BaseMatchingReward { get => Remote?.game_feature_matching_base_reward ?? field; set; } = 2;

    public List<MatchingTileSpawnSettings> MatchingTileSpawnSettings { get; set; } = [];

    /// <summary>The turn at which <see cref="MatchingRewardTutorialStep"/> guides a placement; -1 for never.</summary>
    public int GuidedMatchTurn { get; set; } = -1;

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps => field ??=
    [
        // The scenario explains the tile in the hand itself.
        StepTemplate.Of(static () => new MatchingTileScenarioTutorialStep { AutoCompleteSteps = [nameof(MatchingTileFocusTutorialStep)] }),
        StepTemplate.Of<MatchingTileRewardTutorialStep>(),
        StepTemplate.Of<MatchingTileFocusTutorialStep>(),
        StepTemplate.Of(() => new MatchingRewardTutorialStep { TurnToStartStep = GuidedMatchTurn }),
    ];

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    public IReadOnlyList<RewardData> GetRewards() =>
        _cachedRewards ??= RemoteRecords.Read<List<RewardData>>(Settings.game_feature_matching_rewards) ?? Rewards;

    public IReadOnlyList<MatchingTileSpawnSettings> GetMatchingTileSettings() => _cachedMatchingTileSpawnSettings ??=
        RemoteRecords.Read<List<MatchingTileSpawnSettings>>(Settings.game_feature_matching_tile_spawn_settings) ?? MatchingTileSpawnSettings;

    /// <summary>The ranges of all entries for a level type, in their order.</summary>
    public IEnumerable<MatchingTileSpawnIntervalsInRange> GetSpawnRanges(LevelTypes levelType) =>
        GetMatchingTileSettings().Where(entry => entry.LevelType == levelType).SelectMany(static entry => entry.SpawnIntervals);

    /// <summary>The turns until the next matching tile, or <see cref="NoInterval"/>.</summary>
    /// <param name="currentIntervalCounter">The matching tiles that the session has had.</param>
    public int GetSpawnIntervalByLevel(LevelTypes levelType, int levelId, int currentIntervalCounter) =>
        GetSpawnRanges(levelType).FirstOrDefault(range => range.LevelRange.IsInRange(levelId))
            is { SpawnIntervals: { Count: > 0 } intervals }
            ? intervals[Math.Clamp(currentIntervalCounter, 0, intervals.Count - 1)]
            : NoInterval;
}
