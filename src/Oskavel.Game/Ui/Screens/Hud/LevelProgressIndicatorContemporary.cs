/*
 * Shows the level number, its badge, the stars won and the pending reward for a level that isn't
 * complete yet. Follow hides everything for other sessions, and otherwise resets the completion
 * state, then connects the stars, then the reward. When the player stays in a won level, Resume
 * swaps the progress line for the completed one, and a timer later turns the label into a bare
 * star count. _showTargetScore carries that switch to UpdateIndicator.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The level's number, and its stars on the way to those that win it, with what the pending tile would add.</summary>
public sealed class LevelProgressIndicatorContemporary : SessionFollower
{
    /// <summary>Seconds for which the bar says that the level is complete, when the player stays in it.</summary>
    private const float CompletedTextDuration = 2;

    /// <summary>
    /// True while the label reads stars/target and the bars follow. Resume's timer clears it, after
    /// which only the number changes, and the setup for the next session sets it again.
    /// </summary>
    private bool _showTargetScore = true;

    public required SceneObject VisualRoot { get; init; }

    /// <summary>The badge of a main level.</summary>
    public required SceneObject NormalLevelRoot { get; init; }

    /// <summary>The badge of a <see cref="LevelTypes.Predefined"/> level.</summary>
    public required SceneObject ExtraLevelRoot { get; init; }

    /// <summary>The badge of an <see cref="LevelTypes.Extra"/> level.</summary>
    public required SceneObject HardLevelRoot { get; init; }

    public required Label LevelNumberLabel { get; init; }
    public required Label ProgressLabel { get; init; }
    public required FillRectSize ProgressRect { get; init; }
    public required FillRectSize ProgressHighlightRect { get; init; }

    /// <summary>Reaches as far as the stars would with the pending tile.</summary>
    public required FillRectSize ProgressRewardRect { get; init; }

    public required SceneObject GameProgressLine { get; init; }

    /// <summary>Replaces <see cref="GameProgressLine"/> when the player stays in a level that is won.</summary>
    public required SceneObject CompleteProgressLine { get; init; }

    public required AuthoredTween ProgressHighlightAnim { get; init; }
    public required AuthoredTween ProgressStarAnim { get; init; }
    public required SceneObject RewardIndicatorRoot { get; init; }
    public required Label RewardLabel { get; init; }
    public required AuthoredTween ProgressRewardShowAnim { get; init; }
    public required SceneObject CompleteRoot { get; init; }
    public required AuthoredTween CompleteTweenAnim { get; init; }
    public float RewardProgressAnimationTime { get; init; } = 0.5f;
    public float StarsProgressAnimationTime { get; init; } = 1.5f;

    protected override void Follow(Session? session)
    {
        // A null session fails this pattern as well. Returning here leaves the component without
        // subscriptions, so a level that was already won when it began stays hidden throughout.
        if (session is not { IsComplete.Value: false, LevelType: not (LevelTypes.Endless or LevelTypes.Bonus) })
        {
            VisualRoot.SetActive(false);
            return;
        }

        VisualRoot.SetActive(true);
        LevelNumberLabel.Text = $"{session.Id + 1}";
        NormalLevelRoot.SetActive(session.LevelType == LevelTypes.Main);
        ExtraLevelRoot.SetActive(session.LevelType == LevelTypes.Predefined);
        HardLevelRoot.SetActive(session.LevelType == LevelTypes.Extra);
        // This has to run before the stars are connected: it sets _showTargetScore again, and
        // UpdateIndicator would otherwise format the new session's stars the way the last one
        // ended.
        SetupLevelCompleteState(session);
        SetupStarsUpdate(session);
        SetupCurrentReward(session);
    }

    private static ReadOnlyReactiveValue<int> StarsOf(Session session) => session.GetResourceReactiveProperty(SessionResourceTypes.Stars);

    private void SetupLevelCompleteState(Session session)
    {
        _showTargetScore = true;
        ShowLine(isFull: false);
        CompleteTweenAnim.Rewind();
        session.IsComplete.Subscribe(CompleteRoot.SetActive).AddTo(_sessionCompositeDisposable);
        session.OnSessionCompletedAsObservable().Where(static isWin => isWin)
            .Subscribe(_ => CompleteTweenAnim.Restart())
            .AddTo(_sessionCompositeDisposable);
        session.State.Where(static state => state == Session.States.Game).Subscribe(_ => Resume(session)).AddTo(_sessionCompositeDisposable);
    }

    /// <summary>
    /// Runs whenever the session's state becomes Game, which includes ordinary play. The completed
    /// line appears only if the level is won and staying in it is enabled; otherwise just the
    /// completion tween is rewound.
    /// </summary>
    private void Resume(Session session)
    {
        CompleteTweenAnim.Rewind();
        if (!session.IsComplete.Value || !session.IsStayOnLevelModeEnabled())
            return;

        ShowLine(isFull: true);
        ProgressLabel.Text = Localization.LocalizeCode("staylevel_progressbar_completed");
        // Real time keeps the wait independent of the game's time scale. The timer belongs to the
        // session's disposable, so it can't write into the label once those subscriptions are
        // disposed.
        Runtime.Current.Timers.After(CompletedTextDuration, () =>
        {
            // Cleared before UpdateIndicator, which then writes "120" and not "120/100", and
            // returns before it animates the bars.
            _showTargetScore = false;
            UpdateIndicator(StarsOf(session).Value, session.ScoreToWin);
            CompleteRoot.SetActive(false);
        }, realTime: true).AddTo(_sessionCompositeDisposable);
    }

    /// <summary>
    /// Exactly one of the two lines is active after each call.
    /// </summary>
    private void ShowLine(bool isFull)
    {
        GameProgressLine.SetActive(!isFull);
        CompleteProgressLine.SetActive(isFull);
    }

    private void SetupStarsUpdate(Session session)
    {
        // Both bars jump to the present value before subscribing. The animated fills that follow
        // then start from this level's stars and not from wherever the last level left the bars.
        float fill = Progress.Of(StarsOf(session).Value, session.ScoreToWin);
        ProgressRect.Fill(fill);
        ProgressHighlightRect.Fill(fill);
        // Staying in the level lets the number pass the target, as in 120/100. Without that mode
        // it is capped and reads 100/100.
        StarsOf(session)
            .Subscribe(stars => UpdateIndicator(session.IsStayOnLevelModeEnabled() ? stars : Math.Min(stars, session.ScoreToWin), session.ScoreToWin))
            .AddTo(_sessionCompositeDisposable);
    }

    private void UpdateIndicator(int cur, int target)
    {
        ProgressLabel.Text = _showTargetScore ? $"{cur}/{target}" : $"{cur}";
        if (!_showTargetScore)
            return;

        // Both bars head for the same fill over the same time; the two tweens restarted below add
        // the highlight and the star effect.
        ProgressRect.FillAnimated(Progress.Of(cur, target), StarsProgressAnimationTime);
        ProgressHighlightRect.FillAnimated(Progress.Of(cur, target), StarsProgressAnimationTime);
        ProgressHighlightAnim.Restart();
        ProgressStarAnim.Restart();
    }

    private void SetupCurrentReward(Session session)
    {
        RewardIndicatorRoot.SetActive(false);
        ProgressRewardRect.Fill(0);
        // Pairwise emits only from the second value on, so the value present at subscription
        // triggers nothing, and the badge and bar stay in the empty state set above. Going from 0
        // to 3, the bar jumps and the show animation plays. From 3 to 5 the bar glides, and from 5
        // to 0 the badge hides while the bar glides back to the stars alone.
        session.CurrentReward.Pairwise().Subscribe(change =>
        {
            int reward = session.CurrentReward.Value;
            RewardIndicatorRoot.SetActive(reward != 0);
            RewardLabel.Text = $"+{reward}";
            // The bar covers stars and reward together: 40 stars and a pending 5 with a target of
            // 100 give the fill for 45 of 100.
            float fill = Progress.Of(reward + session.GetResourceCount(SessionResourceTypes.Stars), session.ScoreToWin);
            if (change.Previous != 0)
            {
                ProgressRewardRect.FillAnimated(fill, RewardProgressAnimationTime);
                return;
            }

            ProgressRewardRect.Fill(fill);
            ProgressRewardShowAnim.Restart();
        }).AddTo(_sessionCompositeDisposable);
    }
}
