/*
 * Groups a button's reward pictures with the place, background and visibility of the node showing
 * them.
 */
namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The reward icon of a button.</summary>
public sealed class RCRiiRewardIconElementConfigDTO
{
    public RCRiiRewardIconConfigDTO? rewardIcon;
    public RCRiiTransformConfigDTO? transform;
    public RCRiiBackgroundConfigDTO? background;
    public bool? is_enabled;
}
