using Newtonsoft.Json;
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The reward of one offer, as the publisher sends it.</summary>
public sealed class RCRiiRewardItemDTO
{
    public int type = (int)QNRiiRewardType.Empty;
    public int amount;

    /// <summary>In seconds, for a reward that lasts a while.</summary>
    public int duration;

    /// <summary>Names the text that describes it.</summary>
    public string localization_code = "";

    /// <summary>Not read.</summary>
    public int probability;

    [JsonIgnore]
    public QNRiiRewardType RewardType => (QNRiiRewardType)type;
}
