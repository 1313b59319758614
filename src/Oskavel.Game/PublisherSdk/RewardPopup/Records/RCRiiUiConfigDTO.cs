namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>
/// The publisher's layout of the offer ("RII": a reward instead of an interstitial) and its notifications. In all its records a
/// null leaves the authored look as it is. A picture is named by a source (<see cref="Customizable.RIIPopupUtils.LoadSprite"/>); the empty
/// text removes the picture.
/// </summary>
public sealed class RCRiiUiConfigDTO
{
    /// <summary>1 stops the game's time while the full view is shown.</summary>
    public int pause_game_when_popup_full = 1;

    public RCRiiUiCustomizationDTO popup = new();
    public RCRiiUiCustomizationDTO icon = new();

    /// <summary>The notification of a granted reward.</summary>
    public RCRiiUiCustomizationDTO notif = new();

    public RCRiiUiCustomizationDTO skip_notif = new();
}
