using Newtonsoft.Json.Linq;
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk.Configuration;

/// <summary>
/// What the SDK is started with. It keeps this very record, so its components can add their handlers here later. All
/// handlers are called on the main thread.
/// </summary>
public sealed class QuendleConfig
{
    /// <summary>Issued by the publisher for this game. It comes from the player's machine and is never logged or shown.</summary>
    public string appKey = "";

    public bool attributionConfigUpdate;

    public Action? remoteConfigUpdated;

    /// <summary>The publisher's catalogue of games has granted an amount.</summary>
    public Action<int>? quenCatalogueRewarded;

    /// <summary>An advertisement has earned something at a place.</summary>
    public Action<string, AdRevenueInfo>? adRevenuePaid;

    /// <summary>An advertisement has opened at a place.</summary>
    public Action<string, AdInfo>? adDisplayed;

    public Action? onBannerDisplayStarted;

    public Action<string>? onDeepLinkReceived;

    /// <summary>The player has logged in to the publisher's account, or out of it.</summary>
    public Action<bool>? onLogInStateChanged;

    public Action<bool>? onSupportRequestSubmitted;

    /// <summary>A purchase waits for its confirmation.</summary>
    public Action? nonConfirmedPurchaseReceived;

    public Action<int>? offerwallCashRewarded;

    public Action? showOfferwallRewardPopup;

    public Action? closeOfferwallRewardPopup;

    /// <summary>An analytics event, by its name and as it is written down.</summary>
    public Action<string, JObject>? eventTracked;

    /// <summary>The player has earned the reward that was offered in place of an interstitial.</summary>
    public Action<QNRewardData>? adRewardReceived;

    public Action<string>? notificationTokenReceived;

    /// <summary>The language of the SDK's texts, where the player has chosen one.</summary>
    public QuendleLanguage? overrideSystemLanguage = QuendleTexts.StoredLanguage;

    /// <summary>The group of players to be counted in, whatever the remote settings say; -1 for no override.</summary>
    public int overrideAnalyticSegment = -1;

    /// <summary>Leaves it to the game to show and hide the banner.</summary>
    public bool disableAutoBanner;

    public bool disableAutoBannerTimeouts;

    public bool disableInterstitial;

    /// <summary>Leaves it to the game to ask for permission to notify the player.</summary>
    public bool customNotificationRequest;

    /// <summary>Puts the SDK's own windows above all of the game's.</summary>
    public int canvasSortingOrder = 10000;

    public string playerId = "";
}
