/*
 * Holds one picture source for each known type of reward and picks the one that fits a given type.
 * The result is null where the layout sets no source.
 */
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The picture for each type of reward.</summary>
public sealed class RCRiiRewardIconConfigDTO
{
    public string? soft_icon;
    public string? hard_icon;
    public string? skip_icon;
    public string? remove_banner_icon;
    public string? remove_ad_icon;
    public string? custom_icon;
    public string? lootbox_icon;

    /// <summary>Also for unknown types.</summary>
    public string? empty_icon;

    /// <summary>
    /// A known type without a source gives null and does not fall back to the empty icon: Soft with
    /// soft_icon unset gives null even if empty_icon is set.
    /// </summary>
    public string? SourceOf(QNRiiRewardType type) => type switch
    {
        QNRiiRewardType.Soft => soft_icon,
        QNRiiRewardType.Hard => hard_icon,
        QNRiiRewardType.Skip => skip_icon,
        QNRiiRewardType.RemoveBanner => remove_banner_icon,
        QNRiiRewardType.RemoveAd => remove_ad_icon,
        QNRiiRewardType.Custom => custom_icon,
        QNRiiRewardType.Lootbox => lootbox_icon,
        _ => empty_icon,
    };
}
