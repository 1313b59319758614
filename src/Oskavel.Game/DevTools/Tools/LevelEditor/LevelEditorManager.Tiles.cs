using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>What can be done at the current position. Whatever adds or removes a tile first takes back a pending one.</summary>
public sealed partial class LevelEditorManager
{
    public void PlaceCurTile()
    {
        if (_tilesHand.GetCurrentTile() is { } tile)
            PutDown(tile);
    }

    /// <summary>Makes a tile the pending one at the current position, unless a placed tile lies there.</summary>
    public void PutDown(HexCoverData tile)
    {
        _gameManager.CancelGameHexManipulation();
        if (_gridBehaviour.IsGameHexExists(_curGridPos.Value))
            return;

        GameHex hex = _gridBehaviour.CreateGameHex(_curGridPos.Value, tile, tile.SextantRotation, tile.HexState, visibilityDistance: 0);
        _gridBehaviour.RegisterHexCell(hex, isMoving: true, notify: true);
        _gameManager.SetCreateMode(CreateModes.Creating);
        _gridBehaviour.SetCurTile(hex);
    }

    public void RemoveCurrentHex()
    {
        if (_currentGameHex.Value is { } hex && TryToErase([hex]))
            FollowBoard();
    }

    /// <summary>Erases all of the tiles, or none if a feature needs one of them. The hand may be empty.</summary>
    public bool TryToErase(IReadOnlyList<GameHex> hexes)
    {
        _gameManager.CancelGameHexManipulation();
        if (hexes.Any(hex => _gridBehaviour.GetGameHexForErase(hex.GridPos) != hex))
            return false;

        foreach (GameHex hex in hexes)
        {
            _gridBehaviour.SetCurTile(hex);
            _gridBehaviour.RemoveCurrentHex(isRemoving: true);
        }

        return true;
    }

    public void ChangeHexState()
    {
        if (_currentGameHex.Value is { } hex)
            hex.SetHexState(hex.HexState.Value.Next());
    }

    public string? GetCurHexState() => _currentGameHex.Value?.HexState.Value.ToString();

    /// <summary>Replaces the current tile's supplies; the type Unknown only removes them.</summary>
    public void AddSupply(int count, SuppliesType type)
    {
        if (_currentGameHex.Value is not { } hex)
            return;

        if (hex.HexCoverData?.HexSuppliesData != null)
            hex.RemoveSupplies();
        if (type != SuppliesType.Unknown)
            hex.CreateSupplies(new HexSuppliesData(type, count, SuppliesState.NotCollected));
    }
}
