using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// A turn: a tile is put on a slot, where it waits to be turned, moved, confirmed or taken back. A confirmed tile is placed,
/// the hand fills up, and the turn is over.
/// </summary>
public sealed partial class GameManager
{
    private readonly EventStream<int> _fillRequest = new();
    private readonly EventStream<Unit> _onTurnComplete = new();
    private readonly EventStream<Vector3> _onCellPlacementConfirmed = new();
    private readonly EventStream<Vector3> _onCellPlacementCanceled = new();
    private readonly List<Action> _heldBack = [];
    private bool _isPlacing;

    /// <summary>Asks the hand to fill up, with the number of tiles that the level has left.</summary>
    public Observable<int> FillRequestAsObservable() => _fillRequest;

    /// <summary>Raised when a placement or an erasure was confirmed.</summary>
    public Observable<Unit> OnTurnCompleteAsObservable() => _onTurnComplete;

    /// <summary>Raised last in a turn, with the position of the confirmed tile.</summary>
    public Observable<Vector3> OnCellPlacementConfirmedAsObservable() => _onCellPlacementConfirmed;

    /// <summary>Raised with the position of a tile that was taken back.</summary>
    public Observable<Vector3> OnCellPlacementCanceledAsObservable() => _onCellPlacementCanceled;

    /// <summary>Puts a tile on the slot at a point. It then waits for its confirmation, if the player wants to be asked.</summary>
    /// <param name="isMoving">The tile stood on another slot before.</param>
    /// <returns>False if there is no free slot at the point.</returns>
    public bool CreateHex(Vector3 createWorldPos, HexCoverData coverData, int sextantRotation, bool isMoving)
    {
        if (!_gridBehaviour.TryToCreateCell(createWorldPos, coverData, sextantRotation))
            return false;

        _gridBehaviour.RegisterCurrentGameHex(isMoving);
        _createMode.Value = CreateModes.Creating;
        if (CameraFocusEnabled && coverData.SuperTileHexData != null)
            SetFocusPosition(_gridBehaviour.GetCurrentCellPos()); // The card with the blueprints leaves room around the middle.
        else if (CameraFocusEnabled)
            _landInView.ShowPlace(_gridBehaviour.CurrentGameHex.Value!.GridPos);
        // A super-part tile always waits: its blueprint is still to be chosen.
        if (!GameModel.GetBoolParam(GameKeys.TileConfirmationEnabled, true).Value && coverData.SuperTileHexData == null)
            ApplyGameHexManipulation();
        return true;
    }

    /// <summary>Confirms what is pending, a tile to be placed or one to be erased, and ends the turn.</summary>
    public void ApplyGameHexManipulation()
    {
        _isPlacing = true;
        try
        {
            Vector3 cellPos = _gridBehaviour.GetCurrentCellPos();
            if (_createMode.Value == CreateModes.Removing)
            {
                _gridBehaviour.RemoveCurrentGameHex();
                _gridBehaviour.ChangeMode(GridModes.Creating);
            }
            else if (_createMode.Value == CreateModes.Creating)
            {
                Place();
            }

            _createMode.Value = CreateModes.None;
            _onTurnComplete.Raise(Unit.Default);
            _vibrationsManager.TriggerHapticType(GameHapticTypes.LightImpact);
            _onCellPlacementConfirmed.Raise(cellPos);
        }
        finally
        {
            _isPlacing = false;
        }

        RunHeldBack();
    }

    /// <summary>Takes back what is pending.</summary>
    public void CancelGameHexManipulation()
    {
        Vector3 cellPos = _gridBehaviour.GetCurrentCellPos();
        switch (_createMode.Value)
        {
            case CreateModes.Removing:
                _gridBehaviour.ChangeMode(GridModes.Creating);
                _gridBehaviour.CancelErasing();
                break;
            case CreateModes.Creating:
                _gridBehaviour.RemoveCurrentHex(isRemoving: false);
                _onCellPlacementCanceled.Raise(cellPos);
                break;
        }

        _createMode.Value = CreateModes.None;
    }

    public void RequestTilesFill()
    {
        if (_session.Value?.GetResourceCount(SessionResourceTypes.Tiles) is > 0 and int tilesLeft)
            _fillRequest.Raise(tilesLeft);
    }

    /// <summary>
    /// For actions that may end the level: runs now, or right after the turn that is being confirmed. In the middle of a turn
    /// the tile is both on the board and in the hand.
    /// </summary>
    public void RunAfterPlacement(Action action)
    {
        if (_isPlacing)
            _heldBack.Add(action);
        else
            action();
    }

    private void Place()
    {
        _session.Value?.ChangeResource(SessionResourceTypes.Tiles, -1);
        _gridBehaviour.PlaceCurrentGameHex();
        ResetRotation();
        _session.Value?.TurnInc();
        GameModel.CountUp(GameKeys.GlobalLevel);
        RequestTilesFill();
        _tilesHand.UpdateCurrentTile();
    }

    private void RunHeldBack()
    {
        Action[] actions = [.. _heldBack];
        _heldBack.Clear();
        foreach (Action action in actions)
            action();
    }
}
