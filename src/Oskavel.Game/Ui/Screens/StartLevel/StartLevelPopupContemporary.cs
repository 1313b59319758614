/*
 * Fills the contemporary start card for one level, through nodes that Build has made. SetData
 * passes the arguments to the base class, then sets up rules, goals, buttons and rewards, and last
 * the title, tags, ribbon colour and signs. Rules come before goals because the caption over both
 * depends on whether a rule is shown. Most parts are only given a text and switched on or off,
 * while goal and rule items are destroyed and created anew on each call.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>Shows a level's country and covers, its goals and rules, and what it pays.</summary>
public sealed partial class StartLevelPopupContemporary : StartLevelPopupBase
{
    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private readonly StartLevelRulesConfig _rulesConfig = ConfigAssets.Get<StartLevelRulesConfig>();
    private readonly BonusManagerConfig _bonusManagerConfig = ConfigAssets.Get<BonusManagerConfig>();
    [Peer] private UnlocksManager _unlocksManager = null!;
    [Peer] private GoalsManager _goalsManager = null!;

    /// <summary>
    /// The config is read only while Quendle is enabled; otherwise the restriction is off. A value
    /// of 0 leaves it off too.
    /// </summary>
    private static bool IsRestartOrContinueRestricted =>
        QuendleExt.IsQuendleEnabled && QuendleExt.GetQuendleGameConfig().game_start_level_popup_is_restart_or_continue_restricted > 0;

    public override void SetData(StartLevelPopupArgs data)
    {
        base.SetData(data);
        _biomeImage.Sprite = _biomesInfoConfig.GetPreviewSprite(Biome);
        _biomeText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(Biome));
        bool hasRules = SetupRules();
        SetupGoals(hasRules);
        SetupButtons();
        SetupRewards();
        ShowFreePlay(_playButton, _freePlayNote);

        Title!.Text = LevelTitles.Of(data.LeveType, data.Id);
        _headerCompletedRoot.SetActive(_goalsManager.IsEnabled() && data.IsComplete);
        _headerInProgressRoot.SetActive(!data.IsComplete && data.CanContinue);
        _endlessRoot.SetActive(data.LeveType == LevelTypes.Endless);
        _bonusText.Object.SetActive(data.LeveType == LevelTypes.Bonus);
        _bonusText.Text = BonusText;
        _goalRoot.SetActive(HasTarget);
        // Completion outranks the type: a completed Extra level takes the last colour, not the one
        // at 1. The indexes refer to the array in Build.
        foreach (ColorChangeByIndex changer in _colorChangers)
        {
            if (data.IsComplete)
                changer.SetLastColor();
            else
                changer.SetIndex(data.LeveType == LevelTypes.Extra ? 1 : 0);
        }

        // A missing level gives null here, which counts as blank, so the sign stays hidden.
        _layoutSign.SetActive(!string.IsNullOrWhiteSpace(data.Level?.Data.PredefineId));
        _manyCoversSign.SetActive(data.LeveType == LevelTypes.Main && GenerationRule.GetCoversList().Count > LevelSign.MostCoversWithoutSign);
        _hardSign.SetActive(data.LeveType == LevelTypes.Extra);
    }

    /// <summary>
    /// For an uncompleted Main level with Id 5, the unlocks of Id 4 are marked as new. For a
    /// completed level, another type, or with UIUnlocksEnabled off, the list is empty and no cover
    /// is marked.
    /// </summary>
    protected override void ShowCovers()
    {
        // What the level before has opened is new here.
        List<CoverTypes> newCovers = Data is { LeveType: LevelTypes.Main, IsComplete: false } && _unlocksManager.Config.UIUnlocksEnabled
            ? _unlocksManager.GetLevelCoverTypeUnlocks(LevelTypes.Main, Data.Id - 1)
            : [];
        _coverTypesContainer.Setup(
            GenerationRule.GetCoversList().Select(cover => new StartLevelCoverTypeItem.InitData(Biome, cover, newCovers.Contains(cover))),
            isHide: Data.LeveType == LevelTypes.Endless);
    }

    /// <summary>
    /// A rule needs both a bonus with a UI and an entry in the rules config. The second check
    /// matters to StartLevelRuleItem.Init, which stops early without an entry.
    /// </summary>
    private bool HasUi(LevelRulesData rule) =>
        _bonusManagerConfig.GetBonusByType(rule.BonusType) is { HasUi: true } && _rulesConfig.GetRuleIcon(rule.BonusType) != null;

    /// <returns>Whether any rule is shown.</returns>
    private bool SetupRules()
    {
        _rulesRoot.DestroyAllChildren(isImmediate: false);
        // A level that is missing or has no rules yields an empty list, which hides both the row
        // and the dividing line.
        List<LevelRulesData> rules = [.. (Data.Level?.Data.LevelRulesData ?? []).Where(HasUi)];
        foreach (LevelRulesData rule in rules)
            StartLevelRuleItem.Template.Create(_rulesRoot).Init(rule.BonusType, $"{rule.TryGetUsedCount()}");
        _rulesRoot.SetActive(rules.Count > 0);
        _rulesExtraSpaceRoot.SetActive(rules.Count > 0);
        return rules.Count > 0;
    }

    private void SetupGoals(bool hasRules)
    {
        bool hasGoals = _goalsManager.IsEnabled();
        _scoreToWin.Object.SetActive(!hasGoals);
        _scoreToWin.Text = ScoreText;
        // The first match wins. Any visible rule selects the combined caption, whatever the state
        // of the goals, and a completed level that can also be continued reads as complete.
        _scoreToWinLabel.Text = Localization.LocalizeCode(
            hasRules ? "start_level_score_goals_and_rules_label"
            : !hasGoals ? ScoreLabelCode
            : Data.IsComplete ? "goals_complete_label"
            : Data.CanContinue ? "goals_inprogress_label"
            : "goals_label");

        // Clearing comes before the early return, so that goals of a level shown earlier do not
        // remain.
        _goalLine.DestroyAllChildren(isImmediate: false);
        _goalLine.SetActive(hasGoals);
        if (!hasGoals || !HasTarget || Data.Level == null)
            return;

        // A completed level counts as begun, both for the preview and for how each item is drawn.
        bool isBegun = Data.CanContinue || Data.IsComplete;
        foreach (BaseGoal goal in _goalsManager.PreviewGoals(Data.Level, isBegun))
            GoalTargetItem.Template.Create(_goalLine).Init(goal, Biome, isInProgress: isBegun);
    }

    /// <summary>
    /// An uncompleted level that cannot be continued offers play, restricted or not. Once it is
    /// completed, play also needs a target and no restriction. The restriction hides restart and
    /// build on only for completed levels.
    /// </summary>
    private void SetupButtons()
    {
        bool isClosed = Data.IsComplete && IsRestartOrContinueRestricted;
        _restartButton.Object.SetActive(HasTarget && Data.CanContinue && !isClosed);
        _playButton.Object.SetActive(!Data.CanContinue && (!Data.IsComplete || (HasTarget && !isClosed)));
        _continueButton.Object.SetActive(OffersContinue);
        _buildOnButton.Object.SetActive(OffersBuildOn && !isClosed);
    }

    private void SetupRewards()
    {
        _rewardCount.Text = $"+{Data.Reward}";
        _softRewardRoot.SetActive(Data.Reward > 0);
        _rewardHardCount.Text = $"+{Data.HardReward}";
        _hardRewardRoot.SetActive(Data.HardReward > 0);
        bool hasChest = ConfigAssets.Get<ChestManagerConfig>().IsChestExistOnLevel(Data.LeveType, Data.Level?.Id ?? 0);
        _chestRoot.SetActive(hasChest);
        // HasReward alone is not enough: with no coins, gems or chest, the row would show just its
        // label.
        _rewardRoot.SetActive(HasReward && (Data.Reward > 0 || Data.HardReward > 0 || hasChest));
    }
}
