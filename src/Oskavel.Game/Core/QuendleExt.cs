using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Core;

/// <summary>What the game's rules ask of the publisher's SDK. Analytics go there through <see cref="Analytics.AnalyticsManager"/>.</summary>
public static class QuendleExt
{
    /// <summary>While the SDK is in use, remote settings override authored ones.</summary>
    public static bool IsQuendleEnabled => true;

    public static bool IsInitialized => Quendle.isInitialized;

    /// <summary>Call it at each read and don't cache the result: the settings may have arrived since.</summary>
    public static QuendleGameConfig GetQuendleGameConfig() => Quendle.gameConfig;

    /// <summary>The remote settings, or null while the SDK is not in use.</summary>
    public static QuendleGameConfig? Remote => IsQuendleEnabled ? GetQuendleGameConfig() : null;

    /// <summary>Whether a remote switch is on. Switches come as numbers.</summary>
    public static bool IsOn(this int setting) => setting > 0;

    public static bool HasLocalizationKey(string code) => Quendle.hasLocalizedMessage(code);

    public static string GetLocalization(string code) => Quendle.getLocalizedString(code);

    public static bool IsInterstitialAvailable(string interstitialPlace) =>
        Quendle.isInterstitialAvailable(interstitialPlace, 0);

    /// <summary>The action runs once: when the advertisement closes, or at once when no advertisement is shown.</summary>
    public static void ShowInterstitial(string interstitialPlace, Action onCloseCallback)
    {
        if (Quendle.isInterstitialAvailable(interstitialPlace, 0))
            Quendle.showInterstitial(interstitialPlace, onCloseCallback);
        else
            onCloseCallback();
    }

    public static bool IsRewardedAvailable(string rewardedPlace) => Quendle.isRewardedAvailable(rewardedPlace);

    /// <summary>The action runs once, with true when the reward was earned.</summary>
    public static void ShowRewarded(string rewardedPlace, Action<bool>? onResultAction)
    {
        if (Quendle.isRewardedAvailable(rewardedPlace))
            Quendle.showRewarded(rewardedPlace, onResultAction);
        else
            onResultAction?.Invoke(false);
    }

    public static void ShowBanner()
    {
        Quendle.showBanner();
        GameDebug.Log("QuendleExt: ShowBanner");
    }

    public static void HideBanner()
    {
        Quendle.hideBanner();
        GameDebug.Log("QuendleExt: Hide");
    }

    public static void ShowRateUsPopup()
    {
        Quendle.showRateAppPopup();
        GameDebug.Log("QuendleExt: ShowRateUsPopup");
    }

    /// <summary>False while it is undecided.</summary>
    public static bool IsGdprApplicable() => Quendle.isGdprApplicable() == true;

    public static void RevokeGdprConsent()
    {
        Quendle.revokeGdprConsent();
        GameDebug.Log("QuendleExt: RevokeGdprConsent");
    }

    public static string GetRuntimeVersion() => Quendle.runtimeInfo.version;

    public static int GetRuntimeSegment() => Quendle.remoteConfig.runtime.segment;

    /// <summary>Whether purchases can be restored here.</summary>
    public static bool IsStoreAvailable() => true;
}
