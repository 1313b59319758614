using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level as a token over the map. A tap offers to play it.</summary>
public sealed class LevelItem : LevelItemBase, IInteractable
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private VibrationsManager _vibrationsManager = null!;
    private SaveManager _saveManager = null!;
    private PopupManager _popupManager = null!;
    private GoalsManager _goalsManager = null!;
    private LevelStates _levelState;
    private StateConfig? _shownConfig;
    private LevelItemVisualBase? _currentVisual;
    private CancellationTokenSource? _cancellationTokenSource;
    private Tween? _tweenerAnimation;

    /// <summary>What a level can look like.</summary>
    public enum States
    {
        Locked = 0,
        Unlocked = 1,
        Started = 2,
        Completed = 3,
    }

    public required SceneObject VisualRoot { get; init; }

    public required IReadOnlyList<StateConfig> StateConfigs { get; init; }

    /// <summary>Seconds for which the old state still shows during a state change.</summary>
    public float StateChangeDuration { get; init; } = 2;

    public SoundPlacements LevelLockedSound { get; init; } = SoundPlacements.LEVEL_LOCKED;

    public override void Init(Level level, Vector3 originWorldPos, int chunkIndex, string nodeId)
    {
        base.Init(level, originWorldPos, chunkIndex, nodeId);
        // The map may be laid out while it is hidden, when its components don't wake.
        World world = Runtime.Current.World;
        _vibrationsManager = world.Require<VibrationsManager>();
        _saveManager = world.Require<SaveManager>();
        _popupManager = world.Require<PopupManager>();
        _goalsManager = world.Require<GoalsManager>();

        level.State.Subscribe(ChangeVisualState).AddTo(_compositeDisposable);
        // Leaving a level saves it, so it can be continued.
        _saveManager.OnSessionSavedAsObservable()
            .Where(info => info.LevelType == level.LevelType && info.LevelId == level.Id)
            .Subscribe(_ => Refresh())
            .AddTo(_compositeDisposable);
        // A lost level is no longer saved.
        _saveManager.SaveCallAsObservable().Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
    }

    public void Interact() => OnPlayButtonPressed();

    public void OnPlayButtonPressed()
    {
        if (_levelState != LevelStates.Locked)
        {
            _vibrationsManager.TriggerHapticType(GameHapticTypes.LightImpact);
            _popupManager.Open<StartLevelPopupBase, StartLevelPopupArgs>(StartLevelPopupArgs.Of(Level, _saveManager));
            return;
        }

        _tweenerAnimation?.Rewind();
        _tweenerAnimation?.Kill();
        _tweenerAnimation = Object.ShakeScale(0.3f, 0.3f);
        SoundManager.Instance.PlaySound(LevelLockedSound);
    }

    public void ChangeVisualState(LevelStates target)
    {
        _levelState = target;
        _currentVisual?.ReturnToPool();
        _currentVisual = null;
        _shownConfig = FindConfig();
        if (_shownConfig == null)
            return;

        _currentVisual = Pool.Instance.CreateObject(_shownConfig.Prefab, VisualRoot);
        _currentVisual!.Object.LocalScale = Vector3.One;
        _currentVisual.Init(Level, _goalsManager.IsEnabled());
    }

    public override void PlayStateTransition(LevelStates from, LevelStates to)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = new CancellationTokenSource();
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(Play(_cancellationTokenSource.Token)));

        async Task Play(CancellationToken token)
        {
            ChangeVisualState(from);
            await Wait.Seconds(StateChangeDuration, token);
            ChangeVisualState(to);
        }
    }

    protected override void OnDestroy()
    {
        _cancellationTokenSource?.Cancel();
        _tweenerAnimation?.Kill();
        _compositeDisposable.Dispose();
    }

    private void Refresh()
    {
        if (FindConfig() != _shownConfig)
            ChangeVisualState(_levelState);
    }

    private StateConfig? FindConfig()
    {
        States state = _levelState switch
        {
            LevelStates.Unlocked => _saveManager.GetLevelSaveEntry(Level.LevelType, Level.Id) != null ? States.Started : States.Unlocked,
            LevelStates.Complete => States.Completed,
            _ => States.Locked,
        };
        return StateConfigs.FirstOrDefault(config => config.LevelType == Level.LevelType && config.State == state);
    }

    public sealed record StateConfig(LevelTypes LevelType, States State, ITemplate<LevelItemVisualBase> Prefab);
}
