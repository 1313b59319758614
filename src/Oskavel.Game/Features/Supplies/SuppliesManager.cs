/*
 * Turns uncollected supplies on an active hex into coins or tiles for the player. Hex state
 * changes and grid taps both end in TryToCollect, which marks the supplies, books the amount as a
 * moving resource and leaves the payout to a timer in PayLater. Coins that are still waiting are
 * also summed in _waitingCoins. When the session changes, SettlePayments cancels the timers and
 * pays that sum directly, so marking and booking must come before the delay begins.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Features.Supplies;

/// <summary>Pays the supplies of a hex when it becomes active, or when it is tapped afterwards.</summary>
public sealed class SuppliesManager : ManagerBase<SuppliesManagerConfig>
{
    private const string Placement = "supplies";

    private readonly CompositeDisposable _payments = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;

    /// <summary>The coins that are booked and have not begun to fly.</summary>
    private int _waitingCoins;

    protected override void OnWake()
    {
        base.OnWake();
        var board = Runtime.Current.World.Require<GridBehaviour>();

        _gameManager.Session.Subscribe(_ => SettlePayments()).AddTo(_compositeDisposable);
        _gameManager.OnGridInteracted.Subscribe(place => TryToCollect(board.GetGameHex(place), wasMystic: false, delay: 0)).AddTo(_compositeDisposable);
        board.OnHexStateChanged.Subscribe(hex =>
        {
            // The cover data tells a mystic hex from a tile that was asleep, which selects the
            // delay: 1.5 seconds against 1 by default.
            bool wasMystic = hex.HexCoverData?.MysticHexData != null;
            TryToCollect(hex, wasMystic, wasMystic ? Config.SuppliesMysticCollectDelay : Config.SuppliesDisabledCollectDelay);
        }).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        // Cancels the timers that have not fired, so that no payout runs on a destroyed manager.
        _payments.Dispose();
        base.OnDestroy();
    }

    /// <summary>Books the supplies at once, because they are saved as collected from now on.</summary>
    private void TryToCollect(GameHex? hex, bool wasMystic, float delay)
    {
        if (hex is not { HexState.Value: HexStates.Active, HexCoverData.HexSuppliesData: { SuppliesState: SuppliesState.NotCollected } supplies }
            || _gameManager.GameState.Value == GameStates.Editor
            || _gameManager.Session.Value is not { } session)
            return;

        (int count, Vector3 position) = (Math.Max(0, supplies.Count), hex.WorldPos);
        // Must precede the delay: a second tap or state change then no longer finds NotCollected
        // and cannot pay the same supplies again.
        hex.SetSuppliesState(SuppliesState.InProcess);
        AnalyticsManager.Instance.TrackSuppliesCollected(wasMystic ? "Mystic tile" : "Disable tile", $"{{\"{supplies.SuppliesType}\":{count}}}");
        if (supplies.SuppliesType == SuppliesType.Coins)
        {
            BookCoins(count);
            PayLater(hex, delay, Config.CoinsCollected, () =>
            {
                // Takes the coins out of _waitingCoins as they begin to fly; otherwise a later
                // session change would pay them a second time.
                BookCoins(-count);
                _monetizationManager.AddSoftWithMovingPoints(count, position, Placement);
            });
        }
        else if (supplies.SuppliesType == SuppliesType.Tiles)
        {
            session.ChangeMovingResource(SessionResourceTypes.Tiles, count);
            PayLater(hex, delay, Config.TilesCollected, () =>
            {
                _gameManager.AddTilesInWorldPos(position, count, placement: "", connectionsCount: 0);
                session.ChangeMovingResource(SessionResourceTypes.Tiles, -count);
            });
        }
    }

    private void PayLater(GameHex hex, float delay, SoundPlacements sound, Action pay) => Runtime.Current.Timers.After(delay, () =>
    {
        pay();
        SoundManager.Instance.PlaySound(sound);
        // The hex can be destroyed during the delay. The player is paid all the same, from the
        // position read beforehand, and only the mark is skipped.
        if (!hex.IsDestroyed)
            hex.SetSuppliesState(SuppliesState.Collected);
    }, realTime: true).AddTo(_payments);

    private void BookCoins(int count)
    {
        // Both totals move together, so a booking must be undone here with the same count negated.
        _waitingCoins += count;
        GameModel.ChangeMovingGameResource(GameResourceTypes.Soft, count);
    }

    /// <summary>Booked tiles are in the save of the level that was left; booked coins go to the wallet now.</summary>
    private void SettlePayments()
    {
        // The timers go first, so none of them can still pay coins that are settled below. With
        // piles of 5 and 10 waiting, _waitingCoins is 15: the booking drops by 15 and the wallet
        // gets 15 at once, without flying points.
        _payments.Clear();
        int coins = _waitingCoins;
        if (coins == 0)
            return;

        BookCoins(-coins);
        _monetizationManager.AddResource(GameResourceTypes.Soft, coins);
    }
}
