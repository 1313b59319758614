using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>Tiles that are taken back before they are placed, and placed ones that are erased.</summary>
public sealed partial class GridBehaviour
{
    /// <summary>
    /// Makes a placed tile the current one, so that it can be erased; the current tile becomes null where there is no tile.
    /// </summary>
    public void SelectGameHex(HexCoord gridPos) => SetCurTile(GetGameHex(gridPos));

    public void SetCurTile(GameHex? gameHex) => Current = gameHex;

    /// <summary>Chooses the tile under a tap. A player with no tiles left can't erase.</summary>
    public bool TryToRemoveCell(Vector3 worldPos)
    {
        if (_tilesHand.Tiles.Count == 0 || GetGameHexForErase(HexCoordExt.GridPosFromWorld(worldPos)) is not { } hex)
            return false;

        SetCurTile(hex);
        return true;
    }

    /// <summary>The tile there, unless a layer needs it.</summary>
    public GameHex? GetGameHexForErase(HexCoord gridPos) =>
        GetGameHex(gridPos) is { } hex && _gridLayers.TrueForAll(layer => layer.IsGameHexAvailableForErase(hex)) ? hex : null;

    public void CancelErasing()
    {
        _onErasing.Raise(false);
        Current = null;
    }

    /// <summary>Erases the current tile and leaves a free slot, also on a board that is empty now.</summary>
    public void RemoveCurrentGameHex()
    {
        if (Current is not { } hex)
            return;

        RemoveCurrentHex(isRemoving: true);
        GetBoundHex(hex.GridPos)?.SetBoundOverrideState(BoundHex.States.Active);
        UpdateStartBoundHex(StartGridPosition);
    }

    /// <param name="isRemoving">True to erase a placed tile, false to take back one that is not placed yet.</param>
    public void RemoveCurrentHex(bool isRemoving)
    {
        if (Current is not { } hex)
            return;

        Current = null;
        HexCoord gridPos = hex.GridPos;
        var erased = new GameHexEraseData(gridPos, hex.SextantRotation.Value, isRemoving, hex.HexCoverData!.GetCoverTypes());
        Unregister(hex);
        CleanTriGrid(gridPos);
        _onHexGridUpdated.Raise(gridPos);
        _onGameHexRemoved.Raise(erased);
        ClearAllHighlight();
        ClearConnectionRewards();
        hex.SoftDestroy();
        if (isRemoving)
            UpdateBound(gridPos);
        else
            CreateBoundHex(gridPos, 0, 0);
    }

    private void Unregister(GameHex hex)
    {
        if (GetGameHex(hex.GridPos) != hex)
            return;

        foreach ((_, GameHex neighbour) in hex.Neighbors)
            neighbour.RemoveNeighbor(hex);
        AgeSlotsAround(hex.GridPos);
        _gameHexes.Remove(hex.GridPos);
    }

    /// <summary>Removes a tile that another is about to replace.</summary>
    private void TakeOffBoard(GameHex hex)
    {
        Unregister(hex);
        if (_currentGameHex.Value == hex)
            Current = null;
        DestroyHex(hex);
    }
}
