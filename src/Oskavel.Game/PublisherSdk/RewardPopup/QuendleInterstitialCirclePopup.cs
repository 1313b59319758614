using Oskavel.Engine.Scenes;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>Tells the player that an interstitial comes, and when.</summary>
public sealed class QuendleInterstitialCirclePopup : Component
{
    public required CountdownRing Countdown { get; init; }
}
