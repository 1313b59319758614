/*
 * Drives the result card from state to state. ShowState fills the card for the state it is given,
 * and the win route is decided here: GetFirstWinState puts a due chest first, StateAfterReward
 * chooses between unlock cards and the final page. Two steps move on by themselves by assigning
 * State: OnCollectChestPressed once the chest has been opened, and ProcessUnlocksState once the
 * last card has been left. The goals, rewards and unlocks are read from the session and the
 * managers each time a state is shown, so nothing is cached between levels.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.Talents.Kinds;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>
/// The results in the Contemporary skin. A win goes from its chest and its reward through a card for each unlock to what it has opened and what
/// comes next. A loss shows how far the goals got.
/// </summary>
public sealed partial class LevelResultScreenContemporary : LevelResultScreenBase
{
    private const float FailedFadeDuration = 0.5f;

    [Peer] private GoalsManager _goalsManager = null!;
    [Peer] private ChestManager _chestManager = null!;

    /// <summary>
    /// With the unlock UI switched off the reward leads straight to the final page, and
    /// ProcessUnlocksState does not run.
    /// </summary>
    protected override States StateAfterReward => _unlocksManager.Config.UIUnlocksEnabled ? States.Unlocks : States.Win;

    /// <summary>
    /// The chest goes before whatever the base would choose. OnCollectChestPressed calls the base
    /// version directly to get the state that follows the chest.
    /// </summary>
    protected override States GetFirstWinState(Session session) => _chestManager.IsLevelChestDue(session) ? States.Chest : base.GetFirstWinState(session);

    protected override void ShowState(States state, Session session)
    {
        switch (state)
        {
            case States.Lose:
                SetupLoseState(session);
                break;
            case States.Chest:
                SetWinTitle(session);
                break;
            case States.Reward:
                SetupRewardState(session);
                break;
            case States.Unlocks:
                SetTitle("result_unlocks_title", ContemporaryLooks.Plum);
                // ShowState cannot await, so it returns while the player is still stepping through
                // the cards, and the task goes to a helper instead of being dropped.
                TaskUtils.AvoidUnobserved(ProcessUnlocksState(session));
                break;
            case States.Win:
                SetupWinState(session);
                break;
            case States.Endless:
                SetTitle("endless_over", ContemporaryLooks.Lake);
                break;
        }
    }

    private void SetTitle(string code, Color color)
    {
        _ribbon.Title.Text = Localization.LocalizeCode(code);
        _ribbon.Dye(color);
    }

    private void SetWinTitle(Session session) =>
        SetTitle(session.LevelType == LevelTypes.Bonus ? "result_bonus_title" : "level_complete", ContemporaryLooks.Terracotta);

    private void SetupLoseState(Session session)
    {
        // Running out of moves is the one reason with its own explanation. Any other reason gets
        // the "level_lost" title, and the description is emptied and hidden.
        bool isOutOfRoom = session.LevelLoseReason == Session.LoseReason.NotEnoughMoves;
        SetTitle(isOutOfRoom ? "level_failed" : "level_lost", ContemporaryLooks.Lake);
        _failedDescription.Text = isOutOfRoom ? Localization.LocalizeCode("level_failed_no_space") : "";
        _failedDescription.Object.SetActive(isOutOfRoom);
        _failedScoreLabel.Text = FailedScoreText(session);
        // The score stands in for the goals when there are none to list. This has to be set before
        // the goals container below, which takes the opposite of it, so that exactly one of the
        // two is on.
        _failedScoreRoot.SetActive(!_goalsManager.IsEnabled() || _goalsManager.Goals.Count == 0);
        // Starting from zero lets the background fade in again on a later loss, when it would
        // still be opaque from the last one.
        _failedBackground.Alpha = 0;
        _failedBackground.FadeTo(1, FailedFadeDuration);

        // Items from an earlier loss go first, or the new goals would be added after them.
        _failedGoals.DestroyAllChildren(isImmediate: false);
        _failedGoals.SetActive(!_failedScoreRoot.ActiveSelf);
        foreach (BaseGoal goal in _goalsManager.Goals)
            GoalTargetItem.Template.Create(_failedGoals).Init(goal, session.Biome.Value, isInProgress: true);
    }

    private async Task OnCollectChestPressed()
    {
        GameManager gameManager = Runtime.Current.World.Require<GameManager>();
        // A press does nothing without a session or once its chest is no longer due.
        if (gameManager.Session.Value is not { } session || !_chestManager.IsLevelChestDue(session))
            return;

        FadeAll(0); // The card would still show the closed chest when the popup goes.
        await _chestManager.OpenLevelChest(session.LevelType, session.Id);
        FadeAll(1);
        // The session can change while the chest popup is open. The result then belongs to a level
        // that is gone, so the new session is neither marked nor moved on.
        if (session != gameManager.Session.Value)
            return;

        // The chest is marked before the state changes, and the base method is asked so that the
        // route continues behind the chest.
        session.SetChestReceived();
        State = base.GetFirstWinState(session);
    }

    private void SetupRewardState(Session session)
    {
        bool isBonus = session.LevelType == LevelTypes.Bonus;
        // True for a bonus level that pays exactly what was collected: 120 collected with a reward
        // of 120 gets the bonus caption, 120 with a reward of 150 the general one.
        bool paysCollected = isBonus && session.GetResourceCount(SessionResourceTypes.Soft) == session.RewardData.Soft;
        PlayWinMusic();
        SetWinTitle(session);
        _rewardEmblem.Sprite = Sprites.Get(isBonus ? "gift" : "star");
        _rewardCaption.Text = Localization.LocalizeCode(paysCollected ? "result_bonus_reward" : "start_level_reward_label");
        _rewardLabel.Text = $"+{session.RewardData.Soft.UIFormat(0)}";
        _hardRewardLabel.Text = $"+{session.RewardData.Hard.UIFormat(0)}";
        // The parent is switched rather than the label, so that what stands beside the number
        // disappears with it when there is no hard reward.
        _hardRewardLabel.Object.Parent!.SetActive(session.RewardData.Hard > 0);

        // The first gems come before the map has shown their counter.
        if (session.RewardData.Hard > 0)
            GameModel.SetGameResourceState(GameResourceTypes.HardCurrency, true);
        // Comes after the labels are filled, because it counts on from the plain reward they show.
        ShowPerkShare(session);
    }

    /// <summary>Counts the labels up to what the level will pay with the perk. It pays nothing itself.</summary>
    private void ShowPerkShare(Session session)
    {
        // An earlier showing may have left the accent colour, so both labels start from the normal
        // one.
        _rewardLabel.Color = _hardRewardLabel.Color = Theme.Current.Title.Color;
        // A missing perk, one of another class or one at level 0 ends here and leaves the plain
        // reward on the labels.
        if (Runtime.Current.World.Require<PerkManager>().GetPerk(PerkTypes.LevelRewardInc) is not LevelRewardIncPerk { Level.Value: > 0 } perk)
            return;

        int shown = session.RewardData.Soft;
        SessionRewardData raised = GetRaisedReward(session);
        if (raised.Soft <= shown)
            return;

        // Only the difference is handed over, and the callback adds each share to the captured
        // total. With a reward of 100 raised to 130, shares of 10 and 20 take the label to 110 and
        // then 130. The hard reward is not split: it jumps to its raised value with the first
        // share.
        _perkSoftLevelResultUI.ShowTriggeredPerk(perk, _rewardLabel.Object, raised.Soft - shown, share =>
        {
            shown += share;
            _rewardLabel.Text = $"+{shown.UIFormat(0)}";
            _hardRewardLabel.Text = $"+{raised.Hard.UIFormat(0)}";
            _rewardLabel.Color = _hardRewardLabel.Color = Theme.Current.Accent;
            // Shares that arrive during a pulse let it finish instead of starting it over.
            if (_rewardLabel.IsOn && !_rewardPulse.IsPlaying)
                _rewardPulse.Restart();
        });
    }

    /// <summary>A new biome gets no card here: its own popup presents it on the map.</summary>
    private async Task ProcessUnlocksState(Session session)
    {
        await _levelResultUnlocksUI.StartUnlockSequence(
            [.. _unlocksManager.GetLevelUnlocks(session.LevelType, session.Id).Where(unlock => unlock is not BiomeUnlock)]);
        // Reached at once when no unlock is left after the filter. If the sequence is cancelled,
        // the await throws and the state stays as it is.
        State = States.Win;
    }

    private void SetupWinState(Session session)
    {
        SetWinTitle(session);
        _wonLevelLabel.Text = LevelTitles.Of(session.LevelType, session.Id);
        _openedList.Show(session);
        _nextLevelPreview.Show();
    }
}
