/*
 * Offers an interstitial after a stretch without play. A closed popup, a confirmed cell placement
 * or the end of a tutorial step with none following starts the one-shot timer afresh; an opened
 * popup, a press on the world or a new step stops it. CanShowInterstitial is asked only when the
 * timer fires, so conditions at that moment decide.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>A player who does nothing for a while may be shown an advertisement.</summary>
public sealed partial class MonetizationManager
{
    private const string IdlePlace = "ad_interstitial_idle";

    private IDisposable? _idleInterTimerDisposable;

    /// <summary>Starts a one-shot timer, replacing the running one.</summary>
    public void StartIdleAdsTimer()
    {
        StopIdleAdsTimer();
        _idleInterTimerDisposable = Runtime.Current.Timers.After(Config.IdleInterTimerDelay, () =>
        {
            if (CanShowInterstitial(IdlePlace))
                TaskUtils.AvoidUnobserved(ShowInterstitialAsync(IdlePlace));
        });
    }

    private void StopIdleAdsTimer() => _idleInterTimerDisposable?.Dispose();

    private void FollowIdleTime()
    {
        PopupManager.OnPopupClosed.Subscribe(_ => StartIdleAdsTimer()).AddTo(_compositeDisposable);
        _gameManager.OnCellPlacementConfirmedAsObservable().Subscribe(_ => StartIdleAdsTimer()).AddTo(_compositeDisposable);
        PopupManager.OnPopupOpened.Subscribe(_ => StopIdleAdsTimer()).AddTo(_compositeDisposable);
        _inputManager.OnPointerDownWorldAsObservable().Subscribe(_ => StopIdleAdsTimer()).AddTo(_compositeDisposable);
        // Skip(1) drops the current step, which is handed over on subscription, so only later
        // changes start or stop the timer.
        _tutorialController.CurrentStep.Skip(1).Subscribe(step =>
        {
            if (step == null)
                StartIdleAdsTimer();
            else
                StopIdleAdsTimer();
        }).AddTo(_compositeDisposable);
    }
}
