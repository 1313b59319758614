/*
 * Lets the bot work towards an unfinished mystic goal. TryPlace checks the tile and the goals,
 * asks FindSlot for the best place beside a mystic hex, creates the tile there and confirms it. It
 * returns false when any of these steps fails.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>While a goal asks for mystic hexes, places common tiles beside them.</summary>
public sealed class MysticBotMoves : BotMoves
{
    public override Task<bool> TryPlace(HexCoverData tile, CancellationToken token)
    {
        World world = Runtime.Current.World;
        // The order matters: CreateHex changes the board, so it comes last, after the tile, the
        // goal and the slot have passed.
        if (tile.IsSpecial
            || !world.Require<GoalsManager>().Goals.Any(static goal => goal is MysticTilesActivationGoal { IsComplete.Value: false })
            || FindSlot(world.Require<GridBehaviour>(), tile) is not (HexCoord place, int rotation)
            || !world.Require<GameManager>().CreateHex(place.WorldPosition(), tile, rotation, isMoving: false))
            return Task.FromResult(false);

        Bot.Confirm();
        return Task.FromResult(true);
    }

    /// <summary>Of the slots beside a mystic hex, the one where the tile matches best; null if the tile fits none.</summary>
    private static AutoPlay.BotHexPosition? FindSlot(GridBehaviour board, HexCoverData tile)
    {
        AutoPlay.BotHexPosition? best = null;
        // Starts below zero so that a slot scoring 0 still counts. Equal scores keep the earlier
        // slot: of 2, 3 and 3, the second wins.
        int bestScore = -1;
        foreach ((HexCoord place, BoundHex slot) in board.BoundHexes)
        {
            // The tile is tried, over its rotations, only in slots where one of the six neighbours
            // still reports missing touches.
            if (slot.State > BoundHex.States.Disabled
                && Enumerable.Range(0, 6).Any(side => MysticManager.GetMissingTouches(board.GetGameHex(place.Neighbor(side))) != null)
                && board.TryOn(tile, place, board.IsGridPosUnlocked, out int rotation, out int score)
                && score > bestScore)
                (best, bestScore) = (new AutoPlay.BotHexPosition(place, rotation), score);
        }

        return best;
    }
}
