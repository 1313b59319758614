/*
 * Drives a long progress bar from the followed session. Follow settles whether the bar is visible
 * and then subscribes to completion, state, pending reward and stars, collecting the subscriptions
 * in _sessionCompositeDisposable. Star values pass through UpdateIndicator, which feeds one number
 * to whichever optional widgets are set, while pending rewards touch only their own badge.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>
/// The progress towards the stars that win the level as a long bar, with what the tile that is being placed would add.
/// </summary>
public sealed class LevelProgressHorizontalIndicator : SessionFollower
{
    public required SceneObject VisualRoot { get; init; }

    public required SceneObject RewardIndicatorRoot { get; init; }

    public required Label RewardLabel { get; init; }

    public Label? ProgressShortLabel { get; init; }

    public Label? ProgressFullLabel { get; init; }

    public Label? ProgressPercentLabel { get; init; }

    public FillRectSize? FillRectSize { get; init; }

    public AuthoredTween? Bounce { get; init; }

    public Label? LevelProgressLabel { get; init; }

    public required SceneObject CompleteRoot { get; init; }

    public required AuthoredTween CompleteTweenAnim { get; init; }

    protected override void Follow(Session? session)
    {
        // Decided once per call from the value IsComplete has now, so a win during play leaves the
        // bar up for the completion tween. A null session fails the pattern and hides it too.
        VisualRoot.SetActive(session is { IsComplete.Value: false, LevelType: not (LevelTypes.Endless or LevelTypes.Bonus) });
        CompleteTweenAnim.Rewind();
        if (session == null)
            return;

        session.IsComplete.Subscribe(CompleteRoot.SetActive).AddTo(_sessionCompositeDisposable);
        session.OnSessionCompletedAsObservable().Where(static isWin => isWin)
            .Subscribe(_ => CompleteTweenAnim.Restart())
            .AddTo(_sessionCompositeDisposable);
        // Going back to play after a win takes the completion tween back to its start.
        session.State.Where(static state => state == Session.States.Game)
            .Subscribe(_ => CompleteTweenAnim.Rewind())
            .AddTo(_sessionCompositeDisposable);
        session.CurrentReward.Subscribe(ShowReward).AddTo(_sessionCompositeDisposable);
        // A Bonus level still gets its star subscription although its root is hidden above; only
        // Endless goes without.
        if (session.LevelType != LevelTypes.Endless)
            FollowStars(session);
    }

    private void FollowStars(Session session)
    {
        // Id counts from zero, so Id 4 reads as level 5. The text code is the lower-cased name of
        // the level type, "main" for Main.
        LevelProgressLabel?.Text = Localization.LocalizeCode(session.LevelType.ToString().ToLowerInvariant(), $"{session.Id + 1}");
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(stars =>
        {
            // Stars beyond the target are cut off: 130 of 100 shows as 100/100. ScoreToWin must
            // not be negative, because Math.Clamp throws when its maximum lies below its minimum.
            UpdateIndicator(Math.Clamp(stars, 0, session.ScoreToWin), session.ScoreToWin);
            if (!session.IsRewardReceived.Value)
                Bounce?.Restart();
        }).AddTo(_sessionCompositeDisposable);
    }

    private void ShowReward(int reward)
    {
        // A reward of zero or less hides the badge, so the "+0" written next isn't seen.
        RewardIndicatorRoot.SetActive(reward >= 1);
        RewardLabel.Text = $"+{reward} <sprite index=0>";
    }

    private void UpdateIndicator(int cur, int target)
    {
        float fill = Progress.Of(cur, target);
        FillRectSize?.Fill(fill);
        ProgressShortLabel?.Text = $"{cur}";
        ProgressFullLabel?.Text = $"{cur}/{target}";
        ProgressPercentLabel?.Text = Progress.Percent(fill);
    }
}
