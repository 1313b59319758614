using Newtonsoft.Json.Linq;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.StandIn;

/// <summary>What the stand-in offers in place of an interstitial.</summary>
public sealed class ScriptedOffer
{
    public QNRiiUiState view = QNRiiUiState.Full;

    /// <summary>Seconds until the offer ends by itself, unless the caller names a countdown.</summary>
    public int duration = 10;

    /// <summary>An <see cref="RCRiiRewardItemDTO"/>. It is passed on unread, as the publisher's text would be.</summary>
    public JToken? reward;
}
