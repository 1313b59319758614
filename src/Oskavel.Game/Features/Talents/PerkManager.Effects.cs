/*
 * Carries out the perks' effects while a level runs. Game events lead to a booking, the booking
 * becomes a Payment in _payments, and Announce hands that to the view or collects it at once. The
 * view may collect in shares, while SettlePayments collects whatever is still owed before play is
 * left or when the feature is switched off. Both ways meet in Payment.Collect, whose Owed keeps an
 * amount from landing twice. Wave rewards are gathered in two running totals first and become one
 * Payment when no wave is left.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Talents.Kinds;
using Oskavel.Game.Features.Talents.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Features.Talents;

// What perks pay during a level. Each amount is booked first, so that a save has it, and reaches its counter after its announcement.
// The level reward and the skills' charges are read from the perks by GameManager and SkillsManager.
public sealed partial class PerkManager
{
    private readonly List<Payment> _payments = [];

    /// <summary>What the waves that ran without a break pay together.</summary>
    private int _waveRewardTotal;

    /// <summary>The coins that are booked for the perk's share of <see cref="_waveRewardTotal"/>.</summary>
    private int _waveShare;

    /// <summary>
    /// Set by Prepare and taken by AnnounceStartTiles, since the tiles are booked before the
    /// session has started.
    /// </summary>
    private Payment? _startTiles;
    private IDisposable? _startTilesDelay;

    private void SubscribeEffects()
    {
        _gameManager.OnSessionPreparingAsObservable().Subscribe(Prepare).AddTo(_toggleCompositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(_ => AnnounceStartTiles()).AddTo(_toggleCompositeDisposable);
        // Runs before the change, while the session that the tiles were booked for can still be
        // the current one.
        _gameManager.OnBeforeGameStateChangedAsObservable()
            .Where(static state => state != GameStates.Game)
            .Subscribe(_ => SettlePayments())
            .AddTo(_toggleCompositeDisposable);
        _skillsManager.OnSkillUsedAsObservable()
            .Where(static skill => skill == SkillTypes.Eraser)
            .Subscribe(_ => TryToReturnErasedTile())
            .AddTo(_toggleCompositeDisposable);
        _coverWaveManager.Waves.Added.Subscribe(added => BookWaveShare(added.Value)).AddTo(_toggleCompositeDisposable);
        _coverWaveManager.Waves.CountChanged.Where(static count => count == 0).Subscribe(_ => PayWaveShare()).AddTo(_toggleCompositeDisposable);
    }

    private void Prepare(Session session)
    {
        if (GetPerk(PerkTypes.ProdBuildingProgressInc) is IProdProgressDiscount discount)
        {
            if (_questManager.IsEnabled())
                _questManager.AddProgressDiscount(discount);
            if (_productionSimpleManager.IsEnabled())
                _productionSimpleManager.AddProgressDiscount(discount);
        }

        _startTiles = null;
        // A session from a save already had its start tiles; booking them again would add more
        // with every load.
        if (!session.CreatedFromSave && GetPerk(PerkTypes.AddTileToHand) is AddTileToHandPerk perk && perk.GetResultTiltsCount() > 0)
            _startTiles = BookTiles(session, perk, perk.GetResultTiltsCount(), "start_tiles_perk");
    }

    private void AnnounceStartTiles()
    {
        if (_startTiles is not { } payment)
            return;

        // Cleared before announcing, so another start event cannot announce the same payment.
        _startTiles = null;
        if (_gameManager.SilentResourcesCollect)
            Announce(payment);
        else
            _startTilesDelay = Runtime.Current.Timers.After(Config.StartTilesDelay, () => Announce(payment));
    }

    private void TryToReturnErasedTile()
    {
        // The chance grows with the level: at the default 0.1, level 3 returns a tile when the
        // draw is below 0.3. Level 0 is ruled out before drawing.
        if (GetPerk(PerkTypes.Eraser) is EraserSkillPerk { Level.Value: > 0 } perk
            && _gameManager.Session.Value is { } session
            && GlobalRandom.Range(0f, 1f) < perk.GetTileSpawnChance())
            Announce(BookTiles(session, perk, 1, "eraser_return_tile"));
    }

    private void BookWaveShare(CoverWave wave)
    {
        if (GetPerk(PerkTypes.LevelRewardInc) is not LevelRewardIncPerk perk)
            return;

        _waveRewardTotal += wave.RewardTotal;
        // Rounds up the share of the running total, then subtracts what is booked. At 0.05,
        // rewards of 30 and 25 book 2 (from 1.5) and then 1 (2.75 gives 3, less 2). Rounding each
        // wave by itself would book 4.
        int more = (int)MathF.Ceiling(perk.GetAmount() * _waveRewardTotal) - _waveShare;
        if (more <= 0)
            return;

        _waveShare += more;
        GameModel.ChangeMovingGameResource(GameResourceTypes.Soft, more);
    }

    private void PayWaveShare()
    {
        // The totals are reset before the payout, so the next run of waves starts from zero.
        int amount = _waveShare;
        (_waveShare, _waveRewardTotal) = (0, 0);
        if (amount == 0)
            return;

        // The perk is surely present: a share above zero was booked through it, and switching the
        // feature off pays before it clears the perks.
        Announce(Owe(_perks[PerkTypes.LevelRewardInc], SessionResourceTypes.Soft, amount, share =>
        {
            // Releases only the part that lands, so with shares the rest stays booked until its
            // turn.
            GameModel.ChangeMovingGameResource(GameResourceTypes.Soft, -share);
            _monetizationManager.AddSoft(share);
        }));
    }

    private Payment BookTiles(Session session, PerkBase perk, int count, string source)
    {
        session.ChangeMovingResource(SessionResourceTypes.Tiles, count);
        // Tracked once at booking, which is why the landing below passes withAnalytics: false.
        AnalyticsManager.Instance.TrackGotTiles(count, source, 0);
        return Owe(perk, SessionResourceTypes.Tiles, count, share =>
        {
            // Tiles belong to the session they were booked in and must not land in a later one.
            if (_gameManager.Session.Value == session)
                _gameManager.AddTiles(share, source, withAnalytics: false);
        });
    }

    private Payment Owe(PerkBase perk, SessionResourceTypes resource, int amount, Action<int> land)
    {
        // Drops payments that have landed in full, so the list does not grow throughout a level.
        _payments.RemoveAll(static payment => payment.Owed == 0);
        _payments.Add(new Payment(perk, resource, amount, land));
        return _payments[^1];
    }

    /// <summary>Pays at once when the announcement cannot be shown.</summary>
    private void Announce(Payment payment)
    {
        // Silent collecting or any state but Game means nobody would see the view, so the amount
        // is collected directly.
        bool isSeen = !_gameManager.SilentResourcesCollect && _gameManager.GameState.Value == GameStates.Game;
        if (isSeen && Runtime.Current.World.Find<PerksTriggeredUIContemporary>() is { } view)
            view.ShowTriggeredPerk(payment.Perk, payment.Resource, payment.Owed, payment.Collect);
        else
            payment.Collect(payment.Owed);
    }

    private void SettlePayments()
    {
        // The delayed announcement is cancelled, but its payment is in _payments and is collected
        // below.
        _startTilesDelay?.Dispose();
        _startTiles = null;
        // Iterates over a copy, because landing runs other code that could add to the list.
        foreach (Payment payment in _payments.ToArray())
            payment.Collect(payment.Owed);
        _payments.Clear();
    }

    /// <summary>A booked amount that lands once: shares that arrive after it was settled carry nothing.</summary>
    private sealed class Payment(PerkBase perk, SessionResourceTypes resource, int amount, Action<int> land)
    {
        public PerkBase Perk => perk;

        public SessionResourceTypes Resource => resource;

        public int Owed { get; private set; } = amount;

        public void Collect(int share)
        {
            // Limits the share to what is owed and lowers Owed before landing, so a nested call
            // sees the new rest. With 5 owed, collecting 3 lands 3, collecting 4 then lands 2, and
            // further shares land nothing.
            share = Math.Min(share, Owed);
            Owed -= share;
            if (share > 0)
                land(share);
        }
    }
}
