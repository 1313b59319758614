using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>Runs the game around the board: its state, the level that is played, and the point that the player looks at.</summary>
public sealed class GameManager : ManagerBase<GameManagerConfig>
{
    private readonly ReactiveValue<GameStates> _gameState = new();
    private readonly EventStream<GameStates> _onAfterGameStateChanged = new();
    private readonly ReactiveValue<Session?> _session = new();
    private readonly EventStream<Session?> _onSessionPreparing = new();
    private readonly ReactiveValue<int> _curGameHexRotationSextant = new();
    private readonly ReactiveValue<float> _curGameHexRotationEuler = new();
    private readonly ReactiveValue<Vector3> _focusPosition = new();
    private readonly ReactiveValue<Vector3> _focusDirection = new();
    private readonly ReactiveValue<float> _mapFocusPosition = new();
    private readonly EventStream<int> _fillRequest = new();
    private GridBehaviour? _gridBehaviour;

    public ReadOnlyReactiveValue<GameStates> GameState => _gameState;

    /// <summary>None outside a level.</summary>
    public ReadOnlyReactiveValue<Session?> Session => _session;

    /// <summary>How far the current tile is turned, anticlockwise and not brought into 0 to 5.</summary>
    public ReadOnlyReactiveValue<int> CurGameHexRotationSextant => _curGameHexRotationSextant;

    /// <summary>The same in degrees, as it is shown; anticlockwise is negative.</summary>
    public ReadOnlyReactiveValue<float> CurGameHexRotationEuler => _curGameHexRotationEuler;

    public ReadOnlyReactiveValue<Vector3> FocusPosition => _focusPosition;
    public ReadOnlyReactiveValue<Vector3> FocusDirection => _focusDirection;

    /// <summary>Where the level map is scrolled to, along z.</summary>
    public ReadOnlyReactiveValue<float> MapFocusPosition => _mapFocusPosition;

    /// <summary>Asks the hand to fill up, with the number of tiles that the level has left.</summary>
    public Observable<int> FillRequestAsObservable() => _fillRequest;

    public Observable<GameStates> OnAfterGameStateChangedAsObservable() => _onAfterGameStateChanged;

    /// <summary>A level is about to be built.</summary>
    public Observable<Session?> OnSessionPreparingAsObservable() => _onSessionPreparing;

    public void SetGameState(GameStates state)
    {
        if (_gameState.Value == state)
            return;

        _gameState.Value = state;
        _onAfterGameStateChanged.Raise(_gameState.Value);
    }

    public void SetCurrentTileSextantRotation(int sextant)
    {
        _curGameHexRotationSextant.Value = sextant;
        _curGameHexRotationEuler.Value = HexExt.SextantRotationToEuler(sextant);
    }

    /// <summary>Starts a level with a session, or ends one with none.</summary>
    public void SetSession(Session? session) => _session.Value = session;

    /// <summary>The turn of the level; -1 outside one.</summary>
    public int GetSessionTurnCount() => _session.Value?.Turn.Value ?? -1;

    public void RequestTilesFill()
    {
        int tilesLeft = _session.Value?.GetResourceCount(SessionResourceTypes.Tiles) ?? 0;
        if (tilesLeft > 0)
            _fillRequest.Raise(tilesLeft);
    }

    /// <summary>Takes back the tile that is being placed.</summary>
    public void CancelGameHexManipulation() => _gridBehaviour?.RemoveCurrentHex(isRemoving: false);

    public void SetFocusPosition(Vector3 position) => _focusPosition.Value = position;

    public void SetFocusDirection(Vector3 direction) => _focusDirection.Value = direction;

    public void SetMapFocusPosition(float position) => _mapFocusPosition.Value = position;

    protected override void OnWake()
    {
        base.OnWake();
        _gridBehaviour = Runtime.Current.World.Find<GridBehaviour>();
    }
}
