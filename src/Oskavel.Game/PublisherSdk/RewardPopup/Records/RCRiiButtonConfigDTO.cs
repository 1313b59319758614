namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The look and action of a button. Each element record is applied after the plain member of the same part.</summary>
public sealed class RCRiiButtonConfigDTO
{
    public string? iconTop;
    public string? iconMiddle;
    public string? iconBottom;
    public RCRiiTextConfigDTO? title;
    public RCRiiTextConfigDTO? text;
    public RCRiiTextConfigDTO? textReward;
    public RCRiiRewardIconConfigDTO? rewardIcon;
    public RCRiiRewardIconElementConfigDTO? rewardIconElement;
    public RCRiiButtonElementConfigDTO? iconTopElement;
    public RCRiiButtonElementConfigDTO? iconMiddleElement;
    public RCRiiButtonElementConfigDTO? iconBottomElement;
    public RCRiiButtonElementConfigDTO? titleElement;
    public RCRiiButtonElementConfigDTO? textElement;
    public RCRiiButtonElementConfigDTO? textRewardElement;
    public bool? interactable;

    /// <summary>Always applied, like <see cref="ad_type"/>: a record without it leaves a button that does nothing.</summary>
    public AdButtonAction type;

    public AdType ad_type;
}
