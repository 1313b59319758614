using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>One part of a button or a timer.</summary>
public sealed class RCRiiButtonElementConfigDTO
{
    public string? image;
    public RCRiiTextConfigDTO? text;
    public RCRiiTransformConfigDTO? transform;
    public RCRiiBackgroundConfigDTO? background;
    public bool? is_enabled;

    /// <summary>For a button's middle icon: the types of reward that it is shown for.</summary>
    public List<QNRiiRewardType>? visibleFor;
}
