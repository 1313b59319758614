/*
 * Builds and runs the button that leaves a won level in which play continues. Each change of the
 * game's state hides it and may start a delay, after which SetEnabled slides the button in and
 * unfolds its plate. Arrive then starts the plate's floating, may reveal the score placeholder and
 * raises ButtonShown. While the button is enabled, confirmed placements are counted to bring up a
 * reminder tooltip from time to time.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The button that ends a level in which play goes on after the win.</summary>
public sealed class NextLevelComponent : UIElementBase
{
    public static readonly HudPiece Piece = new(HudPlaces.Left, Order: 100, new UITemplate<NextLevelComponent>());

    private const float ShowDelay = 1.5f, StepDuration = 0.5f;
    private const float OffScreenX = -500, PlaneLow = -70, PlaneHigh = -50;

    private static readonly Vector2 ButtonSize = new(256, 72);

    private readonly EventStream<Unit> _buttonShown = new();
    /// <summary>
    /// Assigning a new timer disposes the one before it, so at most one delayed appearance is
    /// pending.
    /// </summary>
    private readonly SerialDisposable _delay = new();
    private UiNode _visualRoot = null!;
    private UiNode _plane = null!;
    private Label _plateText = null!;
    private Button _nextLevelButton = null!;
    private NextLevelScorePlaceholder _scorePlaceholder = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GoalsManager _goalsManager = null!;
    [Peer] private TooltipManager _tooltipManager = null!;
    private Tween? _enableSequence;
    private Tween? _planeTween;
    /// <summary>
    /// Lets placements count only from the moment the button begins to appear.
    /// </summary>
    private bool _isEnabled;
    /// <summary>
    /// Placements since the button was enabled or since the last tooltip.
    /// </summary>
    private int _tooltipCounter;

    /// <summary>Holds the button with its plate and its score.</summary>
    public UiNode Center => _visualRoot;

    /// <summary>Raised when the button has arrived.</summary>
    public Observable<Unit> ButtonShown => _buttonShown;

    /// <summary>The level had been won and had paid before this play began.</summary>
    private bool IsFreePlay => _gameManager.Session.Value is { WasComplete: true, WasRewardReceived: true };

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(ButtonSize.X, 188);
        _visualRoot = root.AddChild("Way on").Fill();
        _scorePlaceholder = NextLevelScorePlaceholder.Template.Create(_visualRoot);

        // The plate hangs from this point and floats just above the button.
        UiNode hook = _visualRoot.AddChild("Hook").At(Align.Center, Vector2.Zero, new Vector2(0, 126));
        _plane = hook.AddBackground(Theme.Current.Pill.WithRadius(18), "Plate").At(Align.Center, new Vector2(150, 36));
        _plateText = _plane.AddText("", Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Ink });
        _plateText.Node.Fill();

        _nextLevelButton = _visualRoot.AddButton(
            Localization.LocalizeCode("next_level"), EndLevel, Theme.Current.Button with { Size = ButtonSize, IconSize = 30 }, "arrow-right");
        _nextLevelButton.Node.At(Align.Center, ButtonSize).Name = "End level";
    }

    protected override void OnWake()
    {
        base.OnWake();
        _delay.AddTo(_compositeDisposable);
        _gameManager.GameState.Subscribe(FollowState).AddTo(_compositeDisposable);
        _gameManager.OnCellPlacementConfirmedAsObservable().Where(_ => _isEnabled).Subscribe(_ => CountPlacement()).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Follows the game's state and not the session's, which stays Game when a level that was won before ends and is built on.
    /// </summary>
    private void FollowState(GameStates state)
    {
        // Hiding comes first for every state, even when the button is about to return, so each
        // appearance starts from the same pose.
        SetEnabled(false);
        // If the game leaves the Game state within the 1.5 seconds, this assignment drops the
        // pending timer and the button doesn't appear over another state.
        _delay.Disposable = state == GameStates.Game && _gameManager.Session.Value is { IsComplete.Value: true }
            ? Runtime.Current.Timers.After(ShowDelay, () => SetEnabled(true), realTime: true)
            : null;
    }

    private void SetEnabled(bool isEnabled)
    {
        _isEnabled = isEnabled;
        _visualRoot.SetActive(isEnabled);
        _scorePlaceholder.ResetAppearAnimation();
        _scorePlaceholder.Object.SetActive(false);
        // Both tweens must end before the start pose is set below, as a running one would go on
        // moving the plate or the button away from it.
        _enableSequence?.Kill();
        _planeTween?.Kill();
        if (!isEnabled)
            return;

        _tooltipCounter = 0;
        _plateText.Text = Localization.LocalizeCode(IsFreePlay ? "next_level_free_play" : "next_level_won");
        // The start pose: the plate is scaled to nothing and the button waits 500 units to the
        // left. The button slides in for half a second, the plate grows for another half, and
        // Arrive runs after one second.
        _plane.LocalScale = Vector3.Zero;
        _plane.AnchoredPosition = new Vector2(0, PlaneLow);
        _nextLevelButton.Node.AnchoredPosition = new Vector2(OffScreenX, 0);
        _enableSequence = new Sequence()
            .Append(_nextLevelButton.Node.AnchoredMoveXTo(0, StepDuration))
            .Append(_plane.ScaleTo(1, StepDuration))
            .OnComplete(Arrive)
            .TiedTo(this);
    }

    private void Arrive()
    {
        // Starts at PlaneLow, where SetEnabled put the plate, and swings between -70 and -50 until
        // SetEnabled kills it.
        _planeTween = _plane.AnchoredMoveYTo(PlaneHigh, 1.2f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth);
        if (_goalsManager.IsEnabled() || _gameManager.Session.Value is { WasComplete: true })
        {
            // Activated before Appear, so that the placeholder's OnEnable can fill in the numbers
            // that the animation unfolds.
            _scorePlaceholder.Object.SetActive(true);
            _scorePlaceholder.Appear();
        }

        _buttonShown.Raise(Unit.Default);
    }

    private void CountPlacement()
    {
        // With a period of 5, the first four placements return here, and the fifth shows the
        // tooltip and starts the count again. A period of 1 or less shows it for each placement.
        if (++_tooltipCounter < _gameManager.Config.NextLevelTooltipPeriod)
            return;

        _tooltipCounter = 0;
        _tooltipManager.ShowUITooltip(_nextLevelButton.Node, Localization.LocalizeCode("next_level_tooltip"));
    }

    /// <summary>There is nothing to celebrate on a board of a won level that was begun again and left as it was.</summary>
    private void EndLevel()
    {
        // Both conditions are needed to skip the results: a single turn in free play, or a win in
        // this play, leads to them.
        if (IsFreePlay && _gameManager.GetSessionTurnCount() == 0)
            _gameManager.ExitToMainMenu("ad_interstitial_lvlend");
        else
            _gameManager.GoToResults();
    }
}
