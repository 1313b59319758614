using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block that shows the picture of the reward's type.</summary>
public sealed class CustomizableRewardIcon : CustomizableComponent
{
    private QNRiiRewardType _rewardType = QNRiiRewardType.Empty;
    private RCRiiRewardIconConfigDTO? _config;

    public Image? TargetImage { get; init; }

    /// <summary>The authored pictures. That of <see cref="QNRiiRewardType.Empty"/> is also used for unknown types.</summary>
    public IReadOnlyDictionary<QNRiiRewardType, Sprite> Icons { get; init; } = new Dictionary<QNRiiRewardType, Sprite>();

    public QNRiiRewardType GetCurrentRewardType() => _rewardType;

    public void SetRewardType(QNRiiRewardType rewardType)
    {
        _rewardType = rewardType;
        RefreshIcon();
    }

    /// <summary>Shows the authored picture, and the layout's in its place once that has loaded.</summary>
    public void RefreshIcon()
    {
        if (TargetImage == null)
            return;

        string? source = _config?.SourceOf(_rewardType);
        Show(source == "" ? null : Icons.GetValueOrDefault(Enum.IsDefined(_rewardType) ? _rewardType : QNRiiRewardType.Empty));
        RIIPopupUtils.LoadSprite(this, source, sprite =>
        {
            // A download may end after the next offer has brought another reward.
            if (sprite != null && source == _config?.SourceOf(_rewardType))
                Show(sprite);
        });

        void Show(Sprite? sprite) => (TargetImage.Sprite, TargetImage.Enabled) = (sprite, sprite != null);
    }

    public RCRiiRewardIconConfigDTO ExportConfig()
    {
        return new RCRiiRewardIconConfigDTO
        {
            soft_icon = PathOf(QNRiiRewardType.Soft),
            hard_icon = PathOf(QNRiiRewardType.Hard),
            skip_icon = PathOf(QNRiiRewardType.Skip),
            remove_banner_icon = PathOf(QNRiiRewardType.RemoveBanner),
            remove_ad_icon = PathOf(QNRiiRewardType.RemoveAd),
            custom_icon = PathOf(QNRiiRewardType.Custom),
            lootbox_icon = PathOf(QNRiiRewardType.Lootbox),
            empty_icon = PathOf(QNRiiRewardType.Empty),
        };

        string PathOf(QNRiiRewardType type) => RiiEditorAssetPathUtils.ExportResourcesPath(Icons.GetValueOrDefault(type));
    }

    protected override void ApplyInternal(RCRiiBlockConfigDTO config)
    {
        _config = config.reward_icon;
        RefreshIcon();
    }
}
