/*
 * Gives the autoplay bot a move that taps one pickup a call, found through the GridBehaviour that
 * OnStart looks up.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.DevTools.Tools.Autoplay;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Collects whatever lies on the board before the next tile is placed.</summary>
public sealed class PickupsBotMoves : BotMoves
{
    private GridBehaviour _gridBehaviour = null!;

    public override Task<bool> TryMoveFirst(CancellationToken token)
    {
        // On a board without pickups this is null, so nothing is tapped and the result is false.
        PickUp? pickup = _gridBehaviour.Pickups.FirstOrDefault();
        pickup?.Interact();
        return Task.FromResult(pickup != null);
    }

    protected override void OnStart(CompositeDisposable subscriptions) => _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();
}
