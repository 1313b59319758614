using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

// The turns of one level, and where a tile goes.
public sealed partial class AutoPlay
{
    /// <summary>A slot that asks for the current tile is not evaluated: it counts as better than six matching sides.</summary>
    private const int ActivePlusScore = 7;

    private bool IsPlaying => _gameManager.GameState.Value == GameStates.Game;

    /// <summary>Chooses a free slot and a rotation, at random among equally good ones. Returns null if no slot takes the tile.</summary>
    /// <param name="accuracy">The probability, from 0 to 1, of looking for the best slot. Otherwise slot and rotation are random.</param>
    public BotHexPosition? GetBestBoundHexPositionForTile(HexCoverData tile, float accuracy)
    {
        if (_gridBehaviour.BoundHexes.Count == 0)
            return null;

        bool isWise = RandomExt.RandRoll(accuracy);
        List<BotHexPosition> best = [];
        int bestScore = 0;
        foreach ((HexCoord place, BoundHex slot) in _gridBehaviour.BoundHexes)
        {
            BoundHex.States state = slot.State;
            if (state <= BoundHex.States.Disabled)
                continue;

            int rotation = 0, score = 0;
            if (!isWise)
                rotation = GlobalRandom.Range(0, 6);
            else if (state == BoundHex.States.ActivePlus)
                score = ActivePlusScore;
            else if (!_gridBehaviour.TryOn(tile, place, _gridBehaviour.IsGridPosUnlocked, out rotation, out score))
                continue;

            if (score > bestScore)
            {
                best.Clear();
                bestScore = score;
            }

            if (score == bestScore)
                best.Add(new BotHexPosition(place, rotation));
        }

        return best.Count > 0 ? best[GlobalRandom.Range(0, best.Count)] : null;
    }

    /// <summary>Confirms the pending tile as the confirm bar does. No tile is pending if the player has switched confirming off.</summary>
    public void Confirm()
    {
        if (_gameManager.CreateMode.Value == CreateModes.Creating)
            _gameManager.ApplyGameHexManipulation();
        Zoom();
    }

    /// <summary>The routine ends with the session's subscriptions, so only one runs at a time.</summary>
    private void StartLevelRoutine()
    {
        var cancellation = new CancellationDisposable();
        CancellationToken token = cancellation.Token;
        _sessionCompositeDisposable.Add(cancellation);
        Launch(AutoPlayLevelRoutine(token));
    }

    private async Task AutoPlayLevelRoutine(CancellationToken token)
    {
        await Wait.Until(() => IsPlaying, token);
        Zoom();
        while (IsPlaying)
        {
            token.ThrowIfCancellationRequested();
            await PlayTurn(token);
        }

        GameDebug.Log("Level complete: nothing to do...");
    }

    /// <summary>Answers a popup, waits for a lesson, or makes a move.</summary>
    private async Task PlayTurn(CancellationToken token)
    {
        if (_popupManager.GetTopContext() is { } popup)
        {
            ProcessView(popup.GetView());
            await Wait.Seconds(3, token);
            return;
        }

        if (_processingTutorials > 0)
        {
            await Wait.Until(() => _processingTutorials == 0, token);
            return;
        }

        if (await AnyFeature(moves => moves.TryMoveFirst(token)))
        {
            await Wait.NextFrame(token);
            return;
        }

        if (_tilesHand.Tiles.Count == 0 || _goalsManager.AllGoalsComplete.Value)
        {
            await Wait.Seconds(2, token);
            return;
        }

        foreach (BotMoves moves in _moves)
            await moves.BeforePlacing(token);
        if (IsPlaying)
            await PlaceCurrentTile(token);
        await Wait.Seconds(0.5f, token);
    }

    private async Task PlaceCurrentTile(CancellationToken token)
    {
        // No slot takes a tile while one that a person has put down is pending, or while the board erases.
        _gameManager.CancelGameHexManipulation();
        if (_tilesHand.GetCurrentTile() is { } tile && !await AnyFeature(moves => moves.TryPlace(tile, token)))
            PlaceRegularTile(tile);
    }

    private void PlaceRegularTile(HexCoverData tile)
    {
        if (GetBestBoundHexPositionForTile(tile, Settings.Intelligence) is not (HexCoord place, int rotation))
            return;

        if (_gridBehaviour.IsGameHexExists(place))
            _gridBehaviour.RemoveBoundHex(place); // The slot was left beneath a tile.
        else
            _gameManager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false);
        Confirm();
    }

    private async Task<bool> AnyFeature(Func<BotMoves, Task<bool>> tryMove)
    {
        foreach (BotMoves moves in _moves)
        {
            if (await tryMove(moves))
                return true;
        }

        return false;
    }

    /// <summary>Like a player, it can choose only an active tile: a goal may need a sleeping one or a mystic hex.</summary>
    private void EraseRandomTile()
    {
        List<HexCoord> erasable =
            [.. _gridBehaviour.GameHexes.Keys.Where(place => _gridBehaviour.GetGameHexForErase(place)?.HexState.Value == HexStates.Active)];
        if (erasable.Count == 0)
            return;

        _gridBehaviour.SelectGameHex(erasable.RandomElement());
        _gridBehaviour.RemoveCurrentGameHex();
    }

    private void Zoom()
    {
        if (Settings.CameraZoomLevel > 0)
            _cameraController.SetZoomSmooth(Settings.CameraZoomLevel, 0.5f);
    }

    /// <param name="Rotation">In sextants.</param>
    public readonly record struct BotHexPosition(HexCoord HexCoord, int Rotation);
}
