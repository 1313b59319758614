namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The gaps between the children of a layout.</summary>
public sealed class RCRiiSpacingConfigDTO
{
    public float? horizontal;
    public float? vertical;
}
