using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Flow.Save;

/// <summary>
/// Keeps the running level so that it can be played on: when it begins, every now and then, and whenever the player may be about
/// to leave. A save always holds the whole level; what happened since the last one is lost when the process is killed.
/// </summary>
/// <remarks>
/// What a level gives to the player's wallet, or takes from it, is stored together with the level: otherwise a killed process
/// would leave a level that pays the same once more, or has lost what was spent in it.
/// </remarks>
public sealed partial class SaveManager : Component
{
    private const string SaveKey = "Save";

    /// <summary>Payments come in shares. In seconds after the last one.</summary>
    private const float WalletDelay = 1;

    private readonly EventStream<Unit> _saveCall = new();
    private readonly EventStream<SessionInfo> _onSessionSaved = new();
    private readonly EventStream<string> _onSessionCleared = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private CameraController _cameraController = null!;
    private List<ISavedWithLevel> _features = [];
    [Peer] private MovingPointsController _movingPointsController = null!;
    private IDisposable? _autoSave;
    private IDisposable? _walletSave;

    public SaveManagerConfig Config
    {
        get => field ??= ConfigAssets.Get<SaveManagerConfig>();
        set;
    }

    /// <summary>Nothing is saved unless it is forced: while a level is built, and when all is about to be wiped.</summary>
    public bool SaveBlocked
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            GameDebug.Log($"SaveBlocked: {value}");
        }
    }

    private static Preferences Store => Runtime.Current.Preferences;

    /// <summary>The running level was saved, or its save was deleted.</summary>
    public Observable<Unit> SaveCallAsObservable() => _saveCall;

    public Observable<SessionInfo> OnSessionSavedAsObservable() => _onSessionSaved;

    /// <summary>A level was lost, and nothing of it is kept.</summary>
    public Observable<string> OnSessionClearedAsObservable() => _onSessionCleared;

    public bool IsSavingAllowed()
    {
        GameStates state = _gameManager.GameState.Value;
        if (SaveBlocked || state is GameStates.Spectator or GameStates.Editor or GameStates.LevelDeconstruction)
            return false;

        // Whoever has won a level can build on in it, however often it is ended. A lost one is over.
        return state != GameStates.LevelResults || _gameManager.Session.Value is { IsComplete.Value: true };
    }

    /// <summary>Saves a level that is played, at once. One that is lost is forgotten.</summary>
    public void SaveProgress()
    {
        FinishWriting();
        if (_gameManager.GameState.Value is not (GameStates.Game or GameStates.LevelResults))
            return;

        if (_gameManager.GameState.Value == GameStates.Game || IsSavingAllowed())
            SaveCurrentLocation(force: false);
        else if (_gameManager.Session.Value is { } session)
            Clear(session);
        _saveCall.Raise(Unit.Default);
    }

    /// <summary>Players often close the program during an advertisement.</summary>
    public void TryToSaveBeforeAd()
    {
        if (Settings.game_save_mode <= 0)
            return;

        GameDebug.Log("Auto Save before Ad");
        SaveProgress();
    }

    /// <summary>Stores the values that wait for the level's next save now, together with the level.</summary>
    public void StoreHeldValues()
    {
        FinishWriting();
        if (_walletSave != null)
            StoreEverything();
    }

    /// <summary>The next start of the program begins in the main menu.</summary>
    public void ForgotCurrentGame() => Store.Delete(SaveKey);

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    protected override void OnWake()
    {
        _features = Runtime.Current.World.FindAll<ISavedWithLevel>(includeInactive: true);
        AppEvents app = Runtime.Current.Events;
        app.Paused += SaveOnPause;
        app.Focused += SaveOnFocus;
        app.Quitting += SaveOnQuit;
    }

    protected override void OnStart()
    {
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);
        // From now on this level is the one to go on with, not what was played before.
        _gameManager.OnSessionStartedAsObservable().Where(static session => !session.CreatedFromSave)
            .Subscribe(_ => SaveInBackground())
            .AddTo(_compositeDisposable);
        GameModel.OnGameResourceSetAsObservable().Subscribe(_ => SaveWithWallet()).AddTo(_compositeDisposable);
        GameModel.OnUnlockAsObservable().Subscribe(_ => SaveWithWallet()).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        AppEvents app = Runtime.Current.Events;
        app.Paused -= SaveOnPause;
        app.Focused -= SaveOnFocus;
        app.Quitting -= SaveOnQuit;
        _autoSave?.Dispose();
        FinishWriting();
        ReleaseWallet();
        _compositeDisposable.Dispose();
    }

    private void SaveOnPause(bool isPaused)
    {
        if (isPaused)
            SaveOnQuit();
    }

    private void SaveOnFocus(bool isFocused)
    {
        if (!isFocused)
            StoreEverything();
    }

    private void SaveOnQuit()
    {
        _movingPointsController.LandAll();
        StoreEverything();
    }

    private void StoreEverything()
    {
        SaveProgress();
        ReleaseWallet();
    }

    private void FollowGameState(GameStates state)
    {
        FinishWriting();
        SaveBlocked = state == GameStates.LevelStart;
        _autoSave?.Dispose();
        if (state == GameStates.LevelResults)
            SaveProgress();
        if (state is GameStates.LevelResults or GameStates.MainMenu)
            ReleaseWallet();
        else if (state == GameStates.Game && Settings is { game_save_mode: >= 1, game_save_auto_inerval: >= 1 and var interval })
            _autoSave = Runtime.Current.Timers.Every(interval, () => SaveByTimer(interval), realTime: true);
    }

    private void SaveByTimer(int interval)
    {
        GameDebug.Log($"Auto Save by timer: {interval} seconds");
        SaveInBackground();
    }

    private void SaveWithWallet()
    {
        if (_gameManager.GameState.Value != GameStates.Game)
            return;

        if (_walletSave == null)
            Store.Hold();
        _walletSave?.Dispose();
        _walletSave = Runtime.Current.Timers.After(WalletDelay, SaveInBackground, realTime: true);
    }

    private void ReleaseWallet()
    {
        if (_walletSave == null)
            return;

        _walletSave.Dispose();
        _walletSave = null;
        Store.Release();
    }

    private void Clear(Session session)
    {
        Store.Delete(Session.GetSessionSaveKey(session.Guid));
        Store.Delete(SaveKey);
        Store.Delete(Level.GetLevelSaveKey(session.LevelType, session.Id));
        GameDebug.Log($"Clearing save!!! {session.LevelType}-{session.Id}");
        _onSessionCleared.Raise(session.Guid);
    }
}
