/*
 * Decides whether an offer may come now, from turns, timers, stars and the state of the game.
 * StartCooldowns begins a session's waits, and each new turn or ended offer timer tries again
 * through TryToShowHudBonus. FollowQuietPeriods records cover waves, advertisements and passed
 * rewards, which CanShowOffer then checks. RechargeCooldowns runs at every attempt that gets as
 * far as ShowOffer, and StopCooldowns ends it all with the session.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>When an offer may come: not too early, not too often, and not close to something else that wants the player's attention.</summary>
public sealed partial class HudOfferManager
{
    // Each is null unless its cooldown is running.
    private IDisposable? _startTimer;
    private IDisposable? _offerTimer;
    private IDisposable? _afterAdsTimer;
    private int? _offerShownTurn;
    private int? _adsShownTurn;

    private int _curTurn;
    private int _startSessionTurnCooldown;
    /// <summary>
    /// The first turn that is free again: a wave at turn 12 with a cooldown of 3 blocks turns 12 to
    /// 14.
    /// </summary>
    private int _coverWaveBlockUntilTurn;
    private int _prevScoreRewardTargetScore;

    private int Stars => _gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Stars) ?? 0;

    /// <summary>
    /// Also sets the field to null, because CanShowOffer reads null as a cooldown that is over.
    /// </summary>
    private static void Stop(ref IDisposable? timer)
    {
        timer?.Dispose();
        timer = null;
    }

    /// <summary>
    /// Turns and seconds must both have run out. The turn mark is ignored without a turn cooldown,
    /// since CheckTurnCooldown does not clear it then.
    /// </summary>
    private bool CanShowOffer() =>
        _curTurn >= _startSessionTurnCooldown
        && (_offerShownTurn == null || Timing.OfferTurnCooldown <= 0)
        && _offerTimer == null
        && IsPlaying
        && _tutorialController.CurrentStep.Value == null
        && _startTimer == null
        && _afterAdsTimer == null
        && _adsShownTurn == null
        && _curTurn >= _coverWaveBlockUntilTurn
        && CheckNextRewardOffset()
        && !_gameManager.IsReviveInProcess;

    private bool CheckNextRewardOffset()
    {
        (int before, int after) = Timing.UniqueAndBonusOffset;
        // With a target of 100 and an offset of 10, offers stop at 90 stars. After that reward, an
        // offset of 5 keeps them away up to 105.
        bool isRewardNear = _scoreManager.CurrentReward.Value is { } next && next.TargetScore - Stars <= before;
        return !isRewardNear && Stars - _prevScoreRewardTargetScore > after;
    }

    private void FollowQuietPeriods()
    {
        Runtime.Current.World.Require<TilesHand>().CurrentTile.Where(static tile => tile?.CoverWaveData != null)
            .Subscribe(_ => _coverWaveBlockUntilTurn = _curTurn + Timing.CoverWaveTurnCooldown)
            .AddTo(_toggleCompositeDisposable);
        _monetizationManager.InterstitialShown.Merge(_monetizationManager.RewardedShown)
            .Subscribe(_ => ResetAdsCooldown())
            .AddTo(_toggleCompositeDisposable);
        _scoreManager.CurrentReward.Pairwise().Subscribe(rewards =>
        {
            // A reward that was not reached belongs to the level before.
            if (rewards.Previous is { } passed && passed.TargetScore <= Stars)
                _prevScoreRewardTargetScore = passed.TargetScore;
        }).AddTo(_toggleCompositeDisposable);
    }

    private void StartCooldowns(Session session)
    {
        _startSessionTurnCooldown = Config.GetStartCooldownTurn();
        _startTimer = Runtime.Current.Timers.After(Timing.StartRealTimeCooldown, () =>
        {
            // Cleared before the attempt, which would otherwise be refused by its own timer.
            _startTimer = null;
            TryToShowHudBonus(isForced: false);
        });
        session.Turn.Subscribe(turn =>
        {
            // Stored first, because both calls below read it.
            _curTurn = turn;
            CheckTurnCooldown();
            TryToShowHudBonus(isForced: false);
        }).AddTo(_sessionCompositeDisposable);
    }

    private void StopCooldowns()
    {
        Stop(ref _startTimer);
        Stop(ref _offerTimer);
        Stop(ref _afterAdsTimer);
        (_offerShownTurn, _adsShownTurn, _coverWaveBlockUntilTurn, _prevScoreRewardTargetScore) = (null, null, 0, 0);
    }

    private void CheckTurnCooldown()
    {
        // Shown at turn 10 with a cooldown of 5, the mark goes at turn 15. Without a mark the
        // result is null, which does not equal 0.
        if (Timing.OfferTurnCooldown > 0 && (_curTurn - _offerShownTurn) % Timing.OfferTurnCooldown == 0)
            _offerShownTurn = null;
        // The comparison is strict: after an advertisement at turn 10 with a cooldown of 3, the
        // mark goes at turn 14.
        if (_curTurn - _adsShownTurn > Timing.AfterAdsTurnCooldown)
            _adsShownTurn = null;
    }

    private void ResetAdsCooldown()
    {
        _adsShownTurn = _curTurn;
        // An older timer left running would end the new cooldown too early.
        Stop(ref _afterAdsTimer);
        _afterAdsTimer = Runtime.Current.Timers.After(Timing.AfterAdsSecondsCooldown, () => _afterAdsTimer = null);
    }

    private void RechargeCooldowns()
    {
        _offerShownTurn = _curTurn;
        Stop(ref _offerTimer);
        // A timer of 0 seconds would replace the offer in every frame when there is no turn cooldown either.
        if (Timing.OfferRealTimeCooldown <= 0)
            return;

        _offerTimer = Runtime.Current.Timers.After(Timing.OfferRealTimeCooldown, () =>
        {
            _offerTimer = null;
            TryToShowHudBonus(isForced: false);
        });
    }
}
