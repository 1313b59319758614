using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// The board of a level. It owns every hex on it and publishes what happens to them; others decide what the player may do, and
/// features lay their own things over it.
/// </summary>
public sealed partial class GridBehaviour : Component
{
    private const string CoverHighlightKey = "CoverHighlightEnabled";

    private readonly ReactiveMap<HexCoord, GameHex> _gameHexes = new();
    private readonly ReactiveValue<GameHex?> _currentGameHex = new();
    private readonly ReactiveValue<GridModes> _mode = new();
    private readonly ReactiveValue<float> _loadingProgress = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private UIManager _uiManager = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    [Peer] private GoalsManager _goalsManager = null!;
    [Peer] private VibrationsManager _vibrationsManager = null!;
    [Peer] private TargetsUI _targetsUI = null!;
    private BaseTargetsUiLogic[] _targetsUiLogics = [];
    private Vector3 _currentCellPos;

    public GridBehaviourConfig Config
    {
        get => field ??= ConfigAssets.Get<GridBehaviourConfig>();
        set;
    }

    /// <summary>All tiles on the board, the one that is being placed among them.</summary>
    public IReadOnlyReactiveMap<HexCoord, GameHex> GameHexes => _gameHexes;

    /// <summary>The tile that is being placed, or one that is chosen to be erased.</summary>
    public ReadOnlyReactiveValue<GameHex?> CurrentGameHex => _currentGameHex;

    public ReadOnlyReactiveValue<GridModes> Mode => _mode;

    /// <summary>How far the board has been built for a level, from 0 to 1.</summary>
    public ReadOnlyReactiveValue<float> LoadingProgress => _loadingProgress;

    /// <summary>Where a level begins on the empty board.</summary>
    public HexCoord StartGridPosition { get; private set; }

    /// <summary>Where tiles take no levels.</summary>
    public HashSet<HexCoord> ReservedHexCoords { get; } = [];

    /// <summary>The current tile; null if it has been destroyed.</summary>
    private GameHex? Current
    {
        get => _currentGameHex.Value.OrNone();
        set
        {
            _currentCellPos = value?.WorldPos ?? _currentCellPos;
            _currentGameHex.Value = value;
        }
    }

    /// <summary>The tile that has been put down and is not placed yet; null while one is chosen to be erased.</summary>
    private GameHex? Pending => Current is { MovingState.Value: not HexCellMovingStates.Placed } hex ? hex : null;

    public GameHex? GetGameHex(HexCoord gridPos) => _gameHexes.TryGetValue(gridPos, out GameHex? hex) ? hex : null;

    public bool IsGameHexExists(HexCoord gridPos) => _gameHexes.ContainsKey(gridPos);

    /// <summary>Where the tile that is being placed stands on the ground; without one, where the last one stood.</summary>
    public Vector3 GetCurrentCellPos() => _currentCellPos;

    public void SetStartGridPos(HexCoord hexCoord) => StartGridPosition = hexCoord;

    /// <summary>Does nothing once the board is in editor mode.</summary>
    public void ChangeMode(GridModes targetMode)
    {
        if (_mode.Value != GridModes.Editor)
            _mode.Value = targetMode;
    }

    public void ClearGrid()
    {
        _onBeforeGridClearing.Raise(Unit.Default);
        _land.Areas.Clear();
        _gridUsers.Clear();
        foreach (IGridLayer layer in _gridLayers.ToArray())
            layer.Clear();
        ClearAllBoundCells();
        foreach ((_, GameHex hex) in _gameHexes)
            DestroyHex(hex);
        _gameHexes.Clear();
        _highlighted.Clear();
        _land.Clear();
        _untoldLand.Clear();
        ReservedHexCoords.Clear();
        CleanPoi();
        if (Current == null)
            Current = null; // It may have been destroyed with the others.
        CleanMaxAreaStats();
        CleanPlacedCellStats();
        _loadingProgress.Value = 0;
    }

    protected override void OnWake()
    {
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
        _mode.Subscribe(mode => HideBoundHexes(mode != GridModes.Creating)).AddTo(_compositeDisposable);
        _currentGameHex.Subscribe(_ => RefreshMarkedSlots()).AddTo(_compositeDisposable);
        _tilesHand.CurrentTile.Subscribe(_ => RefreshMarkedSlots()).AddTo(_compositeDisposable);
        _tilesHand.Tiles.CountChanged.Subscribe(AllowCreating).AddTo(_compositeDisposable);
        _boosterManager.OnBoosterAdded().Subscribe(_ => RenewForecast()).AddTo(_compositeDisposable);
        _gameManager.CurGameHexRotationSextant.Subscribe(TurnCurrentHex).AddTo(_compositeDisposable);
        _gameManager.CurGameHexRotationEuler.Subscribe(SwingCurrentHex).AddTo(_compositeDisposable);
    }

    protected override void OnStart()
    {
        int defaultMode = (int)Config.GetCoverHighlightMode;
        GameModel.GetIntParam(CoverHighlightKey, defaultMode)
            .Where(mode => mode == (int)CoverHighlightMode.None)
            .Subscribe(_ => ClearAllHighlight())
            .AddTo(_compositeDisposable);

        _targetsUiLogics = [new PickupTargetsUiLogic(this), new RewardTargetsUiLogic(this)];
        _targetsUI.AddLogicComponents(_targetsUiLogics);
    }

    protected override void OnLateFrame()
    {
        UpdateHighlight();
        if (_gameManager.GameState.Value == GameStates.Game)
            TellLandChanges(); // A tile that has been taken back may have kept some waiting, but not one that was only moved.
    }

    protected override void OnDestroy()
    {
        _targetsUI.RemoveLogicComponents(_targetsUiLogics);
        _sessionCompositeDisposable.Dispose();
        _compositeDisposable.Dispose();
        EndStreams();
    }

    private static void DestroyHex(HexBase? hex)
    {
        if (!hex.Alive())
            return;

        hex.OnBeforeDestroy();
        hex.Object.Destroy();
    }

    private void AllowCreating(int tilesLeft)
    {
        // Tiles may land after the level has ended, or while the player chooses one to erase.
        if (tilesLeft <= 0)
            ChangeMode(GridModes.ReadOnly);
        else if (_mode.Value != GridModes.Removing && _gameManager.GameState.Value is not (GameStates.LevelEnd or GameStates.LevelResults))
            ChangeMode(GridModes.Creating);
    }

    private void FollowGameState(GameStates state)
    {
        switch (state)
        {
            case GameStates.Game:
                UpdateAllBoundCells();
                UpdateStartBoundHex(StartGridPosition);
                CalculateAdditionalBoundsSize();
                break;
            case GameStates.MainMenu:
                ClearPickups();
                break;
            case GameStates.LevelDeconstruction:
                _gridUsers.Clear();
                ClearPickups();
                Deconstruction();
                break;
        }
    }

    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        ClearGameHexesHideState();
        RebuildEnvironment(session);
        ReadOnlyReactiveValue<int>? tiles = session?.GetResourceReactiveProperty(SessionResourceTypes.Tiles);
        tiles?.Pairwise()
            .Where(static change => change.Previous < 1 != change.Current < 1)
            .Subscribe(_ => AllowCreating(tiles.Value))
            .AddTo(_sessionCompositeDisposable);
    }
}
