namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>What the publisher can offer in place of an interstitial.</summary>
public enum QNRiiRewardType
{
    Soft = 0,
    Hard = 1,
    Skip = 2,
    RemoveBanner = 3,
    RemoveAd = 4,
    Custom = 5,
    Lootbox = 6,
    Empty = 7,
}
