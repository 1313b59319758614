using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>Counts down the seconds before an interstitial, and then shows it.</summary>
public sealed class QuendleInterstitialCirclePopup : Component
{
    private readonly RealTimeCountdown _countdown = new();
    private string _place = "";
    private Action? _interstitialCloseCallback;

    public required CountdownRing Ring { get; init; }

    public bool IsShowing => _countdown.IsRunning;

    private static QNManager Sdk => QNManager.Instance;

    public static QuendleInterstitialCirclePopup GetInstance()
    {
        Slot slot = Runtime.Current.Static<Slot>();
        return slot.Instance.Alive() ? slot.Instance : slot.Instance = PublisherCanvas.Instance.Keep(
            QNUtils.FindComponentOnRootObjects<QuendleInterstitialCirclePopup>() ?? QuendleAssets.Instance.QuendleInterstitialCirclePopup.Create(),
            "[QuendleInterstitialCirclePopup]");
    }

    /// <summary>Returns false while another countdown runs; the callback has run by then.</summary>
    /// <param name="countdown">In seconds; 0 or less for the length in the settings.</param>
    public bool ShowPopup(string place, Action? onInterstitialClosed, int countdown)
    {
        if (IsShowing)
        {
            Sdk.TrackEvent("qn_interstitial_popup_skip", "", 0, 0, 0, place, _place);
            onInterstitialClosed?.Invoke();
            return false;
        }

        (_place, _interstitialCloseCallback) = (place, onInterstitialClosed);
        _countdown.Start(countdown > 0 ? countdown : Sdk.RemoteConfig.ads_settings.qn_interstitial_popup_delay);
        Ring.SetRemainingTime(_countdown.RemainingTime, _countdown.Duration);
        Sdk.TrackEvent("qn_interstitial_popup_show", "", 0, Math.Max(0, countdown), 0, place, "");
        PublisherCanvas.Instance.SetShown(Object, true);
        return true;
    }

    /// <param name="force">Runs the caller's callback at once, without the interstitial.</param>
    /// <param name="rewardPlace">For analytics: the place of the rewarded advertisement that ends the countdown, if any.</param>
    public void HidePopUp(string eventName, bool force, string? rewardPlace)
    {
        _countdown.Stop();
        PublisherCanvas.Instance.SetShown(Object, false);
        Sdk.TrackEvent(eventName, "", 0, 0, 0, _place, string.IsNullOrEmpty(rewardPlace) ? "" : $"rewarded_placement: {rewardPlace}");

        Action? onClosed = _interstitialCloseCallback;
        _interstitialCloseCallback = null;
        if (force)
            onClosed?.Invoke();
        else
            Sdk.Ads.ShowInterstitial(_place, onClosed);
    }

    protected override void OnFrame()
    {
        if (!_countdown.Step())
            return;

        Ring.SetRemainingTime(_countdown.RemainingTime, _countdown.Duration);
        if (_countdown.RemainingTime <= 0)
            HidePopUp("qn_interstitial_popup_hide", force: false, null);
    }

    protected override void OnDestroy() => _countdown.Stop();

    private sealed class Slot
    {
        public QuendleInterstitialCirclePopup? Instance;
    }
}
