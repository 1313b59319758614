/*
 * Shows the star count and, beside it, a blinking number for the pending reward. OnEnable takes a
 * snapshot of the score and subscribes to both values. ShowReward moves the score aside for a
 * reward and back again, while CountStars merges the two numbers when the stars rise.
 * _rewardAnimationPlaying gives the merge sole use of the labels, and Move ensures that one
 * position tween runs at a time. OnDisable drops the subscriptions and stops the tweens.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The stars under the <see cref="NextLevelComponent"/>, and beside them what the pending tile would add.</summary>
public sealed class NextLevelScorePlaceholder : UIElementBase
{
    public static readonly ITemplate<NextLevelScorePlaceholder> Template = new UITemplate<NextLevelScorePlaceholder>();

    private const float MoveDuration = 0.5f, FadeDuration = 0.3f;

    private static readonly Vector2 Middle = new(0, -57), ScoreAside = new(-60, -57), RewardAside = new(120, -57);

    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private AuthoredTween _appearAnimation = null!;
    private AuthoredTween _rewardScoreBlinkAnimation = null!;
    private Label _currentScoreText = null!;
    private Label _rewardScoreText = null!;
    private Group _rewardScoreCanvasGroup = null!;
    private Tween? _moving;
    /// <summary>
    /// True while a reward is on show and the score stands aside, so that a change from +3 to +5
    /// alters only the text and doesn't repeat the move.
    /// </summary>
    private bool _isInRewardState;
    /// <summary>
    /// True from the start of a merge until its sequence completes. Both handlers return at once in
    /// that time, and the completion calls them again to catch up.
    /// </summary>
    private bool _rewardAnimationPlaying;
    /// <summary>
    /// The score that the label shows or is about to show. Only a star value above it starts a
    /// merge.
    /// </summary>
    private int _currentScore;

    public void Appear() => _appearAnimation.Restart();

    public void ResetAppearAnimation() => _appearAnimation.Rewind();

    protected override void Build(UiNode root)
    {
        var size = new Vector2(120, 40);
        root.Fill();
        root.AddBackground(Theme.Current.Pill.WithRadius(24), "Stars").At(Align.Center, new Vector2(244, 76), new Vector2(0, -44))
            .Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Star });
        _currentScoreText = AddNumber(Theme.Current.Ink);
        _currentScoreText.Icons = [Sprites.Get("star")];

        // Its place counts to its right edge.
        _rewardScoreText = AddNumber(Theme.Current.Accent);
        _rewardScoreText.Node.Pivot = Align.Right.Fraction();
        _rewardScoreCanvasGroup = _rewardScoreText.Node.Add<Group>();
        _rewardScoreBlinkAnimation = _rewardScoreText.Node.Add(new AuthoredTween("Blink", static reward => reward.Require<Group>()
            .FadeTo(1, 0.6f).Ease(Ease.OutCubic).LoopForever(LoopKind.BackAndForth)));

        // Folded flat in height only; the animation scales it to full size, and rewinding it folds
        // it again.
        root.LocalScale = new Vector3(1, 0, 1);
        _appearAnimation = root.Add(new AuthoredTween("Appear", static stars => stars.ScaleTo(1, 0.4f).Ease(Ease.OutBack)));

        Label AddNumber(Color color)
        {
            Label label = root.AddText("", Theme.Current.Heading with { Size = 28, Color = color });
            label.Node.At(Align.Center, size, Middle);
            (label.FitsRoom, label.Wraps) = (true, false);
            return label;
        }
    }

    /// <summary>It is switched off between two levels, so one session lasts as long as it is enabled.</summary>
    protected override void OnEnable()
    {
        if (Runtime.Current.World.Require<GameManager>().Session.Value is not { } session)
            return;

        (_isInRewardState, _rewardAnimationPlaying) = (false, false);
        // Read before subscribing, so a first emission with this same value isn't taken for a gain
        // and starts no merge.
        _currentScore = session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value;
        _currentScoreText.Node.AnchoredPosition = Middle;
        _currentScoreText.Node.LocalScale = Vector3.One;
        ShowScoreAlone();
        session.CurrentReward.Subscribe(_ => ShowReward(session)).AddTo(_sessionCompositeDisposable);
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(_ => CountStars(session)).AddTo(_sessionCompositeDisposable);
    }

    protected override void OnDisable()
    {
        // Clear disposes the subscriptions but leaves the container usable for the next OnEnable,
        // which Dispose would not.
        _sessionCompositeDisposable.Clear();
        // A merge may be cut off here with its flags still set; OnEnable resets them, so the next
        // session isn't blocked.
        _moving?.Kill();
        _rewardScoreBlinkAnimation.Pause();
    }

    private void ShowReward(Session session)
    {
        // The count has the labels to itself, and calls this again when it is over.
        if (_rewardAnimationPlaying)
            return;

        int reward = session.CurrentReward.Value;
        if (reward > 0)
        {
            _rewardScoreText.Text = $"+{reward}";
            if (!_isInRewardState)
            {
                Move(_currentScoreText.Node.AnchoredMoveTo(ScoreAside, MoveDuration));
                // The reward is placed and made transparent before its blink starts, so it fades
                // in at its own spot and not where an earlier merge left it.
                _rewardScoreText.Node.AnchoredPosition = RewardAside;
                _rewardScoreCanvasGroup.Alpha = 0;
                _rewardScoreBlinkAnimation.Restart();
            }
        }
        else if (session.GetMovingResourceReactiveProperty(SessionResourceTypes.Stars).Value == 0)
        {
            // Reached only when no stars are in flight. While some are, the labels keep their
            // places, because the stars' arrival will merge them through CountStars.
            _rewardScoreBlinkAnimation.Pause();
            Move(new Sequence()
                .Append(_rewardScoreCanvasGroup.FadeTo(0, FadeDuration))
                .Join(_currentScoreText.Node.AnchoredMoveTo(Middle, MoveDuration)));
        }

        _isInRewardState = reward > 0;
    }

    /// <summary>The two numbers run together and become the new score, which includes the stars that still fly.</summary>
    private void CountStars(Session session)
    {
        if (_rewardAnimationPlaying || session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value <= _currentScore)
            return;

        _rewardAnimationPlaying = true;
        // Takes the whole count at once. With 40 shown and 5 stars flying, the first landing may
        // raise the property to 41 while the count is 45. The label then goes straight to 45, and
        // the later values 42 to 45 start no further merge.
        _currentScore = session.GetResourceCount(SessionResourceTypes.Stars);
        // The numbers meet in the middle after half a second. There ShowScoreAlone hides the
        // reward and writes the new score, so the swap happens while they overlap, and the score
        // swells and shrinks for 0.3 seconds each.
        Move(new Sequence()
            .Append(_currentScoreText.Node.AnchoredMoveTo(Middle, MoveDuration).Ease(Ease.InBack))
            .Join(_rewardScoreText.Node.AnchoredMoveTo(Middle, MoveDuration).Ease(Ease.InBack))
            .Append(ShowScoreAlone)
            .Append(_currentScoreText.Node.ScaleTo(1.3f, FadeDuration).Ease(Ease.InCubic))
            .Append(_currentScoreText.Node.ScaleTo(1, FadeDuration).Ease(Ease.InCubic))
            .OnComplete(() =>
            {
                (_rewardAnimationPlaying, _isInRewardState) = (false, false);
                // The flags are cleared first, or both calls would return at once. CountStars goes
                // first: if more stars came meanwhile, it starts another merge and ShowReward
                // steps back; otherwise ShowReward displays the reward that is pending now.
                CountStars(session);
                ShowReward(session);
            }));
    }

    private void ShowScoreAlone()
    {
        _rewardScoreBlinkAnimation.Pause();
        _rewardScoreCanvasGroup.Alpha = 0;
        _currentScoreText.Text = $"<sprite index=0> {_currentScore}";
    }

    private void Move(Tween tween)
    {
        // The old tween is killed because it may move the same labels, and two at once would pull
        // them to different places.
        _moving?.Kill();
        _moving = tween.TiedTo(this);
    }
}
