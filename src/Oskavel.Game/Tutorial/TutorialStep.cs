using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Tutorial;

/// <summary>
/// One thing that the player is shown, once. A step says when it may start, what makes it ask, and what it shows. It may be stopped at
/// any moment and start again later; its switches, timers and finger end by themselves then, so most steps need no code for that.
/// </summary>
/// <example>
/// <code>
/// public sealed class StarsTutorialStep : TutorialStep
/// {
///     public override bool CanStartStep() => IsPlaying &amp;&amp; Turn >= 3;
///
///     protected override void OnInitializeStep() => StartOn(_gameManager.OnTurnChangedAsObservable());
///
///     protected override void OnStepStarted()
///     {
///         base.OnStepStarted();
///         Switches.SetConfirmBar(false);
///         Highlight(_starCounter);
///         Say("tutorial_stars", then: CompleteStep);
///     }
/// }
///
/// // In the feature's list, or through TutorialController.AddSteps while its manager is on:
/// public override IReadOnlyList&lt;ITemplate&lt;TutorialStep&gt;&gt; TutorialSteps => [StepTemplate.Of&lt;StarsTutorialStep&gt;()];
/// </code>
/// </example>
public abstract partial class TutorialStep : Component
{
    private static readonly TimeSpan PopupRetryDelay = TimeSpan.FromSeconds(0.01);

    /// <summary>Seconds. A step may be between two messages, or its last one may still have to be read.</summary>
    private const float PatienceWithoutTiles = 2.5f;

    /// <summary>The subscriptions of <see cref="OnInitializeStep"/>. They end when the step is completed.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    /// <summary>Subscriptions, timers and routines that end whenever the step stops.</summary>
    protected readonly CompositeDisposable _runDisposable = new();

    [Peer] protected TutorialController _tutorialController = null!;
    [Peer] protected GameManager _gameManager = null!;
    [Peer] protected InputManager _inputManager = null!;
    [Peer] protected UIManager _uiManager = null!;
    [Peer] protected GridBehaviour _gridBehaviour = null!;
    [Peer] protected PopupManager _popupManager = null!;
    [Peer] protected CameraController _cameraController = null!;
    [Peer] protected LandInView _landInView = null!;
    protected Camera _uiCamera = null!;
    protected Camera _gameCamera = null!;

    private IDisposable? _popupWait;
    private bool _waitingForPopup;
    private bool _initialized;
    private float _timeWithoutTiles;

    /// <summary>The key under which its completion is stored; by default the name of its class.</summary>
    public string StepName
    {
        get => string.IsNullOrEmpty(field) ? Object.Name : field;
        init;
    } = "";

    /// <summary>The names of the steps that are completed together with this one, and before it.</summary>
    public IReadOnlyList<string> AutoCompleteSteps { get; init; } = [];

    /// <summary>The step is running.</summary>
    public bool Started { get; private set; }

    public bool Completed { get; set; }

    /// <summary>It needs tiles, and the player has none.</summary>
    internal bool LacksTiles =>
        NeedsTiles && IsPlaying && _gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Tiles) <= 0;

    protected TutorialSwitches Switches { get; } = new();

    /// <summary>A level is being played.</summary>
    protected bool IsPlaying => _gameManager.GameState.Value == GameStates.Game;

    /// <summary>The turn of the level; -1 without a level.</summary>
    protected int Turn => _gameManager.GetSessionTurnCount();

    /// <summary>The stars of the level, without those that still fly; 0 without a level.</summary>
    protected int Stars => _gameManager.Session.Value?.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value ?? 0;

    /// <summary>Publishes <see cref="Stars"/> for each new level, and at each change.</summary>
    protected Observable<int> StarsChanged => _gameManager.ObserveStars();

    /// <summary>True for a step that stops as soon as the player does what it asks for, and is completed later.</summary>
    protected virtual bool StopsWhenDone => false;

    /// <summary>
    /// True for most steps. Without tiles they don't begin, and one that only waits for the player stops and comes again: nobody could do
    /// what it asks for, and what may bring tiles waits until no step runs.
    /// </summary>
    protected virtual bool NeedsTiles => true;

    /// <summary>The type of the one popup that the step doesn't wait for, because it explains it; null for most steps.</summary>
    protected virtual Type? ExplainedPopup => null;

    private bool IsExplainedPopupOnTop => ExplainedPopup?.IsInstanceOfType(_popupManager.GetTopContext()?.GetView()) == true;

    /// <summary>The step's own condition. It is also asked whenever another step has stopped, so it reads the game's present state.</summary>
    public abstract bool CanStartStep();

    /// <summary>Starts the step if no other one runs and its condition holds. While popups are open, it is asked again after the last.</summary>
    public void TryToStartStep()
    {
        if (!_tutorialController.StepStartingAllowed || Completed || IsDestroyed || LacksTiles)
            return;

        if (_popupManager.IsBusy && !IsExplainedPopupOnTop)
            WaitForPopupsAndRetry();
        else if (!Started && CanStartStep())
            StartStep();
    }

    public void TryToStopStep()
    {
        if (Started)
            StopStep();
    }

    /// <summary>Stops a running step without completing it. Overrides call the base last.</summary>
    public virtual void StopStep()
    {
        if (!Started)
            return;

        Abandon();
        _tutorialController.ReportStepStop(this);
    }

    /// <summary>Stops the step if it runs, and stores that it never comes again.</summary>
    public virtual void CompleteStep()
    {
        _isDone = true;
        StopStep();
        if (!Completed)
        {
            Completed = true;
            CleanUp();
            Switches.UndoAll();
            _tutorialController.ReportStepComplete(this);
        }

        LogState("completed");
    }

    public void Initialize()
    {
        if (_initialized)
            return;

        OnInitializeStep();
        _initialized = true;
        if (Completed)
            CleanUp(); // A value that arrived inside its subscription has completed the step.
    }

    public void CleanUp()
    {
        if (!_initialized)
            return;

        OnCleanUpStep();
        _initialized = false;
    }

    /// <summary>Ends the run and undoes the switches, without a report to the controller.</summary>
    internal void Abandon()
    {
        bool wasStarted = Started;
        Started = false;
        _runDisposable.Clear();
        Switches.UndoAll();
        if (wasStarted)
            OnStepStopped();
    }

    /// <summary>Overrides call the base first, and then find their own peers.</summary>
    protected override void OnWake()
    {
        _uiCamera = _uiManager.Camera;
        _gameCamera = _cameraController.GetCamera()!;
    }

    protected override void OnDestroy()
    {
        _runDisposable.Dispose();
        _compositeDisposable.Dispose();
        _popupWait?.Dispose();
    }

    /// <summary>Runs once, when a step that is not completed is registered. The step may start inside it.</summary>
    protected virtual void OnInitializeStep()
    {
    }

    protected virtual void OnCleanUpStep() => _compositeDisposable.Clear();

    /// <summary>Overrides call the base first.</summary>
    protected virtual void OnStepStarted()
    {
        _visibility.Object.SetActive(true);
        if (!IsSeen)
            _visibility.Alpha = 0; // The player first sees where he is.
        _pictures.Show(true);
        LogState("started");
    }

    /// <summary>Runs after the switches are undone, also for a running step that is removed. Overrides call the base last.</summary>
    protected virtual void OnStepStopped()
    {
        _pictures.Show(false);
        DropOverlays();
        LogState("stopped");
    }

    /// <summary>Calls back at each value, until the step is completed.</summary>
    protected void On<T>(Observable<T> stream, Action<T> action) => stream.Subscribe(action).AddTo(_compositeDisposable);

    /// <summary>Asks to start at each value.</summary>
    protected void StartOn<T>(Observable<T> stream) => On(stream, _ => TryToStartStep());

    /// <summary>Stops the step at a value that arrives while it runs.</summary>
    protected void StopOn<T>(Observable<T> stream) => On(stream, _ => TryToStopStep());

    /// <summary>Completes the step at a value that arrives while it runs. If it has said nothing yet, it only stops, and comes again.</summary>
    protected void CompleteOn<T>(Observable<T> stream) => On(stream.Where(_ => Started), _ =>
    {
        if (HasSpoken)
            CompleteStep();
        else
            StopStep();
    });

    /// <summary>Calls back after a time, unless the step stops before. With 0, in the next frame.</summary>
    protected void After(float seconds, Action action) => Runtime.Current.Timers.After(seconds, action).AddTo(_runDisposable);

    /// <summary>Switches the input of the view and the board's free slots.</summary>
    protected void SetUiElements(bool isVisible)
    {
        Switches.SetViewInput(isVisible);
        Switches.SetSlots(isVisible);
    }

    protected void SetRecycleButtonEnabled(bool isEnabled) => Switches.SetRecycleButton(isEnabled);

    private void StopIfTilesAreOut()
    {
        bool isInVain = Started && LacksTiles && CurrentTextBox is not { WaitsForTap: true };
        _timeWithoutTiles = isInVain ? _timeWithoutTiles + Runtime.Current.Clock.DeltaTime : 0;
        if (_timeWithoutTiles > PatienceWithoutTiles)
            StopStep();
    }

    private void StartStep()
    {
        (Started, HasSpoken, _isDone) = (true, false, StopsWhenDone);
        _tutorialController.ReportStepStart(this);
        if (Started) // A subscriber of the controller may have ended it.
            OnStepStarted();
    }

    // The subscription stays after the retry, so the step is asked again whenever the last popup closes.
    private void WaitForPopupsAndRetry()
    {
        if (_waitingForPopup)
            return;

        _waitingForPopup = true;
        _popupWait?.Dispose();
        _popupWait = _popupManager.OpenedPopupsCount.Delay(PopupRetryDelay).Subscribe(_ =>
        {
            if (_popupManager.IsBusy)
                return;

            _waitingForPopup = false;
            TryToStartStep();
        });
    }

    private void LogState(string state) => GameDebug.Log($"Tutorial step {StepName}({Object.Name}) {state}");
}
