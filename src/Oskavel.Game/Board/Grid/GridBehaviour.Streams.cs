using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// The board's events. Each event is raised inside the step that causes it, and subscribers may call back into the board.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly EventStream<Unit> _onBeforeGridClearing = new();
    private readonly EventStream<GridData?> _onBeforeGridCreated = new();
    private readonly EventStream<GridData?> _onAfterGridCreated = new();
    private readonly EventStream<GameHexRegisterData> _onGameHexRegistered = new();
    private readonly EventStream<GameHex> _onBeforeGameHexPlaced = new();
    private readonly EventStream<GameHex> _onGameHexPlaced = new();
    private readonly EventStream<GameHex> _onAfterCellPlaced = new();
    private readonly EventStream<GameHex> _onLandChanged = new();
    private readonly EventStream<GameHex> _onAfterGameHexPlaced = new();
    private readonly EventStream<GameHexEraseData> _onGameHexRemoved = new();
    private readonly EventStream<HexCoord> _onGameHexTransmutation = new();
    private readonly EventStream<GameHexRotateData> _onGameHexRotated = new();
    private readonly EventStream<Unit> _onAfterGameHexRotated = new();
    private readonly EventStream<ConnectionResult> _onConnectionResults = new();
    private readonly EventStream<HexCoord> _onHexGridUpdated = new();
    private readonly EventStream<GameHex> _onHexCoverLevelChange = new();
    private readonly EventStream<bool> _onErasing = new();
    private readonly EventStream<CoverTypes> _onCoverTypeMaxAreaChanged = new();
    private readonly EventStream<Bounds> _onBoundsEncapsulated = new();
    private readonly EventStream<GameHex> _onHexBecameVisible = new();
    private readonly EventStream<GameHex> _onHexStateChanged = new();
    private readonly EventStream<Unit> _onGridUsersUpdated = new();

    /// <summary>The first step of a confirmation.</summary>
    public Observable<GameHex> OnBeforeGameHexPlaced => _onBeforeGameHexPlaced;

    /// <summary>
    /// A tile that has been placed, or that has turned into other land for good. Everything that counts the land follows this: no tile
    /// is pending when it is raised.
    /// </summary>
    public Observable<GameHex> OnLandChanged => _onLandChanged;

    /// <summary>
    /// The last step of a confirmation: the tile has been removed from the hand. While <see cref="OnAfterGameHexPlacedAsObservable"/> is
    /// raised, the hand still holds it.
    /// </summary>
    public Observable<GameHex> OnAfterGameHexPlaced => _onAfterGameHexPlaced;

    /// <summary>The box around the placed tiles, whenever a tile has joined it.</summary>
    public Observable<Bounds> OnBoundsEncapsulated => _onBoundsEncapsulated;

    public Observable<GameHex> OnHexBecameVisible => _onHexBecameVisible;
    public Observable<GameHex> OnHexStateChanged => _onHexStateChanged;

    /// <summary>Raised before anything is cleared.</summary>
    public Observable<Unit> OnBeforeGridClearingAsObservable() => _onBeforeGridClearing;

    /// <summary>Raised when the board is empty, with the data that it will be filled from, or null.</summary>
    public Observable<GridData?> OnBeforeGridCreatedAsObservable() => _onBeforeGridCreated;

    public Observable<GridData?> OnAfterGridCreatedAsObservable() => _onAfterGridCreated;

    /// <summary>Raised when a tile is registered, pending or placed. Not raised while a saved board is restored.</summary>
    public Observable<GameHexRegisterData> OnGameHexRegisteredAsObservable() => _onGameHexRegistered;

    /// <summary>Raised when a tile is placed; areas, slots, bounds and counts are already updated.</summary>
    public Observable<GameHex> OnGameHexPlacedAsObservable() => _onGameHexPlaced;

    /// <summary>
    /// The same, after the levels of pieces have followed. The hand still holds the tile; <see cref="OnAfterGameHexPlaced"/> comes later.
    /// </summary>
    public Observable<GameHex> OnAfterGameHexPlacedAsObservable() => _onAfterCellPlaced;

    public Observable<GameHexEraseData> OnGameHexRemovedAsObservable() => _onGameHexRemoved;

    /// <summary>The first of three events when the tile that is being placed is turned.</summary>
    public Observable<HexCoord> OnGameHexTransmutationAsObservable() => _onGameHexTransmutation;

    public Observable<GameHexRotateData> OnGameHexRotatedAsObservable() => _onGameHexRotated;
    public Observable<Unit> OnAfterGameHexRotatedAsObservable() => _onAfterGameHexRotated;

    /// <summary>How a tile that is being placed for good meets its neighbours.</summary>
    public Observable<ConnectionResult> OnConnectionResultsAsObservable() => _onConnectionResults;

    /// <summary>Triangles have been written or removed there.</summary>
    public Observable<HexCoord> OnHexGridUpdatedAsObservable() => _onHexGridUpdated;

    public Observable<GameHex> OnHexCoverLevelChangeAsObservable() => _onHexCoverLevelChange;

    /// <summary>False when the player has cancelled erasing.</summary>
    public Observable<bool> OnErasingAsObservable() => _onErasing;

    /// <summary>A cover has a larger area than ever on this board.</summary>
    public Observable<CoverTypes> CoverTypeMaxAreaChangedAsObservable() => _onCoverTypeMaxAreaChanged;

    public Observable<Unit> OnGridUsersUpdatedAsObservable() => _onGridUsersUpdated;

    public void NotifyHexBecameVisible(GameHex gameHex) => _onHexBecameVisible.Raise(gameHex);

    public void NotifyHexStateChanged(GameHex gameHex) => _onHexStateChanged.Raise(gameHex);

    private void EndStreams()
    {
        IDisposable[] streams =
        [
            _onBeforeGridClearing, _onBeforeGridCreated, _onAfterGridCreated, _onGameHexRegistered, _onBeforeGameHexPlaced,
            _onGameHexPlaced, _onAfterCellPlaced, _onAfterGameHexPlaced, _onGameHexRemoved, _onGameHexTransmutation,
            _onGameHexRotated, _onAfterGameHexRotated, _onConnectionResults, _onHexGridUpdated, _onHexCoverLevelChange,
            _onErasing, _onCoverTypeMaxAreaChanged, _onBoundsEncapsulated, _onHexBecameVisible, _onHexStateChanged,
            _onGridUsersUpdated, _onLandChanged, _onPickupAdded, _onPickupRemoved,
        ];
        foreach (IDisposable stream in streams)
            stream.Dispose();
    }
}
