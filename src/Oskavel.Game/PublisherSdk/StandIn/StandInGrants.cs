using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.StandIn;

/// <summary>The rewards that the publisher keeps for the player, also after a restart: times without advertisements, and skipped ones.</summary>
internal static class StandInGrants
{
    private const string NoBannersUntilKey = "QuendleNoBannersUntil";
    private const string NoAdsUntilKey = "QuendleNoAdsUntil";
    private const string SkipsKey = "QuendleSkips";

    /// <summary>No interstitial, in-play advertisement or banner is shown. Those that the player asks for still are.</summary>
    public static bool AreAdsRemoved => IsAhead(NoAdsUntilKey);

    public static bool AreBannersRemoved => AreAdsRemoved || IsAhead(NoBannersUntilKey);

    private static Preferences Store => Runtime.Current.Preferences;

    private static DateTime Now => Runtime.Current.Clock.UtcNow;

    /// <summary>Does nothing for the rewards that the game gives.</summary>
    public static void Keep(RCRiiRewardItemDTO reward)
    {
        if (reward.RewardType == QNRiiRewardType.Skip)
            Store.SetInt(SkipsKey, Store.GetInt(SkipsKey) + reward.amount);
        else if (reward.RewardType is QNRiiRewardType.RemoveAd or QNRiiRewardType.RemoveBanner)
            StoredTime.SetRoundTrip(reward.RewardType == QNRiiRewardType.RemoveAd ? NoAdsUntilKey : NoBannersUntilKey, Now.AddSeconds(reward.duration));
    }

    /// <summary>Uses up one of the advertisements that the player may skip, if there is any.</summary>
    public static bool TryToSkip()
    {
        int skips = Store.GetInt(SkipsKey);
        if (skips <= 0)
            return false;

        Store.SetInt(SkipsKey, skips - 1);
        return true;
    }

    private static bool IsAhead(string key) => StoredTime.GetRoundTrip(key) > Now;
}
