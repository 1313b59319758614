using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>One goal in the HUD: its picture and its counter, or, in the counter's place, what the pending tile would add.</summary>
public sealed class GoalItemUI : UIElementBase
{
    public const float TooltipDuration = 2;

    public static readonly Vector2 Size = new(216, HudLooks.PillHeight);

    private const float IconSize = 50;
    private const float CompleteTooltipDelay = 1;
    private static readonly Vector2 StartPosition = new(-400, 0);

    private readonly EventStream<Unit> _tooltipButtonClicked = new();
    private UiNode _visualRoot = null!;
    private UiNode _icon = null!;
    private Label _counterText = null!;
    private Label _rewardText = null!;
    private Image _fill = null!;
    private GoalItemUIAnimations _animations = null!;
    private IGoalItemLogic? _logic;
    private BaseGoal? _goal;
    private Session? _session;
    private Tooltip? _currentTooltip;
    private IDisposable? _completedTooltipTimer;
    private bool _isTooltipAskedFor;
    private bool _isInRewardState;
    private bool _startAnimationFinished;

    public GoalType GoalType => _goal?.GoalType ?? GoalType.Unknown;
    public Observable<Unit> TooltipButtonClicked => _tooltipButtonClicked;

    /// <summary>The goal's tooltip found no room beside it, and lies below.</summary>
    public bool HasTooltipBelow => _currentTooltip.Alive() && _currentTooltip.State == TooltipState.Bottom;

    private static bool IsLessonSpeaking =>
        Runtime.Current.World.Require<TutorialController>().CurrentStep.Value?.CurrentTextBox is { IsHidden: false };

    /// <summary>The goal's picture, to which its points fly.</summary>
    public UiNode GetItemTransform() => _icon;

    public void Setup(BaseGoal goal, Session session)
    {
        (_goal, _session) = (goal, session);
        session.Biome.Subscribe(biome => GoalImage.Show(_icon, goal, biome)).AddTo(_compositeDisposable);
        _logic = GoalsManager.FindKind(goal.GoalType)!.CreateItemLogic(this, goal);
        _logic.Init(session);
        goal.CurrentProgress.Subscribe(_ => _animations.DoProgressIncreaseAnimation()).AddTo(_compositeDisposable);
        World world = Runtime.Current.World;
        world.Require<GameManager>().GameState.Where(static state => state != GameStates.Game).AsUnitObservable()
            .Merge(world.Require<TutorialController>().OnStepEnterAsObservable().AsUnitObservable())
            .Subscribe(_ => _currentTooltip.OrNone()?.Hide())
            .AddTo(_compositeDisposable);
        _visualRoot.AnchoredPosition = StartPosition;
    }

    /// <summary>Lets go of the goal. It may be called more than once.</summary>
    public void DeInit()
    {
        _logic?.DeInit();
        _completedTooltipTimer?.Dispose();
        _compositeDisposable.Dispose();
        _currentTooltip.OrNone()?.Object.Destroy();
    }

    public void PlayStartAnimation() => _visualRoot.AnchoredMoveTo(Vector2.Zero, 0.45f).Ease(Ease.OutBack).TiedTo(this);

    /// <summary>Explains the goal, and ends the item's entrance.</summary>
    /// <param name="column">All goals. A tooltip without room beside its goal lies below them.</param>
    public void ShowStartTooltip(UiNode column)
    {
        ShowTooltip(isAutoHide: true);
        if (HasTooltipBelow)
        {
            _currentTooltip!.Anchor = column;
            _currentTooltip.Arrow.SetActive(column.Children[^1] == Object); // Below the column it points at the last goal.
            _animations.DoProgressIncreaseAnimation();
        }

        EndEntrance();
    }

    /// <summary>From now on, reaching the goal shows a tooltip of its own.</summary>
    public void EndEntrance() => _startAnimationFinished = true;

    public void SetProgressText(int currentProgress, int targetProgress)
    {
        _counterText.Text = GoalTexts.Counter(currentProgress == 0 ? "<color=#FE4F5A>0</color>" : currentProgress, targetProgress);
        _fill.Fill = Math.Min(1, (float)currentProgress / Math.Max(1, targetProgress));
    }

    /// <summary>Shows what the pending tile would add, or the counter again when that is nothing.</summary>
    public void SetReward(int reward)
    {
        bool isShown = reward > 0;
        if (isShown)
            _rewardText.Text = $"+{reward}";
        if (isShown == _isInRewardState)
            return;

        _isInRewardState = isShown;
        if (isShown)
            _animations.DoToRewardAnimation();
        else
            _animations.DoToProgressAnimation();
    }

    public void SetCompleted(bool isCompleted)
    {
        if (!isCompleted)
            return;

        _animations.DoCompleteAnimation();
        if (!_startAnimationFinished)
            return;

        _completedTooltipTimer?.Dispose();
        _completedTooltipTimer = Runtime.Current.Timers.After(CompleteTooltipDelay, () => ShowTooltip(isAutoHide: true));
    }

    protected override void Build(UiNode root)
    {
        _visualRoot = root.AddChild("Slide").Fill();
        UiNode pill = _visualRoot.AddPill("Goal").Fill();
        Image background = pill.Require<Image>();
        background.TakesHits = true;
        pill.Add<Button>().Clicked.Subscribe(_ => OnTooltipClick());
        _icon = pill.AddChild("Icon").At(Align.Left, new Vector2(IconSize), new Vector2(10 + IconSize / 2, 0));
        _icon.Pivot = new Vector2(0.5f);

        UiNode slot = pill.AddChild("Slot").Fill(new Insets(62, 0, 14, 0));
        slot.Add<Mask>();
        UiNode counter = slot.AddChild("Counter").Fill();
        _counterText = counter.AddCounterText();
        _counterText.Node.Fill(new Insets { Bottom = 13 });
        _fill = counter.AddFill(height: 6);
        ((UiNode)_fill.Node.Parent!).AlongBottom(6, above: 8, sides: 10);
        _rewardText = slot.AddText("", Theme.Current.Title with { Color = Theme.Current.Accent });
        (_rewardText.Align, _rewardText.Wraps) = (Align.Center, false);

        UiNode check = pill.AddCheck().At(Align.BottomLeft, new Vector2(GoalLooks.CheckSize), new Vector2(54, 12));
        check.Pivot = new Vector2(0.5f);
        _animations = new GoalItemUIAnimations(background, counter, _rewardText.Node.Fill(), check);
    }

    /// <summary>A lesson may begin to speak some time after it has started.</summary>
    protected override void OnFrame()
    {
        if (!_isTooltipAskedFor && _currentTooltip.Alive() && IsLessonSpeaking)
            _currentTooltip.Hide();
    }

    protected override void OnDestroy()
    {
        DeInit();
        base.OnDestroy();
    }

    private void ShowTooltip(bool isAutoHide)
    {
        // When the last goal is reached the HUD fades, and a tooltip would be left alone on the screen.
        World world = Runtime.Current.World;
        if (_currentTooltip.Alive() || !_icon.IsActive || world.Require<GameManager>().GameState.Value != GameStates.Game)
            return;

        // A lesson's text box would cover a tooltip that the player has not asked for.
        if (isAutoHide && IsLessonSpeaking)
            return;

        _isTooltipAskedFor = !isAutoHide;
        bool isComplete = _goal!.IsComplete.Value;
        _currentTooltip = world.Require<TooltipManager>().ShowCustomUITooltip(
            isComplete ? TooltipTitleText.CompletedTemplate : TooltipTitleText.Template, (UiNode)Object, isAutoHide, TooltipDuration);
        if (_currentTooltip == null)
            return;

        _currentTooltip.SetText(GoalTexts.Description(_goal, _session!.Biome.Value, isComplete));
        _currentTooltip.Object.Require<TooltipTitleText>().SetTitle(GoalTexts.Title(_goal, _session!.Biome.Value));
        if (_currentTooltip.CoversHud())
            _currentTooltip.UseSettings(TooltipTitleText.SettingsBelow);
    }

    private void OnTooltipClick()
    {
        if (Runtime.Current.World.Require<TutorialController>().ContinueMessage())
            return;

        ShowTooltip(isAutoHide: false);
        _tooltipButtonClicked.Raise(Unit.Default);
    }
}
