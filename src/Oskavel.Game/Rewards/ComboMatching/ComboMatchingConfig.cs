/*
 * Picks the combo meter's rules and answers questions about a stage from them. GetSettings settles
 * the source on its first call, and the stage lookups all go through it. An index outside the
 * stage list gives null, 0 or int.MaxValue instead of an exception.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Rewards.ComboMatching;

public sealed class ComboMatchingConfig : ToggleManagerConfigBase
{
    /// <summary>
    /// Null until the first GetSettings call. After that, assigning Settings no longer changes the
    /// rules in use.
    /// </summary>
    private ComboSettings? _currentSettings;

    /// <summary>Used where there are no remote settings that can be read.</summary>
    public ComboSettings Settings { get; set; } = new(Modes.Matching, PenaltyTypes.Friendly, PenaltyValue: 2);

    public List<RewardUIConfig> RewardsUIConfigs { get; set; } = [];

    /// <summary>The first call decides between the remote and the authored settings.</summary>
    public ComboSettings GetSettings()
    {
        if (_currentSettings != null)
            return _currentSettings;

        ComboSettings? remote = RemoteRecords.Read<ComboSettings>(QuendleExt.GetQuendleGameConfig().game_feature_combomatching_settings);
        Log.Warning(remote != null ? "Using remote ComboSettings" : "Using BuiltIn ComboSettings");
        return _currentSettings = remote ?? Settings;
    }

    /// <summary>Null for a stage that doesn't exist.</summary>
    public StageSettings? GetStageSettings(int curStage) => GetSettings().Stages.ElementAtOrDefault(curStage);

    public int GetGoal(int curStage) => GetStageSettings(curStage)?.Size ?? int.MaxValue;

    public IReadOnlyList<Reward>? GetRewards(int stage) => GetStageSettings(stage)?.Rewards;

    public int GetShield(int curLevel) => GetStageSettings(curLevel)?.Shield ?? 0;

    /// <summary>
    /// With three stages this holds from index 2 up. An empty list gives 0 &gt;= -1, so it holds
    /// there too.
    /// </summary>
    public bool IsMaxLevel(int curLevel) => curLevel >= GetSettings().Stages.Count - 1;

    /// <summary>
    /// A missing row, a null name and an empty name all give null.
    /// </summary>
    public Sprite? GetRewardSprite(RewardTypes type) =>
        RewardsUIConfigs.Find(row => row.RewardType == type)?.Sprite is { Length: > 0 } name ? Sprites.Get(name) : null;
}
