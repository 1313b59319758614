using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>How the text of one type of reward is written.</summary>
public sealed class RCRiiRewardTextPatternDTO
{
    public QNRiiRewardType type = QNRiiRewardType.Empty;

    /// <summary>Names a localised pattern, which takes precedence.</summary>
    public string localization_code = "";

    public string text_pattern = "";
}
