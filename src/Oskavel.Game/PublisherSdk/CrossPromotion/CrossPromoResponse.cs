using Newtonsoft.Json;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>What the publisher's server answers when it is asked for promotions.</summary>
public sealed record CrossPromoResponse
{
    [JsonProperty("lines")]
    public List<CrossPromoResponseLine> Lines { get; init; } = [];
}
