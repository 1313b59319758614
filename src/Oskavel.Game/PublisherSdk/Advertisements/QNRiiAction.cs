namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>What the player did with a reward that was offered in place of an interstitial.</summary>
public enum QNRiiAction
{
    Rewarded = 0,
    Interstitial = 1,
    Timeout = 2,
    Expand = 3,
}
