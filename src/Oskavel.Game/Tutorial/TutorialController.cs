using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Tutorial;

/// <summary>
/// Runs the lessons, one <see cref="TutorialStep"/> at a time, and stores which are completed. When several could start, the one
/// that was registered first does. A running step is stopped when its level ends or is left.
/// </summary>
public sealed partial class TutorialController : ToggleManagerBase<TutorialControllerConfig>
{
    private const string TutorialStatusKeyName = "TutorialCompleted";
    private const string HintsDisableKey = "HintsDisabled";

    private readonly List<TutorialStep> _steps = [];
    private readonly ReactiveValue<TutorialStep?> _currentStep = new();
    private readonly EventStream<TutorialStep> _onStepEnter = new();
    private readonly EventStream<TutorialStep> _onStepExit = new();
    private readonly EventStream<TutorialStep> _onStepComplete = new();
    private readonly ReactiveValue<bool> _cancelButtonDisabled = new();
    private readonly ReactiveValue<bool> _confirmButtonDisable = new();
    private readonly CancellationTokenSource _lifetime = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private UIManager _uiManager = null!;

    /// <summary>The steps that are always in the scene. They are registered whenever the controller is switched on.</summary>
    public IReadOnlyList<TutorialStep> BaseSteps { get; init; } = [];

    /// <summary>In the order of their registration.</summary>
    public IReadOnlyList<TutorialStep> Steps => _steps;

    /// <summary>Null between steps. One that is done stays here until its last words could be read.</summary>
    public ReadOnlyReactiveValue<TutorialStep?> CurrentStep => _currentStep;

    /// <summary>A tile can't be taken back.</summary>
    public ReadOnlyReactiveValue<bool> CancelButtonDisabled => _cancelButtonDisabled;

    /// <summary>A tile can't be confirmed.</summary>
    public ReadOnlyReactiveValue<bool> ConfirmButtonDisable => _confirmButtonDisable;

    public bool StepStartingAllowed => _currentStep.Value == null && IsEnabled();

    public Observable<TutorialStep> OnStepEnterAsObservable() => _onStepEnter;

    public Observable<TutorialStep> OnStepExitAsObservable() => _onStepExit;

    public Observable<TutorialStep> OnStepCompleteAsObservable() => _onStepComplete;

    /// <summary>The key of the stored flag that says whether a step is completed.</summary>
    public static string GetStepKeyName(string stepName) => $"{TutorialStatusKeyName}_{stepName}";

    public bool IsStepCompleted(string stepName) => GameModel.GetBoolParam(GetStepKeyName(stepName), false).Value;

    /// <summary>Creates and registers a step, unless it is completed. It may start inside this call.</summary>
    public void AddStep(ITemplate<TutorialStep>? template)
    {
        if (template != null && !IsStepCompleted(template.Prototype.StepName))
            RegisterStep(template.Create(Object));
    }

    /// <summary>
    /// Adds steps until the result is disposed. A feature that can be switched off calls this in <c>OnManagerEnabled</c> and adds
    /// the result to its <c>_toggleCompositeDisposable</c>.
    /// </summary>
    public IDisposable AddSteps(params IReadOnlyList<ITemplate<TutorialStep>> templates)
    {
        foreach (ITemplate<TutorialStep> template in templates)
            AddStep(template);
        return Disposable.Create(() =>
        {
            foreach (ITemplate<TutorialStep> template in templates)
                RemoveStep(template.Prototype.StepName);
        });
    }

    /// <summary>Destroys every step of this name. A running one undoes its switches first; no exit is published for it.</summary>
    public void RemoveStep(string stepName)
    {
        // When the whole scene ends there is nothing left to switch back.
        if (IsDestroyed)
            return;

        foreach (TutorialStep step in _steps.FindAll(step => step.StepName == stepName))
        {
            _steps.Remove(step);
            step.Abandon();
            step.Object.Destroy();
            if (step != _currentStep.Value)
                continue;

            SetMenuButtonsVisible(true);
            _currentStep.Value = null;
            TaskUtils.AvoidUnobserved(TryToStartNextStep());
        }
    }

    public void SetCancelButtonDisabled(bool isDisabled) => _cancelButtonDisabled.Value = isDisabled;

    public void SetCancelConfirmDisabled(bool isDisabled) => _confirmButtonDisable.Value = isDisabled;

    /// <summary>Answers a tap on something else than the message. See <see cref="TutorialTextBox.Continue"/>.</summary>
    public bool ContinueMessage(double pressedAt = double.PositiveInfinity) =>
        _currentStep.Value is { IsSeen: true, CurrentTextBox: { } box } && box.Continue(pressedAt);

    /// <summary>Where a point of the interface is seen on the tutorial layer; on its edge if the point is off the screen.</summary>
    public Vector3 ConvertUiWorldPosToTutorialWorldPos(Vector3 uiWorldPos) =>
        MathExt.GetWorldPosFromViewportPos((UiNode)Object, _uiManager.UiWorldPosToViewPortPos(uiWorldPos));

    internal void ReportStepStart(TutorialStep step)
    {
        _currentStep.Value = step;
        _onStepEnter.Raise(step);
        SetMenuButtonsVisible(_currentStep.Value == null); // A subscriber may have ended the step.
    }

    internal void ReportStepStop(TutorialStep step)
    {
        if (step != _currentStep.Value)
            return;

        SetMenuButtonsVisible(true);
        step.Leave(() => ReportExit(step));
    }

    internal void ReportStepComplete(TutorialStep? step)
    {
        if (step == null)
            throw new InvalidOperationException("ReportStepComplete: Tutorial step is Null!");

        foreach (string name in step.AutoCompleteSteps)
            _steps.Find(other => other.StepName == name && !other.Completed)?.CompleteStep();
        GameModel.SetBoolParam(GetStepKeyName(step.StepName), true);
        if (!GameModel.ApplicationIsQuitting)
            AnalyticsManager.Instance.TrackTutorialStep(step.StepName);
        _onStepComplete.Raise(step);
    }

    protected override void OnWake()
    {
        base.OnWake();
        Get<UICanvas>()?.SetUp(_uiManager.Camera);
    }

    protected override void OnStart()
    {
        base.OnStart();
        GameModel.SetBoolParam(HintsDisableKey, !Config.HintsEnabled);
    }

    protected override void OnDestroy()
    {
        _lifetime.Cancel();
        _lifetime.Dispose();
        base.OnDestroy();
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_tutorial_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        foreach (TutorialStep step in BaseSteps)
            RegisterStep(step);
        _gameManager.OnAfterGameStateChangedAsObservable()
            .Where(static state => state is GameStates.LevelEnd or GameStates.MainMenu)
            .Subscribe(_ => Interrupt())
            .AddTo(_toggleCompositeDisposable);
        _gameManager.Session.Subscribe(_ => Interrupt()).AddTo(_toggleCompositeDisposable);

        // The lessons have waited for them.
        _gameManager.Session.WhereNotNull()
            .Select(static session => session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Pairwise())
            .Switch()
            .Where(static tiles => tiles.Previous <= 0 && tiles.Current > 0)
            .Subscribe(_ => TaskUtils.AvoidUnobserved(TryToStartNextStep()))
            .AddTo(_toggleCompositeDisposable);
    }

    private void RegisterStep(TutorialStep step)
    {
        if (!step.Alive())
            return;

        if (!_steps.Contains(step))
            _steps.Add(step);
        step.Completed = IsStepCompleted(step.StepName);
        if (!step.Completed)
            step.Initialize();
    }

    private void Interrupt()
    {
        if (_currentStep.Value is not { } step)
            return;

        step.StopStep();
        if (step == _currentStep.Value) // Its last words belong to what is being left.
            step.LeaveAtOnce(() => ReportExit(step));
        SetCancelButtonDisabled(false);
    }

    private void ReportExit(TutorialStep step)
    {
        _currentStep.Value = null;
        _onStepExit.Raise(step);
        TaskUtils.AvoidUnobserved(TryToStartNextStep());
    }

    private void SetMenuButtonsVisible(bool isVisible)
    {
        _uiManager.SetSettingsButtonIsVisible(isVisible);
        _uiManager.SetMenuButtonIsVisible(isVisible);
    }

    private async Task TryToStartNextStep()
    {
        if (!IsEnabled())
            return;

        await Wait.NextFrame(_lifetime.Token);
        if (_currentStep.Value == null)
            _steps.Find(static step => !step.Completed && !step.LacksTiles && step.CanStartStep())?.TryToStartStep();
    }
}
