/*
 * Subscribes to the hand, the grid, the super tiles and the session, and turns their events into
 * changes of Model. A tile put down shows its scheme as a preview, its removal cancels the
 * preview, and its placing applies the scheme, collects effects and may throw new ones. The level
 * flow loads the model through StartProcess or FillGrid, saves it through ExportGrid and empties
 * it through Clear. Work that is still waiting, such as openings and flights, has to be cancelled
 * whenever the session changes or the board is cleared.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>The rules of board effects. This part joins them to the board, to the level that is played and to its save.</summary>
public sealed partial class BoardEffectsController : IGridLayer, IPredefineProcessor, IDisposable
{
    /// <summary>
    /// Holds the subscriptions that last as long as the controller.
    /// </summary>
    private readonly CompositeDisposable _compositeDisposable = new();
    /// <summary>
    /// Holds the turn subscription of the current session and is emptied at each change of session.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private readonly BoardEffectsConfig _config;
    private readonly GameManager _gameManager;
    private readonly GridBehaviour _grid;
    private readonly LandInView _landInView;
    private readonly MonetizationManager _monetizationManager;
    private readonly CoversManager _coversManager;
    private readonly SuperTilesManager _superTilesManager;
    private readonly BoosterManager _boosterManager;

    public BoardEffectsController(BoardEffectsConfig config, World world)
    {
        _config = config;
        _gameManager = world.Require<GameManager>();
        _grid = world.Require<GridBehaviour>();
        _landInView = world.Require<LandInView>();
        _monetizationManager = world.Require<MonetizationManager>();
        _coversManager = world.Require<CoversManager>();
        _superTilesManager = world.Require<SuperTilesManager>();
        _boosterManager = world.Require<BoosterManager>();

        TilesHand hand = world.Require<TilesHand>();
        // Tiles can join the hand at either end, and both ways must give the tile its scheme.
        hand.OnTileAddedToTailAsObservable().Subscribe(AddSchemeToHandTile).AddTo(_compositeDisposable);
        hand.OnTileAddedToHeadAsObservable().Subscribe(AddSchemeToHandTile).AddTo(_compositeDisposable);
        _grid.OnGameHexRegisteredAsObservable().Subscribe(registered => OnTilePutDown(registered.GameHex)).AddTo(_compositeDisposable);
        _grid.OnGameHexRemovedAsObservable().Subscribe(OnTileRemoved).AddTo(_compositeDisposable);
        _grid.OnGameHexRotatedAsObservable().Subscribe(TurnScheme).AddTo(_compositeDisposable);
        _grid.OnBeforeGameHexPlaced.Subscribe(_ => OfferOpenPlaces()).AddTo(_compositeDisposable);
        _grid.OnGameHexPlacedAsObservable().Subscribe(OnTilePlaced).AddTo(_compositeDisposable);
        _superTilesManager.OnSuperTileCompletionAsObservable()
            .Subscribe(completion => TryToThrowSuper(completion.GridPos, completion.Key))
            .AddTo(_compositeDisposable);
        _grid.ConnectionResult.Subscribe(PriceMatches).AddTo(_compositeDisposable);
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// One instance serves the controller's whole life: loading refills it and Clear empties it, so
    /// references to it stay valid from level to level.
    /// </summary>
    public Model Model { get; } = new();

    /// <summary>
    /// Without a layout in the level data the model is left as it is. The locks must be in the
    /// model before the locked slots are removed.
    /// </summary>
    public Task StartProcess(LevelPredefineData? data)
    {
        if (data?.BoardEffectsSaveData is { } layout)
        {
            Model.FromSaveData(layout);
            RemoveLockedSlots();
        }

        return Task.CompletedTask;
    }

    public void FillGrid(GridData? gridData)
    {
        if (gridData?.BoardEffectsData is not { } saved)
            return;

        // The level may have been saved while an area was opening: its locks were gone, but not yet its empty cells.
        Model.FromSaveData(new SaveData { Hexes = saved.Hexes.FindAll(hex => hex.HasEffects()) });
        RemoveLockedSlots();
    }

    /// <summary>
    /// The model comes first, because AddFlyingEffects looks in the saved cells for the places
    /// where flights would land and adds to them.
    /// </summary>
    public void ExportGrid(GridData gridData)
    {
        gridData.BoardEffectsData = Model.ToSaveData();
        AddFlyingEffects(gridData.BoardEffectsData);
    }

    /// <summary>
    /// Waiting work is cancelled before the model is emptied, or a timer could later land an effect
    /// of the old level on the cleared board.
    /// </summary>
    public void Clear()
    {
        CancelDelayedWork();
        _currentScheme = null;
        Model.Clear();
    }

    /// <summary>
    /// Copies the keys, so a caller can go through them while the model changes. A cell counts as
    /// reserved as long as it is in the model, even when it has no effects left.
    /// </summary>
    public IReadOnlyCollection<HexCoord> GetReservedPositions() => [.. Model.Hexes.Keys];

    public bool IsHexPlaced(HexCoord gridPos) => Model.Hexes.ContainsKey(gridPos);

    public void Dispose()
    {
        // Flights are stopped first, so that no timer lands an effect on a model that has been
        // disposed.
        CancelDelayedWork();
        _sessionCompositeDisposable.Dispose();
        _compositeDisposable.Dispose();
        _onEffectThrown.Dispose();
        Model.Dispose();
    }

    private void FollowSession(Session? session)
    {
        // Clear disposes what is inside but leaves the container usable for the next session.
        // After Dispose it would at once dispose anything added to it.
        _sessionCompositeDisposable.Clear();
        CancelDelayedWork();
        if (session == null)
            return;

        // The first value is the turn at which the level begins or is resumed.
        session.Turn.Skip(1).Subscribe(_ => OnTurnCompleted()).AddTo(_sessionCompositeDisposable);
    }

    private void CancelDelayedWork()
    {
        _openings.Clear();
        ClearAllThrowingEffects();
    }

    /// <summary>
    /// Ignores registered hexes other than the pending tile. Effects leaves out placing effects, so
    /// what the scheme preview has just put on the cell does not by itself make it Collecting.
    /// </summary>
    private void OnTilePutDown(GameHex tile)
    {
        if (tile != _grid.CurrentGameHex.Value)
            return;

        ShowScheme(tile);
        if (Model.GetHex(tile.GridPos) is { Effects.Count: > 0 } hex)
            hex.SetState(Hex.States.Collecting);
    }

    /// <summary>
    /// Undoes OnTilePutDown. The rotation comes from the removal data, since the preview lies where
    /// the scheme fell at that rotation.
    /// </summary>
    private void OnTileRemoved(GameHexEraseData removed)
    {
        if (_currentScheme != null)
            CancelScheme(_currentScheme, removed.HexCoord, removed.SextantRotation, isRotation: false);
        Model.GetHex(removed.HexCoord)?.SetState(Hex.States.Normal);
    }

    /// <summary>
    /// The order matters: the scheme's effects are settled before collecting starts, and throwing
    /// comes last, once the tile's own effects on the board are done.
    /// </summary>
    private void OnTilePlaced(GameHex tile)
    {
        BreakBlocksAround(tile.GridPos);
        if (_currentScheme is { } scheme)
        {
            // Emptied before the scheme is applied, so that a tile removed meanwhile finds no
            // preview to cancel.
            _currentScheme = null;
            ApplylScheme(scheme, tile.GridPos, tile.SextantRotation.Value);
        }

        CollectEffects(tile.GridPos);
        TryToThrow(tile);
    }
}
