/*
 * Chooses a placement for the bot by the effects on the board. OnStart fetches the services, then
 * TryPlace collects target cells, finds the usable slots closest to one, and lets the grid pick
 * the best place and rotation among those alone. The move is confirmed after the tile has been
 * created; otherwise the result is false.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Tools;

/// <summary>Builds towards the nearest reward or key that is not locked, and clears blocks that have not spread far.</summary>
public sealed class BoardEffectsBotMoves : BotMoves
{
    /// <summary>What is more steps than this away from every free slot is not worth the tiles.</summary>
    private const int Reach = 3;

    /// <summary>More blocks than this spread faster than they can be cleared.</summary>
    private const int MostBlocks = 12;

    private GridBehaviour _grid = null!;
    private GameManager _gameManager = null!;
    private BoardEffectsManager _manager = null!;

    public override Task<bool> TryPlace(HexCoverData tile, CancellationToken token)
    {
        List<HexCoord> targets = FindTargets();
        List<HexCoord> slots = [.. _grid.BoundHexes.Where(static slot => slot.Value.State > BoundHex.States.Disabled).Select(static slot => slot.Key)];
        // Both lists must hold something from here on, since Min throws on an empty sequence.
        if (targets.Count == 0 || slots.Count == 0)
            return Task.FromResult(false);

        int nearest = slots.Min(DistanceToTarget);
        // Leaves the grid only the slots that tie for nearest: with distances of 1, 1 and 2, the
        // slot at 2 is avoided, as are the disabled ones.
        List<HexCoord> avoided = [.. _grid.BoundHexes.Keys.Where(slot => !slots.Contains(slot) || DistanceToTarget(slot) > nearest)];
        if (nearest > Reach
            || !_grid.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation, Bot.Settings.Intelligence, avoided)
            || !_gameManager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false))
            return Task.FromResult(false);

        Bot.Confirm();
        return Task.FromResult(true);

        int DistanceToTarget(HexCoord slot) => targets.Min(target => HexCoord.Distance(slot, target));
    }

    protected override void OnStart(CompositeDisposable subscriptions)
    {
        World world = Runtime.Current.World;
        _grid = world.Require<GridBehaviour>();
        _gameManager = world.Require<GameManager>();
        _manager = world.Require<BoardEffectsManager>();
    }

    private List<HexCoord> FindTargets()
    {
        // Without a controller there are no cells, hence no targets.
        List<Hex> hexes = [.. _manager.Controller.Value?.Model.Hexes.Values ?? []];
        List<Hex> blocks = hexes.FindAll(static hex => hex.HasEffect(EffectTypes.BoundBlock));
        // With 1 to 12 block cells only those are targets; with none, or with 13, the free rewards
        // are.
        IEnumerable<Hex> targets = blocks.Count is > 0 and <= MostBlocks ? blocks : hexes.WithFreeRewards();
        // A cell that already has a tile can't be built on.
        return [.. targets.Select(static hex => hex.HexCoord).Where(cell => !_grid.IsGameHexExists(cell))];
    }
}
