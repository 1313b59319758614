/*
 * Takes payments from the wallet and credits income to it. Income with moving points goes through
 * LetFly, which either adds the amount at once or books it as moving and lets Collect transfer
 * each share on arrival. The public variants differ in start position, number of points, sound and
 * tracking. A failed payment raises a stream kept for each currency, and FollowCounters sets which
 * currency counters are shown.
 */
using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>
/// The player's wallet. An earned amount flies to its counter and is added share by share, as the points arrive. Positions are
/// viewport positions unless stated otherwise.
/// </summary>
public sealed partial class MonetizationManager
{
    private const int MaxPoints = 10;
    private static readonly Vector2 Center = new(0.5f);

    /// <summary>
    /// Filled on demand by NotEnough, so a currency has no entry until someone subscribes to it or
    /// a payment in it fails.
    /// </summary>
    private readonly Dictionary<GameResourceTypes, EventStream<Unit>> _resourceNotEnough = [];

    /// <summary>Pays, or reports that the wallet holds too little.</summary>
    public bool TryToPay(GameResourceTypes resourceType, int amount, string place)
    {
        // The balance before the payment is used for the check, the report and the new value. With
        // 50 owned and a price of 20, analytics receives 20 and 50, and 30 is stored. A price
        // equal to the balance is accepted and leaves 0.
        int owned = GameModel.AmountOf(resourceType);
        if (owned < amount)
        {
            // The wallet is left untouched on this path; listeners are told first, then the sound
            // plays.
            TriggerResourceNotEnough(resourceType);
            SoundManager.Instance.PlaySound(Config.NotEnoughMoneySound);
            return false;
        }

        if (resourceType == GameResourceTypes.HardCurrency)
            AnalyticsManager.Instance.TrackHardOutcome(amount, owned, place);
        else if (resourceType == GameResourceTypes.Soft)
            AnalyticsManager.Instance.TrackSoftOutcome(amount, owned, place);
        GameModel.SetGameResourceParam(resourceType, owned - amount);
        return true;
    }

    public void TriggerResourceNotEnough(GameResourceTypes resourceType) => NotEnough(resourceType).Raise(Unit.Default);

    /// <summary>Raised when a payment fails for lack of this currency.</summary>
    public Observable<Unit> GetResourceNotEnoughObservable(GameResourceTypes resourceType) => NotEnough(resourceType);

    /// <summary>Adds at once. A negative amount takes away, at most what there is.</summary>
    public void AddResource(GameResourceTypes resourceType, int amount) =>
        GameModel.SetGameResourceParam(resourceType, GameModel.AmountOf(resourceType) + amount);

    public void AddSoft(int count) => AddResource(GameResourceTypes.Soft, count);

    public void AddHard(int count) => AddResource(GameResourceTypes.HardCurrency, count);

    public void AddSkipTicket(int count) => AddResource(GameResourceTypes.SkipTicket, count);

    /// <summary>
    /// Gives one of the currencies, and reports the source to the publisher. Nothing else can be given this way.
    /// </summary>
    public void AddResourceWithMovingPoints(GameResourceTypes resourceType, int count, Vector2 viewportPos, string placement)
    {
        // Read before anything is credited, because LetFly may add the amount at once and the
        // report would then hold the new balance.
        int owned = GameModel.AmountOf(resourceType);
        switch (resourceType)
        {
            case GameResourceTypes.Soft:
                AnalyticsManager.Instance.TrackSoftIncome(count, owned, placement);
                AddSoftWithMovingPointsInVp(count, viewportPos);
                break;
            case GameResourceTypes.HardCurrency:
                AnalyticsManager.Instance.TrackHardIncome(count, owned, placement);
                // The count serves as the number of points too, limited to MaxPoints: 3 gems fly
                // as 3 points, 40 gems as 10.
                AddHardWithMovingPointsInVp(count, viewportPos, count);
                break;
            case GameResourceTypes.SkipTicket:
                AnalyticsManager.Instance.TrackTicketsIncome(count, owned, placement);
                AddSkipTicketsWithMovingPointsInVp(count, viewportPos);
                break;
        }
    }

    public void AddSoftWithMovingPointsInVp(int count, Vector2 viewportPos)
    {
        // The sound belongs to the flight, so an amount that LetFly adds at once stays silent.
        if (LetFly(GameResourceTypes.Soft, MovingPointTypes.Soft, count, viewportPos, MaxPoints))
            SoundManager.Instance.PlaySound(Config.SoftAddPlacement);
    }

    public void AddHardWithMovingPointsInVp(int count, Vector2 viewportPos, int pointsCount) =>
        LetFly(GameResourceTypes.HardCurrency, MovingPointTypes.Hard, count, viewportPos, Math.Min(pointsCount, MaxPoints));

    public void AddSkipTicketsWithMovingPointsInVp(int count, Vector2 viewportPos) =>
        LetFly(GameResourceTypes.SkipTicket, MovingPointTypes.Skip, count, viewportPos, MaxPoints);

    public void AddSoftWithMovingPoints(int count) =>
        LetFly(GameResourceTypes.Soft, MovingPointTypes.Soft, count, Center, pointsCount: 15);

    /// <summary>From a place on the board.</summary>
    public void AddSoftWithMovingPoints(int count, Vector3 worldPos, string placement)
    {
        // Income is tracked here only when points fly; an amount added at once goes into the
        // wallet without a report. AddResourceWithMovingPoints differs in that it reports before
        // the flight is decided.
        if (LetFly(GameResourceTypes.Soft, MovingPointTypes.Soft, count, _movingPointsController.BoardToViewport(worldPos), PointsOf(count)))
            AnalyticsManager.Instance.TrackSoftIncome(count, GameModel.AmountOf(GameResourceTypes.Soft), placement);
    }

    /// <summary>From a place on the board.</summary>
    public void AddHardWithMovingPoints(int count, Vector3 worldPos, string placement)
    {
        if (LetFly(GameResourceTypes.HardCurrency, MovingPointTypes.Hard, count, _movingPointsController.BoardToViewport(worldPos), PointsOf(count)))
            AnalyticsManager.Instance.TrackHardIncome(count, GameModel.AmountOf(GameResourceTypes.HardCurrency), placement);
    }

    /// <summary>
    /// One point per unit up to the limit, and one point for a zero amount: 0 gives 1, 4 gives 4,
    /// 25 gives 10.
    /// </summary>
    private static int PointsOf(int count) => count == 0 ? 1 : Math.Min(count, MaxPoints);

    /// <summary>False when the amount was added at once.</summary>
    private bool LetFly(GameResourceTypes resourceType, MovingPointTypes points, int count, Vector2 viewportPos, int pointsCount)
    {
        // Points need collect parameters for their type. Without them, or while resources are
        // collected silently, the amount is credited directly, so the player gets it even when no
        // flight can be shown.
        if (_gameManager.SilentResourcesCollect || _movingPointsController.GetCollectParams(points) == null)
        {
            AddResource(resourceType, count);
            return false;
        }

        // The whole amount is booked as moving before the points are created, so that Collect has
        // something to take from. For a count of 25, 25 is booked; an arriving share of 5 leaves
        // 20 moving and adds 5 to the wallet. The shares have to add up to the count, or the
        // moving amount does not return to its former value.
        GameModel.ChangeMovingGameResource(resourceType, Math.Max(0, count));
        _movingPointsController.CreateMovingPointsViewportPos(points, count, viewportPos, Collect, collectAllAction: null, pointsCount);
        return true;

        void Collect(int share)
        {
            // Both changes use the same share, so what leaves the moving amount enters the wallet
            // in the same call.
            GameModel.ChangeMovingGameResource(resourceType, -share);
            AddResource(resourceType, share);
        }
    }

    /// <summary>
    /// Subscribers and failed payments get the same stream for a currency, whichever of them asks
    /// first; a second stream would leave earlier subscribers without signals.
    /// </summary>
    private EventStream<Unit> NotEnough(GameResourceTypes resourceType)
    {
        if (!_resourceNotEnough.TryGetValue(resourceType, out EventStream<Unit>? stream))
            _resourceNotEnough[resourceType] = stream = new EventStream<Unit>();
        return stream;
    }

    /// <summary>Coins are shown once the player can do something with them. The shop decides about gems and tickets.</summary>
    private void FollowCounters()
    {
        // At progress 0 the coin counter is hidden, and from progress 1 on it is shown.
        GameModel.GetIntParam(GameKeys.Progress, 0)
            .Subscribe(static progress => GameModel.SetGameResourceState(GameResourceTypes.Soft, progress > 0))
            .AddTo(_compositeDisposable);
        // Entering the shop tab shows coins even at progress 0, since they can be spent there.
        // Leaving the tab does not hide them again.
        _mainMenuManager.State.Where(static state => state == MainMenuStates.Shop)
            .Subscribe(static _ => GameModel.SetGameResourceState(GameResourceTypes.Soft, true))
            .AddTo(_compositeDisposable);
        // Checked once, when the manager wakes. This only turns the ticket counter off and leaves
        // its state alone when tickets are enabled.
        if (!Config.IsSkipTicketsEnable)
            GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, false);
    }
}
