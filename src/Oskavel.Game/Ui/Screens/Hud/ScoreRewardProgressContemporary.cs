/*
 * Draws the star bar from two sources: RewardFollower hands the next reward to SetReward, which
 * keeps its range of stars, and SessionFollower hands the level to Follow, which subscribes to its
 * stars, completion and pending tile. Both paths end in UpdateIndicator, which works out text,
 * fill and visibility anew from the stored range and the session. Hiding the root there once no
 * reward is left is what lets the base class start its fade.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The stars on the way to the next reward, what that reward is, and what the pending tile would add.</summary>
public sealed class ScoreRewardProgressContemporary : RewardFollower, IHideOnSuperTileSelection
{
    private const float FillDuration = 0.3f;

    private readonly CompositeDisposable _rewardDisposable = new();
    private readonly BonusRoundProgressBarConfig _config = ConfigAssets.Get<BonusRoundProgressBarConfig>();
    [Peer] private GoalsManager _goalsManager = null!;
    /// <summary>
    /// The range (0, 0) stands for no reward; UpdateIndicator tells by a target above 0 that there
    /// is one.
    /// </summary>
    private (int Start, int Target) _rewardScoreRange;

    /// <summary>The bar shows only while the goals feature's state equals this.</summary>
    public bool IsEnableWithGoals { get; init; }

    public required Label ProgressText { get; init; }
    public required FillRectSize ProgressRect { get; init; }

    /// <summary>Holds <see cref="RewardCountText"/>, the stars of the pending tile.</summary>
    public required SceneObject RewardCountRoot { get; init; }

    public required Label RewardCountText { get; init; }
    public required Image RewardImage { get; init; }

    /// <summary>Holds <see cref="RewardAmountText"/>; hidden for a reward without an amount.</summary>
    public required SceneObject RewardAmountRoot { get; init; }

    public required Label RewardAmountText { get; init; }
    public required AuthoredTween ProgressStarAnim { get; init; }
    public required AuthoredTween ProgressRewardShowAnim { get; init; }
    public required AuthoredTween RewardCompleteAnim { get; init; }
    public AuthoredTween? HideAnimation { get; init; }

    public void Hide() => HideAnimation?.Restart();

    public void Restore() => HideAnimation?.PlayBackwards();

    protected override void Follow(Session? session)
    {
        // Clears a preview left from the last level, as ShowPreview runs only once the pending
        // stars change.
        RewardCountRoot.SetActive(false);
        if (session == null)
            return;

        session.IsComplete.Subscribe(_ => UpdateIndicator()).AddTo(_sessionCompositeDisposable);
        // Must follow the subscription above, which draws the bar for this session: the fill then
        // ends at its value at once instead of sliding from the last level's.
        ProgressRect.FinishTween();
        session.CurrentReward.Pairwise().Subscribe(change => ShowPreview(change.Previous, session.CurrentReward.Value)).AddTo(_sessionCompositeDisposable);
        // The first value is the count at the start, not a gain, so it must not play the star
        // animation.
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Skip(1).Subscribe(_ =>
        {
            ProgressStarAnim.Restart();
            UpdateIndicator();
        }).AddTo(_sessionCompositeDisposable);
    }

    protected override void OnDestroy()
    {
        _rewardDisposable.Dispose();
        base.OnDestroy();
    }

    protected override void SetReward(RewardScoreItem? reward)
    {
        // The base class may pass the same reward again during a fade; without this its completion
        // would play the animation twice.
        _rewardDisposable.Clear();
        _rewardScoreRange = reward == null ? (0, 0) : (reward.StartScore, reward.TargetScore);
        if (reward == null)
            (RewardImage.Sprite, RewardImage.Enabled) = (null, false);
        else
            _config.Show(reward.Type, RewardImage);
        // A null reward compares as false here, so it hides the amount too.
        RewardAmountRoot.SetActive(reward?.Amount > 0);
        RewardAmountText.Text = $"+{reward?.Amount}";
        reward?.OnCompleteAsObservable().Subscribe(_ => RewardCompleteAnim.Restart()).AddTo(_rewardDisposable);
        UpdateIndicator();
    }

    private void ShowPreview(int before, int now)
    {
        RewardCountRoot.SetActive(now != 0);
        RewardCountText.Text = $"+{now}";
        if (before == 0)
            ProgressRewardShowAnim.Restart();
    }

    private void UpdateIndicator()
    {
        if (_gameManager.Session.Value is not { } session)
        {
            VisualRoot.SetActive(false);
            return;
        }

        (int start, int target) = _rewardScoreRange;
        int stars = session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value;
        // For a range from 100 to 250, 180 stars give "80/150" and 300 stars give "150/150".
        // Without a reward the plain star count stands here and the fill is 0.
        ProgressText.Text = target > 0 ? $"{Math.Min(stars, target) - start}/{target - start}" : $"{stars}";
        ProgressRect.FillAnimated(Progress.Between(start, target, stars), FillDuration);
        // A reward at 250 in a level won at 200 stays hidden until the level is complete. Endless
        // levels skip this test, but not the one for goals.
        bool isInReach = target > 0 && (session.ScoreToWin >= target || session.IsComplete.Value);
        VisualRoot.SetActive(_goalsManager.IsEnabled() == IsEnableWithGoals && (isInReach || session.LevelType == LevelTypes.Endless));
    }
}
