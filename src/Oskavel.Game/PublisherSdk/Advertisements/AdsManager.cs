using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk.RewardPopup;
using Oskavel.Game.PublisherSdk.StandIn;

namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>
/// Advertisements, one at a time. A rewarded one is a card that says that it is simulated. Interstitials and banners are not
/// available, so play never waits for them; developers can switch on cards for these too. Every request gets exactly one
/// callback, on every path.
/// </summary>
public sealed partial class AdsManager(QNManager sdk)
{
    private const string CardsKey = "QuendleAdCards";
    private const double AnswerLifeTime = 0.5;

    private AdCard? _card;
    private AdBanner? _banner;
    private double _askedAt = double.NegativeInfinity;
    private bool _isInterstitialReady;

    /// <summary>Whether interstitials and banners are shown as labelled cards; only ever in developer mode.</summary>
    public static bool ShowsCards
    {
        get => GameModel.DevModeEnabled && GameModel.GetBoolParam(CardsKey, false).Value;
        set => GameModel.SetBoolParam(CardsKey, value);
    }

    /// <summary>For developers: every interstitial counts as shown and closed at once.</summary>
    public bool InterstitialDisabled { get; set; }

    /// <summary>Whether the SDK is ready and shows no advertisement.</summary>
    internal bool IsFree => sdk.IsInitialized && !_card.Alive();

    internal bool HasInterstitials =>
        (ShowsCards || sdk.RemoteConfig.stand_in.interstitials) && !sdk.Config.disableInterstitial && !StandInGrants.AreAdsRemoved;

    /// <summary>The result is cached for half a second.</summary>
    public bool IsInterstitialAvailable(string place, int countdown)
    {
        double now = Runtime.Current.Clock.ExactRealTime;
        if (now - _askedAt < AnswerLifeTime)
        {
            QuendleDebug.LogWarning("Method IsInterstitialAvailable is called more than once within 500 ms.");
            return _isInterstitialReady;
        }

        _askedAt = now;
        return _isInterstitialReady = IsFree && HasInterstitials;
    }

    /// <summary>Returns false when no advertisement is shown; the close callback has run by then.</summary>
    public bool ShowInterstitial(string place, Action? onCloseCallback, Action? onShowCallback = null)
    {
        if (!IsInterstitialAvailable(place, 0) || StandInGrants.TryToSkip())
        {
            onCloseCallback?.Invoke();
            return false;
        }

        _isInterstitialReady = false;
        onShowCallback?.Invoke();
        return Show(place, isRewarded: false, _ => onCloseCallback?.Invoke());
    }

    /// <summary>Counts down before the interstitial. Returns false when it doesn't; the close callback has run by then.</summary>
    public bool ShowInterstitialWithTimerPopUp(string place, int countdown, Action? onShowCallback, Action? onCloseCallback)
    {
        if (!IsInterstitialAvailable(place, countdown))
        {
            onCloseCallback?.Invoke();
            return false;
        }

        QuendleInterstitialCirclePopup popup = QuendleInterstitialCirclePopup.GetInstance();
        if (!popup.IsShowing)
            onShowCallback?.Invoke();
        return popup.ShowPopup(place, onCloseCallback, countdown);
    }

    public bool IsRewardedAvailable(string place) => IsFree;

    public void ShowRewarded(string place, Action<bool>? onCloseCallback) =>
        Show(place, isRewarded: true, isWatched => onCloseCallback?.Invoke(isWatched));

    public void ShowBanner()
    {
        if (!sdk.IsInitialized || !ShowsCards || StandInGrants.AreBannersRemoved || _banner.Alive())
            return;

        _banner = PublisherCanvas.Instance.Open(AdBanner.Template, static _ => { });
        sdk.Config.onBannerDisplayStarted?.Invoke();
    }

    public void HideBanner()
    {
        if (_banner.Alive())
            PublisherCanvas.Instance.Close(_banner);
    }

    internal bool Show(string place, bool isRewarded, Action<bool> answer)
    {
        if (!IsFree)
        {
            answer(false);
            return false;
        }

        AudioMixer.Current.IsPaused = true;
        try
        {
            _card = PublisherCanvas.Instance.Open(AdCard.Template(isRewarded), card => card.Answer = Finish);
        }
        catch (Exception error)
        {
            // An SDK exception must not reach the game, which goes on without the advertisement.
            sdk.HandleError($"[Ads] {error.Message}", place);
            Finish(isWatched: false);
            return false;
        }

        sdk.Config.adDisplayed?.Invoke(place, new AdInfo(isRewarded));
        return true;

        void Finish(bool isWatched)
        {
            _card = null; // It still fades out, but the next one may come.
            AudioMixer.Current.IsPaused = false;
            answer(isWatched);
        }
    }
}
