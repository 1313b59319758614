using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// The game's state. Every change publishes, in this order: the coming state, the new value, the changed event and the
/// after-change event. A tile that is being placed is taken back.
/// </summary>
public sealed partial class GameManager
{
    private readonly ReactiveValue<GameStates> _gameState = new();
    private readonly ReactiveValue<CreateModes> _createMode = new();
    private readonly EventStream<GameStates> _onBeforeGameStateChanged = new();
    private readonly EventStream<GameStates> _onGameStateChanged = new();
    private readonly EventStream<GameStates> _onAfterGameStateChanged = new();

    public ReadOnlyReactiveValue<GameStates> GameState => _gameState;

    /// <summary>What a tap or a confirmation acts on now.</summary>
    public ReadOnlyReactiveValue<CreateModes> CreateMode => _createMode;

    public Observable<GameStates> OnBeforeGameStateChangedAsObservable() => _onBeforeGameStateChanged;

    public Observable<GameStates> OnGameStateChangedAsObservable() => _onGameStateChanged;

    public Observable<GameStates> OnAfterGameStateChangedAsObservable() => _onAfterGameStateChanged;

    public void SetGameState(GameStates state)
    {
        if (_gameState.Value == state)
            return;

        GameDebug.Log($"SetGameState changing to {state}");
        _onBeforeGameStateChanged.Raise(state);
        _gameState.Value = state;
        // A subscriber may have changed the state again.
        _onGameStateChanged.Raise(_gameState.Value);
        _onAfterGameStateChanged.Raise(_gameState.Value);
    }

    /// <summary>Also updates the board: with CreateModes.None, nothing can be placed.</summary>
    public void SetCreateMode(CreateModes mode)
    {
        _createMode.Value = mode;
        _gridBehaviour.ChangeMode(mode switch
        {
            CreateModes.Creating => GridModes.Creating,
            CreateModes.Removing => GridModes.Removing,
            _ => GridModes.ReadOnly,
        });
    }

    private void FollowGameState(GameStates state)
    {
        _levelEnd?.Dispose();
        CancelGameHexManipulation();
        switch (state)
        {
            case GameStates.MainMenu:
                LeaveLevel();
                break;
            case GameStates.LevelStart:
                SetFocusRotation(0);
                break;
            case GameStates.Game:
                IsReviveInProcess = false;
                RequestTilesFill();
                break;
            case GameStates.LevelEnd:
                _gridBehaviour.ChangeMode(GridModes.ReadOnly); // Tiles that were still flying have landed, which opens the slots.
                _levelEnd = Runtime.Current.Timers.After(Config.LevelEndDuration, FinishLevelEnd);
                break;
            case GameStates.Spectator:
                _inputManager.SetZoomEnabled(true);
                _inputManager.SetDragEnabled(true);
                _inputManager.SetRotationEnabled(true);
                break;
        }
    }

    private void LeaveLevel()
    {
        TryShowBiomeUnlockScreen();
        _session.Value?.Dispose();
        _session.Value = null;
        IsFocusPositionBlocked = false;
        SetFocusPosition(Vector3.Zero);
        SetFocusDirection(Vector3.UnitZ);
        _gridBehaviour.ClearGrid();
    }
}
