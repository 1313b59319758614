using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// Entering and leaving a level. Each load takes some time, and a newer one silently cancels one that is still running.
/// </summary>
public sealed partial class GameManager
{
    public const string PredefineKey = "predefine";
    public const string RegionsKey = "regions";

    private readonly EventStream<Session> _onSessionPreparing = new();
    private readonly EventStream<Session> _onSessionPrepared = new();
    private readonly EventStream<Session> _onSessionStarted = new();
    private readonly List<IPredefineProcessor> _predefineProcessors = [];
    private CancellationTokenSource? _loadingCancellationTokenSource;

    /// <summary>The level that the player has last begun to leave.</summary>
    private Session? _leftSession;

    private (Session? Session, LevelPredefineData? Layout) _sessionLayout;

    /// <summary>The old board is gone and the new one is about to be built.</summary>
    public Observable<Session> OnSessionPreparingAsObservable() => _onSessionPreparing;

    /// <summary>Raised when everything that the level begins with is in place.</summary>
    public Observable<Session> OnSessionPreparedAsObservable() => _onSessionPrepared;

    /// <summary>Raised when play begins.</summary>
    public Observable<Session> OnSessionStartedAsObservable() => _onSessionStarted;

    /// <summary>Registers a processor that lays out its part of every new level.</summary>
    public void AddPredefineProcessor(IPredefineProcessor processor)
    {
        if (!_predefineProcessors.Contains(processor))
            _predefineProcessors.Add(processor);
    }

    public void RemovePredefineProcessor(IPredefineProcessor processor) => _predefineProcessors.Remove(processor);

    /// <summary>The layout with which the current level began, or null. It is read once for each level.</summary>
    public LevelPredefineData? GetSessionLayout()
    {
        Session? session = _session.Value;
        if (_sessionLayout.Session != session)
            _sessionLayout = (session, _levelsManager.GetPredefineDataByKey(session?.GetCustomData().GetValueOrDefault(PredefineKey) ?? ""));
        return _sessionLayout.Layout;
    }

    public void StartLevel(LevelTypes levelType, int levelId, string adsInterstitialPlace, bool isContinue = false)
    {
        if (_levelsManager.GetOrCreateLevel(levelType, levelId) is { } level)
            StartLevel(level, adsInterstitialPlace, isContinue);
        else if (!TryRestartTestLevel(levelId))
            Log.Error($"StartLevel {levelType}-{levelId} error!!!");
    }

    /// <param name="adsInterstitialPlace">Where an advertisement may come before the level, or empty.</param>
    /// <param name="isContinue">Plays on from the last save, if there is one.</param>
    public void StartLevel(Level level, string adsInterstitialPlace, bool isContinue = false)
    {
        if (!TryWinBeforeLeaving())
            LoadBehindScreen(token => LeaveForLevel(level, adsInterstitialPlace, isContinue, token));
    }

    /// <summary>Plays on in an endless land.</summary>
    public void StartSavedEndless(SessionData sessionData) =>
        LoadBehindScreen(token => StartSavedLevel(sessionData, isSpectating: false, token));

    /// <summary>Goes on with a saved level, or only shows it. Without a tile in the hand it opens without free slots.</summary>
    public async Task StartSavedLevel(SessionData sessionData, bool isSpectating, CancellationToken token)
    {
        SessionSetup setup = SetUp(sessionData);
        await StartSession(setup, token, isSpectating || setup.InitialCovers.Count == 0 ? GridModes.ReadOnly : GridModes.Creating);
        if (_gameState.Value != GameStates.Game)
            return;

        if (isSpectating)
            StartSpectatorMode();
        else
            CheckIsItEnoughResourcesToPlay(); // The player may have left when the tiles ran out, or while the winning stars flew.
    }

    public void StartNewEndless(DifficultyTypes difficulty, GenerationRule generationRule, BiomeTypes biome)
    {
        int levelId = GameModel.GetIntParam(GameKeys.EndlessCounterKey, 0).Value;
        GameModel.SetIntParam(GameKeys.EndlessCounterKey, levelId + 1);
        LoadBehindScreen(token => StartSession(
            new SessionSetup
            {
                LevelType = LevelTypes.Endless,
                Id = levelId,
                Biome = biome,
                Difficulty = difficulty,
                Progress = GameModel.Progress,
                GenerationRule = generationRule,
                Tiles = _levelsManager.Config.GetTilesCountAtStart(levelId, LevelTypes.Endless),
            },
            token));
    }

    /// <summary>Shows the board without free slots, to be looked at only.</summary>
    public void StartSpectatorMode()
    {
        _gridBehaviour.ClearAllBoundCells();
        SetCreateMode(CreateModes.None);
        SetGameState(GameStates.Spectator);
    }

    /// <param name="showAdsInterstitial">Where an advertisement may come after the level, or empty.</param>
    public void ExitToMainMenu(string showAdsInterstitial)
    {
        if (!TryWinBeforeLeaving())
            LeaveToMainMenu(showAdsInterstitial);
    }

    /// <summary>Where the stars that still fly win the level, the player sees its results instead of leaving it.</summary>
    private bool TryWinBeforeLeaving()
    {
        _leftSession = _session.Value;
        bool canBeWon = _gameState.Value == GameStates.Game && _session.Value?.CanBeCompleted() == true;
        _movingPointsController.LandAll();
        return canBeWon && _session.Value!.CheckCompletion();
    }

    private async Task LeaveForLevel(Level level, string adsInterstitialPlace, bool isContinue, CancellationToken token)
    {
        if (_gameState.Value is GameStates.Game or GameStates.LevelEnd or GameStates.LevelDeconstruction)
        {
            MoveOnTo(GameStates.LevelDeconstruction);
            await Wait.Seconds(Config.LevelDeconstructDuration, token);
        }

        await ShowInterstitial(adsInterstitialPlace, token);
        if (isContinue && LoadSaved(level.LevelType, level.Id) is { } saved)
            await StartSavedLevel(saved, isSpectating: false, token);
        else
            await StartSession(SetUp(level), token);
    }

    private void LeaveToMainMenu(string showAdsInterstitial) => Load(async token =>
    {
        var progress = new ReactiveValue<float>();
        await ShowLoadingScreen(progress, token);
        // Save now: otherwise what the level earned since its last save would be earned again.
        GoOnAfter(SaveLeftLevel);
        MoveOnTo(GameStates.LevelDeconstruction);
        MoveOnTo(GameStates.MainMenu);
        _saveManager.ForgotCurrentGame();
        progress.Value = 1;
        await ShowInterstitial(showAdsInterstitial, token);
        await HideLoadingScreen(token);
        _isGameLoaded.Value = true;
    });

    /// <summary>Cancels the level load or exit that is in progress.</summary>
    public void CancelLoading()
    {
        if (_loadingCancellationTokenSource == null)
            return;

        GameDebug.LogWarning("CancelLoading called!!!");
        _loadingCancellationTokenSource.Cancel();
        _loadingCancellationTokenSource.Dispose();
        _loadingCancellationTokenSource = null;
    }

    /// <summary>Builds a level and begins it; one that fails leads back to the main menu.</summary>
    public async Task StartSession(SessionSetup setup, CancellationToken token, GridModes targetGridMode = GridModes.Creating)
    {
        try
        {
            await PrepareSession(setup, targetGridMode, token);
            if (!setup.CreatedFromSave)
                await ProcessPredefines(setup.CustomData, token);
            EnterLevel(GameStates.Game);
        }
        catch (Exception error) when (GameModel.SafeModeEnabled && !token.IsCancellationRequested)
        {
            Log.Error($"StartLevel error: {error}");
            LeaveToMainMenu(""); // Stars that would win the level can't: nothing follows it yet.
        }
    }

    private void GameStartAsync() => Load(async token =>
    {
        await Wait.NextFrame(token);
        SessionData? last = _saveManager.LoadLastGame(out bool isUnreadable);
        if (last != null && IsUnfinished(last))
        {
            if (last.IsCompleted)
                await ShowResults(last, token);
            else
                await StartSavedLevel(last, isSpectating: false, token);
            return;
        }

        if (GameModel.Progress == 0 && !isUnreadable)
        {
            StartLevel(LevelTypes.Main, 0, "", isContinue: true);
            return;
        }

        SetGameState(GameStates.MainMenu);
        await HideLoadingScreen(token);
        _isGameLoaded.Value = true;
    });

    /// <summary>For a level whose reward wasn't taken before the program ended. Its land opens without free slots.</summary>
    private async Task ShowResults(SessionData won, CancellationToken token)
    {
        await StartSession(SetUp(won), token, GridModes.ReadOnly);
        if (_session.Value is { State.Value: Sessions.Session.States.Win })
            GoToResults();
    }

    /// <summary>The level can be played on, or is won and hasn't paid yet.</summary>
    private bool IsUnfinished(SessionData saved) =>
        !saved.IsRewardReceived
        && (saved.IsCompleted ? !_levelsManager.GetRewardReceived(saved.LevelType, saved.Id) : SaveManager.CreateSessionInfo(saved).CanBePlayedOn());

    private void MoveOnTo(GameStates state) => GoOnAfter(() => SetGameState(state));

    private void SaveLeftLevel()
    {
        UpdateBestScore();
        _saveManager.SaveCurrentLocation(force: false);
    }

    /// <summary>Runs a step and logs its exception, so that a failure doesn't leave the player on the loading screen.</summary>
    private static void GoOnAfter(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Every way out of a level leads through here.</summary>
    private void Load(Func<CancellationToken, Task> flow)
    {
        PayLeftLevel();
        CancelLoading();
        _loadingCancellationTokenSource = new CancellationTokenSource();
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(flow(_loadingCancellationTokenSource.Token)));
    }

    /// <summary>The player sees what there was until the loading screen covers it.</summary>
    private void LoadBehindScreen(Func<CancellationToken, Task> flow) => Load(async token =>
    {
        await ShowLoadingScreen(token);
        await flow(token);
    });

    private SessionSetup SetUp(Level level)
    {
        Dictionary<string, string> customData = [];
        if (!string.IsNullOrWhiteSpace(level.Data.PredefineId))
            customData[PredefineKey] = level.Data.PredefineId;
        if (!string.IsNullOrWhiteSpace(level.Data.RegionsId))
            customData[RegionsKey] = level.Data.RegionsId;

        return new SessionSetup
        {
            LevelType = level.LevelType,
            Id = level.Id,
            Biome = level.Biome,
            Progress = GameModel.Progress,
            ScoreToWin = level.Data.ScoreToWin,
            GenerationRule = level.Data.GenRule,
            SoftReward = level.Data.SoftReward,
            HardReward = level.Data.HardReward,
            Tiles = _levelsManager.Config.GetTilesCountAtStart(level.Id, level.LevelType),
            IsCompleted = _levelsManager.GetLevelCompleted(level.LevelType, level.Id),
            IsRewardReceived = _levelsManager.GetRewardReceived(level.LevelType, level.Id),
            IsChestReceived = _levelsManager.GetChestReceived(level.LevelType, level.Id),
            CustomData = customData,
        };
    }

    private SessionSetup SetUp(SessionData saved)
    {
        Dictionary<string, string> customData = saved.Data ?? [];
        customData.GetIntValue(SaveManager.SessionSoftKey, out int soft);
        return new SessionSetup
        {
            Saved = saved,
            Guid = saved.Guid,
            LevelType = saved.LevelType,
            Id = saved.Id,
            Biome = (BiomeTypes)saved.Biome,
            Difficulty = saved.Difficulty,
            Progress = saved.Progress,
            ScoreToWin = saved.ScoreToWin,
            GenerationRule = saved.GenData?.Rule ?? _levelsManager.GetOrCreateLevel(saved.LevelType, saved.Id)?.Data.GenRule,
            SoftReward = saved.SoftReward,
            HardReward = saved.HardReward,
            Score = saved.Score,
            Tiles = saved.Tiles,
            Keys = saved.Keys,
            Soft = soft,
            Turn = saved.Turn,
            TimePlayed = saved.Time,
            ContinuesCount = saved.ContinuesCount,
            FocusInitial = new Vector3(saved.FocusPos.X, 0, saved.FocusPos.Y),
            ZoomInitial = saved.Zoom,
            InitialCovers = [.. saved.GenData?.Covers?.OfType<CoverData>() ?? []],
            IsCompleted = saved.IsCompleted,
            // The program may have been closed right after they were given.
            IsRewardReceived = saved.IsRewardReceived || _levelsManager.GetRewardReceived(saved.LevelType, saved.Id),
            IsChestReceived = saved.IsChestReceived || _levelsManager.GetChestReceived(saved.LevelType, saved.Id),
            CustomData = customData,
        };
    }

    private SessionData? LoadSaved(LevelTypes levelType, int levelId) =>
        _saveManager.GetLevelSaveEntry(levelType, levelId) is { } entry ? _saveManager.LoadSessionByGuid(entry.GUID) : null;

    private async Task PrepareSession(SessionSetup setup, GridModes targetGridMode, CancellationToken token)
    {
        SetGameState(GameStates.LevelStart);
        Session? before = _session.Value;
        var session = new Session(setup);
        GameDebug.Log($"Session created: {session}");
        _session.Value = session;
        before?.Dispose();

        await ShowLoadingScreen(token);
        _gridBehaviour.ClearGrid();
        ResetInputVariables();
        _onSessionPreparing.Raise(session);
        Runtime.Current.IsBuilding = true;
        try
        {
            await _gridBehaviour.RestartGrid(setup.Saved?.Grid, targetGridMode, token);
        }
        finally
        {
            Runtime.Current.IsBuilding = false;
        }

        // The loading screen still covers the way there.
        SetFocusPosition(session.FocusInitial);
        _cameraController.Open(session.ZoomInitial);
        await Wait.NextFrame(token);
        await HideLoadingScreen(token);
    }

    /// <summary>Runs all predefine processors concurrently.</summary>
    private async Task ProcessPredefines(IReadOnlyDictionary<string, string> customData, CancellationToken token)
    {
        string layoutId = customData.GetValueOrDefault(PredefineKey, "");
        LevelPredefineData? data = _levelsManager.GetPredefineDataByKey(layoutId);
        if (data == null && layoutId != "")
            Log.Error($"The layout {layoutId} is missing or can't be read. The level begins without it.");

        await Task.WhenAll(_predefineProcessors.ConvertAll(processor => processor.StartProcess(data)));
        token.ThrowIfCancellationRequested();
    }

    private void EnterLevel(GameStates state)
    {
        Session session = _session.Value!;
        _onSessionPrepared.Raise(session);
        SetGameState(state);
        _onSessionStarted.Raise(session);
        _isGameLoaded.Value = true;
    }

    private async Task ShowInterstitial(string place, CancellationToken token)
    {
        if (_monetizationManager.CanShowInterstitial(place))
            await _monetizationManager.ShowInterstitialAsync(place);
        token.ThrowIfCancellationRequested();
    }

    private Task ShowLoadingScreen(CancellationToken token) => ShowLoadingScreen(_gridBehaviour.LoadingProgress, token);

    private static async Task ShowLoadingScreen(ReadOnlyReactiveValue<float> progress, CancellationToken token)
    {
        await LoadingManager.Instance.ShowLoadingScreen(true, progress, token);
        token.ThrowIfCancellationRequested();
    }

    private static async Task HideLoadingScreen(CancellationToken token)
    {
        await LoadingManager.Instance.ShowLoadingScreen(false, null, token);
        token.ThrowIfCancellationRequested();
    }
}
