using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Features.Production;

/// <summary>Keeps a building for every placed tile with quest data, measures its area, and gives it the discounted level targets.</summary>
public abstract class BuildingManagerBase<TConfig, TBuilding> : ToggleManagerBase<TConfig>
    where TConfig : ToggleManagerConfigBase, new()
    where TBuilding : ProductionBuilding
{
    protected readonly ReactiveList<TBuilding> _buildings = new();
    [Peer] protected GameManager _gameManager = null!;
    [Peer] protected GridBehaviour _gridBehaviour = null!;
    [Peer] protected TilesHand _tilesHand = null!;
    [Peer] protected TileGenerator _tileGenerator = null!;
    [Peer] protected CoversManager _coversManager = null!;

    private readonly List<IProdProgressDiscount> _progressDiscounts = [];

    /// <summary>The level targets after the discounts.</summary>
    protected IReadOnlyList<int> DefaultLevelProgression { get; private set; } = [];

    /// <summary>It is measured, but not placed yet.</summary>
    private bool IsTilePending => _gridBehaviour.CurrentGameHex.Value != null;

    /// <summary>The triangles of the area at a side of a tile.</summary>
    public int GetFillCount(GameHex gameHex, int sectorIndex) => _gridBehaviour.GetArea(gameHex, sectorIndex)?.Size ?? 0;

    /// <summary>Whether a tile can join the area of a building, and so fill its ring.</summary>
    public bool CanGrowWith(HexCoverData tile) =>
        _buildings.Any(building => !building.IsClosed.Value && tile.HasCompatibleCoverType(building.CoverType));

    /// <summary>Registers a discount until the next level starts. Registering it again, as an interrupted load does, changes nothing.</summary>
    public void AddProgressDiscount(IProdProgressDiscount discount)
    {
        if (_progressDiscounts.Contains(discount))
            return;

        _progressDiscounts.Add(discount);
        UpdateLevelProgressListsWithDiscount();
    }

    /// <summary>
    /// Works the targets out anew, for tiles to come and for the levels that the buildings have not passed. Those that are reached
    /// by it are paid at once: there may be no tile left whose placement would pay them.
    /// </summary>
    public void UpdateLevelProgressListsWithDiscount()
    {
        DefaultLevelProgression = BuildingRules.Discount(GetLevelTargets(), _progressDiscounts);
        foreach (TBuilding building in _buildings)
            building.TakeTargets(_gridBehaviour, DefaultLevelProgression);
        if (_gameManager.GameState.Value == GameStates.Game)
            PayReachedLevels();
    }

    /// <summary>
    /// Makes a building of a tile that is new on the board, and pays nothing. Its progress counts from the area that the tile lies in now.
    /// Does nothing for a tile without quest data.
    /// </summary>
    public void TryToCreateBuilding(GameHex gameHex)
    {
        if (gameHex.HexCoverData?.HexQuestData is not { } quest)
            return;

        quest.StartProgress = GetFillCount(gameHex, 0);
        TBuilding building = CreateBuilding(gameHex, quest);
        building.Begin(_gridBehaviour, DefaultLevelProgression);
        _buildings.Add(building);
    }

    /// <summary>Pays the levels that the buildings have reached, and makes their measured progress the applied one.</summary>
    public abstract void ApplyProduction();

    /// <summary>The configured level targets, without discounts.</summary>
    protected abstract IReadOnlyList<int> GetLevelTargets();

    protected abstract TBuilding CreateBuilding(GameHex gameHex, HexQuestData quest);

    protected abstract void RestoreSpawnState(Session session);

    /// <summary>Drops what perks and boosters have registered.</summary>
    protected virtual void ForgetModifiers()
    {
        _progressDiscounts.Clear();
        UpdateLevelProgressListsWithDiscount();
    }

    protected override void OnWake()
    {
        base.OnWake();

        // Also while the feature is off: perks and boosters register then too.
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.OnSessionPreparedAsObservable().Subscribe(Prepare).AddTo(_toggleCompositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(_ => PayReachedLevels()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnHexGridUpdatedAsObservable().Subscribe(_ => MeasureAll()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(OnTilePlaced).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(OnTileRemoved).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnLandChanged.Subscribe(_ => ApplyProduction()).AddTo(_toggleCompositeDisposable);
        UpdateLevelProgressListsWithDiscount();

        if (_gameManager is { GameState.Value: GameStates.Game, Session.Value: { } running })
        {
            _gameManager.CancelGameHexManipulation(); // A pending tile would count as applied, and never pay.
            Prepare(running);
        }
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        _buildings.Clear();
    }

    private void FollowGameState(GameStates state)
    {
        if (state is GameStates.LevelStart or GameStates.LevelEnd or GameStates.MainMenu)
            _buildings.Clear();
        if (state == GameStates.Game && IsEnabled() && _buildings.Count == 0)
            FindBuildings(); // The player may carry on in a level that has ended.
        if (state == GameStates.LevelStart)
            ForgetModifiers();
    }

    private void Prepare(Session session)
    {
        _buildings.Clear();
        FindBuildings();
        RestoreSpawnState(session);
    }

    private void FindBuildings()
    {
        foreach ((_, GameHex hex) in _gridBehaviour.GameHexes)
        {
            if (hex.HexCoverData?.HexQuestData is not { } quest)
                continue;

            TBuilding building = CreateBuilding(hex, quest);
            building.Resume(_gridBehaviour, DefaultLevelProgression);
            _buildings.Add(building);
        }
    }

    /// <summary>For levels that are reached without a placement, as when their targets have dropped.</summary>
    private void PayReachedLevels()
    {
        if (!IsTilePending && _buildings.Any(static building => building.LevelsDue > 0))
            ApplyProduction();
    }

    private void OnTilePlaced(GameHex hex)
    {
        if (hex.HexCoverData?.HexQuestData is not { } quest)
            return;

        quest.Unplaced = false;
        TryToCreateBuilding(hex);
    }

    private void OnTileRemoved(GameHexEraseData removed)
    {
        if (_buildings.FirstOrDefault(building => building.GridPos == removed.HexCoord) is { } erased)
            _buildings.Remove(erased);
    }

    private void MeasureAll()
    {
        foreach (TBuilding building in _buildings)
            building.Measure(_gridBehaviour);
    }
}
