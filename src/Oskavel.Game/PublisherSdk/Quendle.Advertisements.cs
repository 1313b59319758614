using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk;

// A place is the name of the spot in the game that asks, such as "ad_interstitial_lvlend".
public static partial class Quendle
{
    /// <summary>Does nothing before the SDK is ready, and is not remembered.</summary>
    public static void showBanner() => Manager.Ads.ShowBanner();

    public static void hideBanner() => Manager.Ads.HideBanner();

    public static bool isInterstitialAvailable(string place, int countdown) =>
        Manager.Ads.IsInterstitialAvailable(place, countdown);

    /// <summary>Returns false when no advertisement is shown. The callback runs once in any case.</summary>
    public static bool showInterstitial(string place, Action? onCloseCallback) =>
        Manager.ShowInterstitial(place, onCloseCallback);

    public static bool isRewardedAvailable(string place) => Manager.Ads.IsRewardedAvailable(place);

    /// <summary>The callback runs once, with true when the reward was earned.</summary>
    public static void showRewarded(string place, Action<bool>? onCloseCallback) =>
        Manager.Ads.ShowRewarded(place, onCloseCallback);

    /// <summary>An interstitial after a countdown of so many seconds, where the settings switch the countdown on.</summary>
    public static bool showInterstitialWithPopup(string place, int countdown, Action? onShowCallback, Action? onCloseCallback) =>
        Manager.ShowInterstitialWithPopup(place, countdown, onShowCallback, onCloseCallback);

    /// <summary>
    /// Offers a reward in place of an interstitial. False when the publisher has no reward to offer; the close callback has run
    /// by then.
    /// </summary>
    public static bool showInterstitialOrRewarded(
        string place, int countdown, Action<QNRiiPopupState>? onStateChanged, Action? onCloseCallback) =>
        Manager.ShowInterstitialOrRewarded(place, countdown, onStateChanged, onCloseCallback);
}
