namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The advertisement that an <see cref="AdButtonAction.Watch"/> button asks for.</summary>
public enum AdType
{
    None = 0,
    Interstitial = 1,
    Rewarded = 2,
}
