using Newtonsoft.Json;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Scores;

/// <summary>What the score bar pays, and when. Times are in seconds.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ScoreManagerConfig : ToggleManagerConfigBase
{
    [JsonProperty("RewardsDefaultConfiguration")]
    private readonly List<RewardsPreset> _rewardsDefaultConfiguration = [];

    [JsonProperty("DefaultRewardFallbackList")]
    private readonly List<ScoreRewardData?> _defaultRewardFallbackList = [];

    [JsonProperty("UniqueTilesRarityRewards")]
    private readonly List<UniqueTilesRarityRewardsConfigs> _uniqueTilesRarityRewards = [];

    private List<RewardsPreset>? _rewards;
    private List<ScoreRewardData?>? _rewardsFallbacks;
    private List<UniqueTilesRarityRewardsConfigs>? _rarityRewards;

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    /// <summary>How many targets at the end of the list repeat for as long as the level lasts.</summary>
    [JsonProperty]
    public int AutoAddRewardsCount { get => Remote?.game_reward_score_auto_add_count ?? field; private set; } = 2;

    /// <summary>For each star that the bar gains.</summary>
    [JsonProperty]
    public float ScoreFillDelay { get; private set; } = 0.1f;

    /// <summary>Between a target that is reached and its reward.</summary>
    [JsonProperty]
    public float RewardDelay { get; private set; } = 2;

    /// <summary>So many stars before the level is won there are no more targets.</summary>
    [JsonProperty]
    public int RewardScoreOffset { get => Remote?.game_reward_score_offset ?? field; private set; } = 1;

    // When and to whom unique tiles are offered for an advertisement or for hard currency

    [JsonProperty]
    public int MinDeclinesForRewarded { get => Remote?.game_score_manager_min_declines_rewarded ?? field; private set; }

    [JsonProperty]
    public int MaxDeclinesForRewarded { get => Remote?.game_score_manager_max_declines_rewarded ?? field; private set; }

    [JsonProperty]
    public int MinLevelHard { get => Remote?.game_score_manager_min_level_hard ?? field; private set; }

    [JsonProperty]
    public int MaxDeclinesForHard { get => Remote?.game_score_manager_max_declines_hard ?? field; private set; }

    [JsonProperty]
    public UniqueChoosingStrategyTypes UniqueChoosingStrategyType
    {
        get => (UniqueChoosingStrategyTypes?)Remote?.game_score_manager_unique_choosing_strategy ?? field;
        private set;
    }

    public IReadOnlyList<RewardsPreset> GetRewards() =>
        _rewards ??= RemoteRecords.Read<List<RewardsPreset>>(Settings.game_score_manager_score_level_data) ?? _rewardsDefaultConfiguration;

    /// <summary>They take turns for what the player can't have now.</summary>
    public IReadOnlyList<ScoreRewardData?> GetRewardsFallbacks() => _rewardsFallbacks ??=
        RemoteRecords.Read<List<ScoreRewardData?>>(Settings.game_score_manager_rewards_fallbacks) ?? _defaultRewardFallbackList;

    public IReadOnlyList<UniqueTilesRarityRewardsConfigs> GetUniqueTilesRarityRewards() => _rarityRewards ??=
        RemoteRecords.Read<List<UniqueTilesRarityRewardsConfigs>>(Settings.game_score_manager_uniques_rarity_rewards) ?? _uniqueTilesRarityRewards;

    /// <summary>
    /// The targets of a level; levels beyond all ranges have those of the last one. Null for a type without any.
    /// </summary>
    public IReadOnlyList<ScoreRewardData?>? GetScoreRewardsByProgress(LevelTypes levelType, int progress)
    {
        List<RewardsLevelConfiguration>? ranges = GetRewards().FirstOrDefault(preset => preset.LevelType == levelType)?.RewardsConfiguration;
        return (ranges?.Find(range => range.LevelRange.IsInRange(progress)) ?? ranges?.LastOrDefault())?.Rewards;
    }

    public UniqueTilesRarityRewardsConfigs? GetRarityRewardsConfig(RarityType rarity)
    {
        UniqueTilesRarityRewardsConfigs? config = GetUniqueTilesRarityRewards().FirstOrDefault(config => config.Rarity == rarity);
        if (config == null)
            Engine.App.Log.Error($"Unsupported rarity {rarity} in ScoreManagerConfig._uniqueTilesRarityRewards");
        return config;
    }

    public IReadOnlySet<RarityType> GetFallbackRarities() => GetUniqueTilesRarityRewards().Select(config => config.Rarity).ToHashSet();

    /// <summary>The targets of one type of levels.</summary>
    public sealed class RewardsPreset
    {
        public LevelTypes LevelType { get; init; }

        public List<RewardsLevelConfiguration> RewardsConfiguration { get; } = [];
    }
}
