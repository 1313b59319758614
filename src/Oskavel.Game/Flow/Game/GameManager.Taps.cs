using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// What the player does on the board. A press that moves becomes a drag, which turns the tile that is being placed or moves the
/// view; one that stays is a tap and means the place that was pressed.
/// </summary>
public sealed partial class GameManager
{
    private readonly EventStream<HexCoord> _onGridInteracted = new();
    private readonly ReactiveValue<bool> _tileCreationEnabled = new(true);
    private Vector3 _pointerDownWorldPos;
    private double _pressedAt;
    private Vector3 _dragStep;

    /// <summary>A tap on a place that put no tile there.</summary>
    public Observable<HexCoord> OnGridInteracted => _onGridInteracted;

    /// <summary>Taps may put tiles down.</summary>
    public ReadOnlyReactiveValue<bool> TileCreationEnabled => _tileCreationEnabled;

    public void SetTileCreationEnabled(bool isEnabled) => _tileCreationEnabled.Value = isEnabled;

    public bool IsValidGameStateForInput() => _gameState.Value is GameStates.Game or GameStates.Spectator or GameStates.Editor;

    /// <summary>Resets all state of dragging, view rotation and rotation blockers. Called at the start of each level.</summary>
    public void ResetInputVariables()
    {
        _rotationBlockers.Clear();
        _startCameraRotationAngle = 0;
        _currentCameraRotationAngle.Value = 0;
        _cameraController.ResetCameraRotation();
    }

    /// <summary>Taps the interactable between the camera and a point.</summary>
    /// <returns>Whether anything was there, even if it ignores the tap.</returns>
    public bool TryToInteract(Vector3 worldPos)
    {
        if (_cameraController.GetCamera() is not { } camera)
            return false;

        Vector3 eye = camera.Object.Position, way = worldPos - eye;
        if (way == Vector3.Zero || !Rays.TryHit(new Ray(eye, Vector3.Normalize(way)), way.Length(), Layers.Mask("Interactable"), out RayHit hit))
            return false;

        hit.Collider.Get<IInteractable>()?.Interact();
        return true;
    }

    private void FollowInput()
    {
        _inputManager.OnPointerDownWorldAsObservable().Subscribe(BeginPress).AddTo(_compositeDisposable);
        _inputManager.OnPointerUpWorldAsObservable().Subscribe(_ => EndPress()).AddTo(_compositeDisposable);
        _inputManager.OnWorldDragDeltaAsObservable().Subscribe(DragView).AddTo(_compositeDisposable);
        _inputManager.OnDragWorldAsObservable().Subscribe(DragTile).AddTo(_compositeDisposable);
    }

    private void BeginPress(Vector3 point)
    {
        if (!IsValidGameStateForInput())
            return;

        _pointerDownWorldPos = point;
        _pressedAt = Runtime.Current.Clock.ExactTime;
    }

    private void DragView(Vector3 delta)
    {
        _dragStep = Vector3.Transform(delta, Rotations.AboutY(_currentCameraRotationAngle.Value));
        if (IsValidGameStateForInput()
            && _inputManager.IsDrag
            && _createMode.Value == CreateModes.None
            && _inputManager.DragEnabled.Value
            && !_inputManager.MultitouchIsActive.Value)
            Pan(_dragStep * _swipeSpeedMult);
    }

    private void DragTile(Vector3 point)
    {
        if (IsValidGameStateForInput() && _inputManager.IsDrag)
            TurnAlong(_dragStep, point);
    }

    private void EndPress()
    {
        if (IsValidGameStateForInput() && !_inputManager.IsDrag)
            Tap(_pointerDownWorldPos);
    }

    private void Tap(Vector3 point)
    {
        HexCoord cell = HexCoordExt.GridPosFromWorld(point);
        if (_tutorialController.ContinueMessage(_pressedAt) || TryToInteract(point) || (_gameState.Value == GameStates.Game && _gridBehaviour.TryToInteractGridLayers(cell)))
            return;

        switch (_createMode.Value)
        {
            case CreateModes.Removing:
                ChooseToErase(cell);
                break;
            case CreateModes.Creating:
                MoveTile(point, cell);
                break;
            case CreateModes.None when _tileCreationEnabled.Value && _gridBehaviour.Mode.Value == GridModes.Removing:
                BeginToErase(point);
                break;
            case CreateModes.None when _tileCreationEnabled.Value:
                PutTile(point, cell);
                break;
        }
    }

    private void PutTile(Vector3 point, HexCoord cell)
    {
        if (!_gridBehaviour.IsGameHexExists(cell) && _gridBehaviour.GetBoundHex(cell) is { State: > BoundHex.States.Disabled })
        {
            PutCurrentTile(point, isMoving: false);
            return;
        }

        // What stands on a tile has no shape for taps, which would keep them from all that lies behind it.
        _gridBehaviour.GetGameHex(cell)?.VisualTransform.GetInChildren<IInteractable>()?.Interact();
        _onGridInteracted.Raise(cell);
    }

    // The other slots look closed while a tile is pending, but the player may still change their mind.
    private void MoveTile(Vector3 point, HexCoord cell)
    {
        if (_gridBehaviour.IsGameHexExists(cell)
            || _gridBehaviour.GetBoundHex(cell) is not { StateWithoutPendingTile: > BoundHex.States.Disabled }
            || !_gridBehaviour.HexCreationClick(point, out _))
            return;

        CancelGameHexManipulation();
        PutCurrentTile(point, isMoving: true);
    }

    private void PutCurrentTile(Vector3 point, bool isMoving)
    {
        if (_tilesHand.GetCurrentTile() is { } tile && CreateHex(point, tile, tile.SextantRotation, isMoving))
            _vibrationsManager.TriggerHapticType(Config.HexPlacedHaptic);
    }

    private void ChooseToErase(HexCoord cell)
    {
        if (_gridBehaviour.GetGameHexForErase(cell) is { } hex && hex.HexState.Value == HexStates.Active)
        {
            _landInView.ShowPlace(cell);
            _gridBehaviour.SelectGameHex(cell);
        }
        else
        {
            CancelGameHexManipulation();
        }
    }

    private void BeginToErase(Vector3 point)
    {
        if (!_gridBehaviour.TryToRemoveCell(point))
            return;

        _createMode.Value = CreateModes.Removing;
        if (CameraFocusEnabled)
            _landInView.ShowPlace(_gridBehaviour.CurrentGameHex.Value!.GridPos);
    }
}
