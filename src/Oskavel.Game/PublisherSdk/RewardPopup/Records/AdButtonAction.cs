namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>What a button of the offer does.</summary>
public enum AdButtonAction
{
    None = 0,
    Watch = 1,
    Close = 2,

    /// <summary>Opens the full view.</summary>
    PopUp = 3,
}
