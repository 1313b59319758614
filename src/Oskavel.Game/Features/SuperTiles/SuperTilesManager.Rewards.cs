/*
 * Pays for finished super tiles. SuperTileCompletion begins a payment, and PayAsync waits, may
 * show an ad, settles the payment, saves and announces the rewards. Finish then lets the rewards
 * fly and takes back their bookings, which are amounts held as moving until then. If the level is
 * left meanwhile, FlushPayments takes over the open payments, settles those that were still
 * waiting and pays out currencies at once.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>
/// Each finished super tile has a payment of its own. After a delay it is settled: the rewards are booked, the super tile is marked
/// as paid, and the level is saved with that mark, so that a killed process has either all of these or none. The rewards fly later.
/// </summary>
public sealed partial class SuperTilesManager : IMayBringTiles
{
    /// <summary>
    /// The open payments. Whoever takes one out of this list has to conclude it, which keeps Finish
    /// and FlushPayments from both doing so.
    /// </summary>
    private readonly List<Payment> _payments = [];
    private readonly ReactiveValue<SuperTile?> _superTileComplete = new();
    private readonly ReactiveValue<bool> _superTileCompletionInProgress = new();
    private readonly EventStream<SuperTileCompletionData> _onSuperTileCompletion = new();
    private readonly EventStream<SuperTileRewardAnnouncement> _onRewardsAnnounced = new();

    /// <summary>Publishes a super tile when its payment is settled during play, and then null.</summary>
    public ReadOnlyReactiveValue<SuperTile?> SuperTileComplete => _superTileComplete;

    /// <summary>One is finished and its rewards are still being paid.</summary>
    public ReadOnlyReactiveValue<bool> SuperTileCompletionInProgress => _superTileCompletionInProgress;

    /// <summary>
    /// Tiles may be among the rewards, so an open payment counts as busy.
    /// </summary>
    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => SuperTileCompletionInProgress;

    private bool IsSpectating => _gameManager.GameState.Value == GameStates.Spectator;

    /// <summary>Raised once for each super tile, when its payment is settled.</summary>
    public Observable<SuperTileCompletionData> OnSuperTileCompletionAsObservable() => _onSuperTileCompletion;

    /// <summary>Raised <see cref="SuperTileManagerConfig.RewardShowDuration"/> before the rewards fly.</summary>
    public Observable<SuperTileRewardAnnouncement> OnRewardsAnnouncedAsObservable() => _onRewardsAnnounced;

    /// <summary>What a blueprint pays, without boosters.</summary>
    public List<SuperTileReward> CalculateSuperTileRewards(string superTileId, int schemeSize) =>
        Config.GetSuperTileCustomReward(superTileId) ??
        [
            .. Config.GetSuperTileRewardRates()
                .Select(rate => new SuperTileReward(rate.RewardType, rate.AdditionalRewardAmount + schemeSize * rate.SizeMultiplier))
                .Where(reward => reward.Amount >= 1),
        ];

    /// <summary>
    /// The mark is set on settling, before the rewards fly, so a super tile whose rewards are still
    /// on their way is no longer unpaid.
    /// </summary>
    private static bool IsUnpaid(SuperTile superTile) => superTile.Model.IsCompleted.Value && !superTile.IsRewardReceived;

    private void SuperTileCompletion(SuperTile superTile, HexCoord lastHex)
    {
        _landInView.Show([.. superTile.Model.WorldArea], isInMiddle: true);
        // A super tile that was already paid is shown, tracked and heard again, but not paid
        // again.
        if (!superTile.IsRewardReceived)
            BeginPayment(superTile, lastHex);
        AnalyticsManager.Instance.TrackSuperTileComplete(superTile.Model.Name, _gameManager.GetSessionTurnCount());
        SoundManager.Instance.PlaySound(superTile.Config.CompleteSound);
    }

    private void BeginPayment(SuperTile superTile, HexCoord lastHex)
    {
        // A payment needs a session to book in, and a super tile has at most one open payment, so
        // completing it again meanwhile changes nothing.
        if (_gameManager.Session.Value is not { } session || _payments.Exists(other => other.SuperTile == superTile))
            return;

        var payment = new Payment(session, superTile, lastHex);
        _payments.Add(payment);
        // Raised before the task starts, because an async method runs at once up to its first real
        // wait, and Finish, which lowers the flag, could already run within the call.
        _superTileCompletionInProgress.Value = true;
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(PayAsync(payment, payment.Cancellation.Token)));
    }

    private async Task PayAsync(Payment payment, CancellationToken token)
    {
        const string AdPlace = "ad_interstitial_supertile";
        try
        {
            await Wait.Seconds(Config.RewardInterstDelay, token);
            if (_gameManager.GameState.Value == GameStates.Game && _monetizationManager.CanShowInterstitial(AdPlace))
                await _monetizationManager.ShowInterstitialAsync(AdPlace);
            // Showing the ad takes no token, so a payment that was flushed during the ad is
            // noticed only here. Without this check its rewards would be booked a second time.
            token.ThrowIfCancellationRequested();
            // For a spectator the payment ends unsettled: nothing is booked and the super tile is
            // not marked.
            if (IsSpectating)
                return;

            // No wait stands between settling and the request to save, so a cancellation cannot
            // come between them.
            Settle(payment);
            _superTileComplete.Value = payment.SuperTile;
            _superTileComplete.Value = null;
            TellCompletion(payment);
            // The state is read again because it may have changed during the ad or through a
            // subscriber that was just told.
            if (_gameManager.GameState.Value == GameStates.Game)
                _saveManager.SaveInBackground();
            else
                _saveManager.SaveCurrentLocation(force: false);
            if (payment.Booked.Count == 0)
                return;

            _onRewardsAnnounced.Raise(new SuperTileRewardAnnouncement(payment.Booked, payment.Position));
            await Wait.Seconds(Config.RewardShowDuration, token);
        }
        finally
        {
            Finish(payment);
        }
    }

    /// <summary>
    /// Marks the super tile and books its rewards. The list keeps the amounts with the booster
    /// included, so that exactly what was booked can be taken back later.
    /// </summary>
    private void Settle(Payment payment)
    {
        SuperTileModel model = payment.SuperTile.Model;
        payment.SuperTile.IsRewardReceived = true;
        int boosted = Runtime.Current.World.Require<BoosterManager>().GetBonusValue<SuperTileRewardBoosterHandler>();
        foreach (SuperTileReward reward in CalculateSuperTileRewards(model.Name, model.LocalArea.Count))
        {
            // Rewards from rates are already filtered, so this catches custom rewards from the
            // config.
            if (reward.Amount < 1)
            {
                GameDebug.LogWarning($"Super tile {model.Name} reward {reward.RewardType} amount is {reward.Amount}!!! Skipping reward.");
                continue;
            }

            // The booster counts for tiles only: with a bonus of 2, a tile reward of 5 is booked
            // as 7, while a score reward of 5 stays 5.
            int amount = reward.Amount + (reward.RewardType == SuperTileRewardType.Tile ? boosted : 0);
            payment.Booked.Add(reward with { Amount = amount });
            Book(payment.Session, reward.RewardType, amount);
        }
    }

    private void TellCompletion(Payment payment) => _onSuperTileCompletion.Raise(new SuperTileCompletionData(payment.SuperTile.Model.Name, payment.LastHex));

    /// <summary>Lets the booked rewards fly, also after an error. Does nothing for a payment that was flushed or dropped.</summary>
    private void Finish(Payment payment)
    {
        if (!_payments.Remove(payment))
            return;

        try
        {
            // Repeats the reset for the case that an error struck between publishing the super
            // tile and resetting it.
            _superTileComplete.Value = null;
            foreach (SuperTileReward reward in payment.Booked)
            {
                LetFly(reward, payment.Position);
                Book(payment.Session, reward.RewardType, -reward.Amount); // Last, or the goal would take them for landed.
            }
        }
        finally
        {
            // Other super tiles may still be waiting for their payment, so the flag falls only
            // with the last one.
            _superTileCompletionInProgress.Value = _payments.Count > 0;
        }
    }

    /// <summary>
    /// The level is being left. Stars and tiles stay booked, which is how its save gets them, and <see cref="SuperTileComplete"/> stays
    /// silent: either could otherwise win the level in the middle of leaving it.
    /// </summary>
    private void FlushPayments()
    {
        if (_payments.Count == 0)
            return;

        // The payments are dropped and cancelled for a spectator too; the filter only keeps them
        // from being paid.
        foreach (Payment payment in DropPayments().Where(_ => !IsSpectating))
        {
            // A payment caught in its first delay or during the ad is settled now. One that was
            // waiting for its rewards to fly is already booked and must not be booked again.
            if (!payment.SuperTile.IsRewardReceived)
            {
                Settle(payment);
                TellCompletion(payment);
            }

            foreach ((SuperTileRewardType type, int amount) in payment.Booked)
            {
                if (CurrencyOf(type) is not { } currency)
                    continue;
                // Currency goes from the booking straight to the balance: for 10 coins, -10 moving
                // and +10 owned. No flight is left to deliver it.
                Book(payment.Session, type, -amount);
                _monetizationManager.AddResource(currency, amount);
            }
        }

        // Saved after the loop, so that one save holds the marks and bookings of all flushed
        // payments.
        _saveManager.SaveCurrentLocation(force: false);
        _superTileCompletionInProgress.Value = false;
    }

    /// <summary>
    /// The list is cleared before anything is cancelled. Cancelling may run the rest of PayAsync at
    /// once, and its Finish must no longer find the payment, or the rewards would fly as well.
    /// </summary>
    private Payment[] DropPayments()
    {
        Payment[] dropped = [.. _payments];
        _payments.Clear();
        foreach (Payment payment in dropped)
            payment.Cancellation.Cancel();
        return dropped;
    }

    /// <summary>
    /// Null means that the reward belongs to the session and not to the player's currencies.
    /// </summary>
    private static GameResourceTypes? CurrencyOf(SuperTileRewardType type) => type switch
    {
        SuperTileRewardType.Soft => GameResourceTypes.Soft,
        SuperTileRewardType.Hard => GameResourceTypes.HardCurrency,
        _ => null,
    };

    /// <summary>
    /// A positive amount books and the same amount negated takes the booking back. Currencies are
    /// held in the game model, stars and tiles in the session, where a type other than score counts
    /// as tiles.
    /// </summary>
    private static void Book(Session session, SuperTileRewardType type, int amount)
    {
        if (CurrencyOf(type) is { } currency)
            GameModel.ChangeMovingGameResource(currency, amount);
        else
            session.ChangeMovingResource(type == SuperTileRewardType.Score ? SessionResourceTypes.Stars : SessionResourceTypes.Tiles, amount);
    }

    /// <summary>
    /// Score and tiles start from the super tile on the board, currencies from the centre of the
    /// view.
    /// </summary>
    private void LetFly(SuperTileReward reward, Vector3 position)
    {
        var centre = new Vector2(0.5f);
        switch (reward.RewardType)
        {
            case SuperTileRewardType.Score:
                _gameManager.AddScoreInWorldPos(position, reward.Amount);
                break;
            case SuperTileRewardType.Soft:
                _monetizationManager.AddResourceWithMovingPoints(GameResourceTypes.Soft, reward.Amount, centre, "super_tile_reward");
                break;
            case SuperTileRewardType.Hard:
                _monetizationManager.AddHardWithMovingPointsInVp(reward.Amount, centre, reward.Amount);
                break;
            case SuperTileRewardType.Tile:
                _gameManager.AddTilesInWorldPos(position, reward.Amount, "super_tile_complete", connectionsCount: 0);
                break;
        }
    }

    /// <summary>
    /// Holds on to the session in which the super tile was finished, so that a booking is taken
    /// back from the same session that received it.
    /// </summary>
    private sealed class Payment(Session session, SuperTile superTile, HexCoord lastHex)
    {
        public Session Session => session;
        public SuperTile SuperTile => superTile;
        public HexCoord LastHex => lastHex;
        /// <summary>
        /// Worked out from the model on each read, one unit above the centre of the super tile.
        /// </summary>
        public Vector3 Position => superTile.Model.GetCenterWorldPos() + Vector3.UnitY;
        public CancellationTokenSource Cancellation { get; } = new();

        /// <summary>Empty until it is settled.</summary>
        public List<SuperTileReward> Booked { get; } = [];
    }
}
