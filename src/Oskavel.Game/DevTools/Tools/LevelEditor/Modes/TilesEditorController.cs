/*
 * Carries out the tile operations that need more than one step on the board. Each replacement
 * follows the same order: read what is needed from the old tiles, erase them through
 * LevelEditorManager, place the new ones, then call FollowBoard. TryToErase may refuse, and then
 * the board keeps its tiles and the operation ends. The current tile and the selection belong to
 * the manager and are read from it at each call.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.DevTools.Tools.LevelEditor.Modes;

/// <summary>Moves groups of tiles, and makes and tunes mystic ones.</summary>
public sealed class TilesEditorController() : LevelEditorModeController(LevelEditorModes.Tiles)
{
    /// <summary>
    /// Both numbers are starting values for a new mystic tile; ConfirmMysticData can replace them
    /// later.
    /// </summary>
    private const int NewMysticSize = 6;
    private const int NewMysticNeighbours = 1;

    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private MysticManager _mysticManager = null!;

    private GameHex? CurrentHex => _levelEditorManager.CurrentGameHex.Value;

    /// <summary>Moves the selection as a whole. Nothing moves if one of its tiles would land on a tile that is not selected.</summary>
    public void ReplaceSelectedHexes()
    {
        // A copy, because SelectedHexes is the manager's live list, which FollowBoard changes.
        GameHex[] hexes = [.. _levelEditorManager.SelectedHexes];
        if (hexes.Length == 0)
            return;

        _gameManager.CancelGameHexManipulation();
        HexCoord offset = _levelEditorManager.GetGroupOffset();
        // A target held by another selected tile is allowed, since the whole group is erased
        // before the first tile is placed. Two neighbours can thus move one step along their own
        // row.
        if (hexes.Any(hex => _gridBehaviour.GetGameHex(hex.GridPos + offset) is { } other && !hexes.Contains(other)))
        {
            Log.Warning("The selection can't be moved onto other tiles.");
            return;
        }

        // ConvertAll runs at once, so the values are saved before the tiles are erased. If the
        // first tile lies at (1, 0) and the current position is (3, 1), the offset is (2, 1), and
        // a tile at (2, 0) goes to (4, 1).
        var moves = Array.ConvertAll(hexes, hex =>
            (Place: hex.GridPos + offset, Tile: hex.HexCoverData!, Rotation: hex.SextantRotation.Value, State: hex.HexState.Value, hex.VisibilityDistance));
        if (!_levelEditorManager.TryToErase(hexes))
            return;

        foreach (var move in moves)
        {
            _gridBehaviour.PlaceHex(move.Place, move.Tile, move.Rotation, move.State);
            // PlaceHex takes no visibility distance, so the saved one is set on the tile
            // afterwards.
            _gridBehaviour.GetGameHex(move.Place)!.SetVisibilityDistance(move.VisibilityDistance);
        }

        // Drops the erased tiles from the selection and looks up the tile now at the current
        // position.
        _levelEditorManager.FollowBoard();
    }

    /// <summary>
    /// The tile goes through PutDown and so stays pending until it is confirmed, unlike the one
    /// from ConvertToMystic.
    /// </summary>
    public void PlaceMysticTile() => _levelEditorManager.PutDown(
        _mysticManager.GenerateMysticHexCoverData(MysticActivationResultType.Copy, NewMysticSize, NewMysticNeighbours, target: null));

    /// <summary>Replaces the current tile by a mystic one that will turn into it.</summary>
    public void ConvertToMystic()
    {
        // The erasing is part of the condition and comes last, so it is tried only for a tile that
        // has cover data. That data is still needed below, as the target.
        if (CurrentHex is not { HexCoverData: { } tile } hex || !_levelEditorManager.TryToErase([hex]))
            return;

        HexCoverData mystic = _mysticManager.GenerateMysticHexCoverData(
            MysticActivationResultType.Custom, NewMysticSize, NewMysticNeighbours, MysticTargetCoverData.CreateFrom(tile.ToCoverData()));
        _gridBehaviour.PlaceHex(hex.GridPos, mystic, sextantRotation: 0, HexStates.Mystic);
        _levelEditorManager.FollowBoard();
    }

    /// <summary>Replaces the current tile's mystic data by data without a target.</summary>
    public void ConfirmMysticData(int size, MysticActivationResultType resultType, int neighboursToActivate)
    {
        if (CurrentHex is not { HexCoverData: { } tile } hex)
            return;

        tile.CreateMysticHexData(new MysticHexData
        {
            ActivationResultType = resultType,
            CopySize = size,
            NeighboursToActivateCount = neighboursToActivate,
            Reward = _mysticManager.Config.GetRewardAmountForActivation(neighboursToActivate),
        });
        // The covers show how many active neighbours are still missing: with 3 required and 1
        // active, that is 2.
        int remaining = neighboursToActivate - hex.Neighbors.Values.Count(static neighbour => neighbour.HexState.Value == HexStates.Active);
        // A tile whose visual is not a GameHexVisual has no covers to update, but its data has
        // been replaced all the same.
        foreach (MysticCover cover in (hex.HexVisual as GameHexVisual)?.Covers.OfType<MysticCover>() ?? [])
            cover.SetNeighboursToActivateCount(remaining, shake: true);
    }

    public void ConfirmVisibilityDistance(int distance) => CurrentHex?.SetVisibilityDistance(distance);
}
