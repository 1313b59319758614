using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>The goals of the level in a column. They slide in one after another when it begins, and fade when the player builds on.</summary>
public sealed class GoalsPanelUI : UIElementBase
{
    private const float StartScenarioDelay = 0.1f;
    private const float StartScenarioGoalsDelay = 0.2f;
    private const float StartScenarioTooltipDelay = 1;

    /// <summary>The seconds in which a tooltip appears, is read and goes.</summary>
    private const float TooltipRound = GoalItemUI.TooltipDuration + 1;
    private const float Spacing = 10;

    private static readonly ITemplate<GoalItemUI> ItemTemplate = new UITemplate<GoalItemUI>();

    private readonly EventStream<Unit> _startScenarioComplete = new();
    private readonly List<GoalItemUI> _goalItems = [];
    private UiNode _root = null!;
    private Group _rootCanvasGroup = null!;
    private Tween? _scenario;
    private bool _startScenarioPlayed;
    private float _presentedAt;

    /// <summary>The level's goals have slid in and shown their tooltips.</summary>
    public bool IsPresented { get; private set; }

    /// <summary>The goals slide in, or the tooltips with which they begin can still be read.</summary>
    public bool IsPresenting => Runtime.Current.Clock.Time < _presentedAt;

    /// <summary>Makes a goal's picture grow and shrink until the result is disposed, for a lesson that points at it.</summary>
    public static IDisposable Pulse(UiNode icon)
    {
        Tween pulse = icon.ScaleTo(1.1f, 0.7f).Ease(Ease.InOutBack).Delay(0.5f).LoopForever(LoopKind.BackAndForth);
        return Disposable.Create(() =>
        {
            pulse.Kill();
            icon.LocalScale = Vector3.One;
        });
    }

    /// <summary>Raised once in a level, when its goals have been presented.</summary>
    public Observable<Unit> OnStartScenarioComplete() => _startScenarioComplete;

    /// <summary>The icon of the first goal of a kind; null if the level has no such goal.</summary>
    public UiNode? GetGoalItemUITransform(GoalType goalType) => _goalItems.Find(item => item.GoalType == goalType)?.GetItemTransform();

    protected override void Build(UiNode root)
    {
        root.SizeDelta = GoalItemUI.Size;
        _root = root.AddChild("Goals").Fill();
        _rootCanvasGroup = _root.Add<Group>();
    }

    /// <summary>A level that resumes may begin with a lesson that lights a goal, before the panel has started.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        var gameManager = world.Require<GameManager>();
        world.Require<GoalsManager>().GoalsReactiveProperty.Subscribe(goals =>
        {
            ShowGoals(goals, gameManager.Session.Value);
            FollowState(gameManager.GameState.Value);
        }).AddTo(_compositeDisposable);
        world.Require<TutorialController>().OnStepEnterAsObservable().Subscribe(_ => EndPresentation()).AddTo(_compositeDisposable);
        gameManager.GameState.Skip(1).Subscribe(FollowState).AddTo(_compositeDisposable);
    }

    private void ShowGoals(IReadOnlyList<BaseGoal> goals, Session? session)
    {
        _scenario?.Kill();
        foreach (GoalItemUI item in _goalItems)
        {
            item.DeInit();
            item.Object.Destroy();
        }

        _goalItems.Clear();
        _startScenarioPlayed = IsPresented = false;
        _root.SetActive(true);
        _rootCanvasGroup.Alpha = 1;
        if (goals.Count == 0)
            return;

        float step = GoalItemUI.Size.Y + Spacing;
        ((UiNode)Object).SizeDelta = GoalItemUI.Size with { Y = goals.Count * step - Spacing };
        foreach (BaseGoal goal in goals)
        {
            GoalItemUI item = ItemTemplate.Create(_root);
            ((UiNode)item.Object).At(Align.Top, GoalItemUI.Size, new Vector2(0, -step * _goalItems.Count));
            item.Setup(goal, session!);
            _goalItems.Add(item);
        }
    }

    private void FollowState(GameStates state)
    {
        if (state != GameStates.Game || _goalItems.Count == 0)
            return;

        _scenario?.Kill();
        _scenario = (_startScenarioPlayed ? StayOnLevelScenario() : StartScenario()).TiedTo(this);
        _startScenarioPlayed = true;
    }

    private Sequence StartScenario()
    {
        Sequence scenario = new Sequence().AppendPause(StartScenarioDelay);
        foreach (GoalItemUI item in _goalItems)
            scenario.Append(item.PlayStartAnimation).AppendPause(StartScenarioGoalsDelay);
        scenario.AppendPause(StartScenarioTooltipDelay).Append(() =>
        {
            ShowStartTooltips(_goalItems);
            IsPresented = true;
            _startScenarioComplete.Raise(Unit.Default);
        });
        _presentedAt = Runtime.Current.Clock.Time + scenario.Duration + TooltipRound;
        return scenario;
    }

    /// <summary>
    /// Shows them at once, beside their goals. One that finds no room there lets the next ones wait, unless a lesson waits for them to end.
    /// </summary>
    private void ShowStartTooltips(IReadOnlyList<GoalItemUI> items)
    {
        _presentedAt = Runtime.Current.Clock.Time + TooltipRound;
        for (int i = 0; i < items.Count; i++)
        {
            items[i].ShowStartTooltip(_root);
            if (!items[i].HasTooltipBelow)
                continue;

            GoalItemUI[] later = [.. items.Skip(i + 1)];
            if (Runtime.Current.World.Require<TutorialController>().CurrentStep.Value != null)
                EndEntrances();
            else if (later.Length > 0)
            {
                _scenario = new Sequence().AppendPause(TooltipRound).Append(() => ShowStartTooltips(later)).TiedTo(this);
                _presentedAt += TooltipRound;
            }

            return;
        }
    }

    /// <summary>After a lesson, tooltips that have waited for their turn would only repeat it.</summary>
    private void EndPresentation()
    {
        if (!IsPresented || !IsPresenting)
            return;

        _scenario?.Kill();
        _presentedAt = 0;
        EndEntrances();
    }

    /// <summary>Also of the goals whose tooltips won't come any more.</summary>
    private void EndEntrances() => _goalItems.ForEach(static item => item.EndEntrance());

    private Sequence StayOnLevelScenario() =>
        new Sequence().AppendPause(1).Append(_rootCanvasGroup.FadeTo(0, 0.5f)).Append(() => _root.SetActive(false));
}
