/*
 * Fills the classic start card for one level. SetData hands the arguments to the base class, then
 * writes texts, sprites and visibility to widgets that must already be built. ShowGoals chooses
 * between the star target and a row of goal items, and fits the reward to the room left.
 * ShowCovers and GetHeader derive their content from the level's generation rule and type. The
 * helpers read Data and other inherited members instead of the parameter, so the base call stays
 * first.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>One card: the biome, what wins the level, what it is made of and what it pays.</summary>
public sealed partial class StartLevelPopupClassic : StartLevelPopupBase
{
    [Peer] private GoalsManager _goalsManager = null!;

    public override void SetData(StartLevelPopupArgs data)
    {
        base.SetData(data);
        // Play and restart test opposite values of CanContinue, so these two lines do not offer
        // both for one level.
        _playButton.Object.SetActive(!data.CanContinue);
        _continueButton.Object.SetActive(OffersContinue);
        _buildOnButton.Object.SetActive(OffersBuildOn);
        _restartButton.Object.SetActive(HasTarget && data.CanContinue);
        _endlessRoot.SetActive(data.LeveType == LevelTypes.Endless);
        _bonusText.Object.SetActive(data.LeveType == LevelTypes.Bonus);
        _bonusText.Text = BonusText;
        ShowGoals();
        ShowFreePlay(_playButton, _freePlayNote);

        _scoreToWinLabel.Text = Localization.LocalizeCode(ScoreLabelCode);
        _scoreToWin.Text = ScoreText;
        _rewardCount.Text = $"<sprite index=0> {data.Reward}";
        _rewardHardCount.Text = $"<sprite index=0> {data.HardReward}";
        _rewardHardCount.Object.SetActive(data.HardReward > 0);
        _rewardRoot.SetActive(HasReward);
        Title!.Text = GetHeader();
        _biomeImage.Sprite = ConfigAssets.Get<BiomesInfoConfig>().GetPreviewSprite(Biome);
        // The number of the enum value picks the sprite, so the sprites of the sign must keep the
        // order of LevelTypes.
        _typeSign.SetSprite((int)data.LeveType);
        // Main and Endless have no case here and fall through to the name of the biome.
        _typeTooltip.SetPlainText(data.LeveType switch
        {
            LevelTypes.Extra => Localization.LocalizeCode("level_sign_hard_tooltip"),
            LevelTypes.Predefined => Localization.LocalizeCode("level_sign_layout_tooltip"),
            LevelTypes.Bonus => BonusText,
            _ => Localization.LocalizeCode(ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(Biome)),
        });
    }

    /// <summary>A level that asks for more than stars shows its goals in place of its stars. They leave less room for the reward.</summary>
    private void ShowGoals()
    {
        // The list stays empty for a level without a target, a completed one, one without level
        // data, or while goals are switched off.
        IReadOnlyList<BaseGoal> goals = HasTarget && !Data.IsComplete && Data.Level != null && _goalsManager.IsEnabled()
            ? _goalsManager.PreviewGoals(Data.Level, Data.CanContinue)
            : [];
        bool asksForMore = GoalsSummary.AsksForMore(goals);
        // The star target and the goal line exclude each other, and without a target the stars
        // stay hidden too.
        _goalRoot.SetActive(HasTarget && !asksForMore);
        _goalLine.SetActive(asksForMore);
        _rewardRoot.Require<LayoutItem>().MinWidth = asksForMore ? null : FactWidth;
        _rewardCount.FontSize = _rewardHardCount.FontSize = (asksForMore ? Theme.Current.Heading : Theme.Current.Title).Size;
        // Items of an earlier call go first, even when no goals follow, or a second SetData would
        // append to them.
        _goalLine.DestroyAllChildren(isImmediate: false);
        foreach (BaseGoal goal in asksForMore ? goals : [])
            GoalTargetItem.Template.Create(_goalLine).Init(goal, Biome, isInProgress: Data.CanContinue);
    }

    protected override void ShowCovers() => _coverTypesContainer.SetCoverTypes(
        GenerationRule.GetCoversList().Select(cover => (Biome, cover)), hideCovers: Data.LeveType == LevelTypes.Endless);

    /// <summary>
    /// Ids count from 0 and titles from 1, so an Extra level with Id 4 ends in 5. A type without a
    /// case gets an empty title.
    /// </summary>
    private string GetHeader() => Data.LeveType switch
    {
        LevelTypes.Main => $"{Localization.LocalizeCode("level")}{Data.Id + 1}",
        LevelTypes.Extra => $"{Localization.LocalizeCode("level_extra")} {Data.Id + 1}",
        LevelTypes.Endless => "Endless",
        LevelTypes.Bonus => "Bonus",
        LevelTypes.Predefined => $"{Localization.LocalizeCode("level_predefined")} {Data.Id + 1}",
        _ => "",
    };
}
