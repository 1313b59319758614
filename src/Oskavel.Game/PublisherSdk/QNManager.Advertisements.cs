/*
 * Turns a request for an interstitial into one of the forms that AdsManager can show. The
 * Ads.InterstitialDisabled switch is looked at first, then the remote settings pick between a
 * plain interstitial, one with a countdown and the offer of a reward. AdsManager gets the
 * callbacks with the request, except where the switch ends it here.
 */
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.Configuration;

namespace Oskavel.Game.PublisherSdk;

// Each of these runs its close callback exactly once, also when it returns false.
public sealed partial class QNManager
{
    public bool ShowInterstitial(string place, Action? onCloseCallback)
    {
        if (Ads.InterstitialDisabled)
        {
            onCloseCallback?.Invoke();
            return true;
        }

        // A place listed in force_placements gets the reward offer, with countdown 0 and no state
        // callback, unless marn_config is missing or its disable is 1.
        return IsRiiForcedForPlacement(place)
            ? Ads.ShowInterstitialOrRewarded(place, 0, null, onCloseCallback, fromInter: true)
            : Ads.ShowInterstitial(place, onCloseCallback);
    }

    public bool ShowInterstitialWithPopup(string place, int countdown, Action? onShowCallback, Action? onCloseCallback)
    {
        if (Ads.InterstitialDisabled)
        {
            // The show callback runs before the close callback here too, so a caller that pauses
            // in one and resumes in the other stays balanced.
            onShowCallback?.Invoke();
            onCloseCallback?.Invoke();
            return true;
        }

        // With the setting at 0 the countdown is dropped, but both callbacks are still handed on.
        return RemoteConfig.ads_settings.qn_interstitial_popup_enabled != 0
            ? Ads.ShowInterstitialWithTimerPopUp(place, countdown, onShowCallback, onCloseCallback)
            : Ads.ShowInterstitial(place, onCloseCallback, onShowCallback);
    }

    public bool ShowInterstitialOrRewarded(string place, int countdown, Action<QNRiiPopupState>? onStateChanged, Action? onCloseCallback) =>
        Ads.ShowInterstitialOrRewarded(place, countdown, onStateChanged, onCloseCallback, fromInter: false);

    /// <summary>Whether the settings replace this place's interstitial by the offer of a reward.</summary>
    public bool IsRiiForcedForPlacement(string place) =>
        RemoteConfig.ads_settings.marn_config is { disable: not 1, force_placements: { } places } && (places.Contains("") || places.Contains(place));
}
