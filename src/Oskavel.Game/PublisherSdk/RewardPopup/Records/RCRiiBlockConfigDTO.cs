namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>One child of a row. Of the last five members, its component reads the one of its own kind.</summary>
public sealed class RCRiiBlockConfigDTO
{
    /// <summary>The block's name and its index in the row at the time of the look-up, such as "Title[1]".</summary>
    public string? id;

    /// <summary>A label for authors; nothing reads it.</summary>
    public string type = "";

    /// <summary>The index that the block is moved to. Blocks are applied in this order, those without a position last.</summary>
    public int? position;

    public bool? is_enabled;
    public RCRiiTransformConfigDTO? transform;
    public RCRiiBackgroundConfigDTO? background;
    public RCRiiTextConfigDTO? text;
    public RCRiiImageConfigDTO? image;
    public RCRiiButtonConfigDTO? button;
    public RCRiiTimerConfigDTO? timer;
    public RCRiiRewardIconConfigDTO? reward_icon;
}
