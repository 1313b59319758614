using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.MainMenu;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level that stands on the map. A tap offers to play it; each skin shows it in its own way.</summary>
public abstract class LevelItemBase : Component
{
    protected readonly CompositeDisposable _compositeDisposable = new();

    private VibrationsManager _vibrationsManager = null!;
    private SaveManager _saveManager = null!;
    private PopupManager _popupManager = null!;
    private GoalsManager _goalsManager = null!;
    private CancellationTokenSource? _cancellationTokenSource;

    public Level Level { get; private set; } = null!;

    /// <summary>Identifies it on the map, by its piece and its node name.</summary>
    public string LevelItemKey { get; private set; } = "";

    /// <summary>The point of the ground over which it floats.</summary>
    public Vector3 OriginWorldPos { get; private set; }

    /// <summary>
    /// Seconds for which the old state still shows during a state change, once the loading screen begins to go. Its tiles have
    /// half gone by then: the player sees the level open, and never takes an old one for the next.
    /// </summary>
    public float StateChangeDuration { get; init; } = 0.5f;

    public SoundPlacements LevelLockedSound { get; init; } = SoundPlacements.LEVEL_LOCKED;

    /// <summary>The state that is shown, which lags behind the level's during a transition.</summary>
    protected LevelStates LevelState { get; private set; }

    /// <summary>False for a level that was just won, while it still shows its old state.</summary>
    protected bool HasSave => LevelState == Level.State.Value && _saveManager.GetLevelSaveEntry(Level.LevelType, Level.Id) != null;

    protected bool IsGoalsActive => _goalsManager.IsEnabled();

    public static string GetLevelItemKey(int chunkIndex, string nodeId) => $"Chunk-{chunkIndex}__{nodeId}";

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(Level level, Vector3 originWorldPos, int chunkIndex, string nodeId)
    {
        Level = level;
        OriginWorldPos = originWorldPos;
        LevelItemKey = GetLevelItemKey(chunkIndex, nodeId);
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

    public void OnPlayButtonPressed()
    {
        if (LevelState != LevelStates.Locked)
        {
            _vibrationsManager.TriggerHapticType(GameHapticTypes.LightImpact);
            _popupManager.Open<StartLevelPopupBase, StartLevelPopupArgs>(StartLevelPopupArgs.Of(Level, _saveManager));
            return;
        }

        PlayLockedAnimation();
        SoundManager.Instance.PlaySound(LevelLockedSound);
        if (Level.Parent is { LevelType: LevelTypes.Main, State.Value: not LevelStates.Complete } parent)
            Runtime.Current.World.Find<MapWindow>()?.Explain(OriginWorldPos, Localization.LocalizeCode("level_locked", $"{parent.Id + 1}"));
    }

    public void ChangeVisualState(LevelStates target)
    {
        LevelState = target;
        ShowState();
    }

    /// <summary>Shows the old state for a while, and then the new one.</summary>
    public void PlayStateTransition(LevelStates from, LevelStates to)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = new CancellationTokenSource();
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(Play(_cancellationTokenSource.Token)));

        async Task Play(CancellationToken token)
        {
            ChangeVisualState(from);
            await Wait.Until(static () => !LoadingManager.Instance.HidesGame, token);
            await Wait.Seconds(StateChangeDuration, token);
            ChangeVisualState(to);
        }
    }

    protected override void OnDestroy()
    {
        _cancellationTokenSource?.Cancel();
        _compositeDisposable.Dispose();
    }

    /// <summary>Replaces the visual with that of <see cref="LevelState"/>.</summary>
    protected abstract void ShowState();

    /// <summary>Called when <see cref="HasSave"/> may have changed.</summary>
    protected abstract void Refresh();

    protected abstract void PlayLockedAnimation();
}
