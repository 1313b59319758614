using Newtonsoft.Json.Linq;

namespace Oskavel.Game.PublisherSdk.InPlay;

/// <summary>What is known of a loaded in-play advertisement.</summary>
public sealed class InPlayRevenueData
{
    /// <summary>What showing it is expected to earn; null when that is unknown.</summary>
    public double? Revenue { get; init; }

    /// <summary>The publisher wants it shown, whatever it earns.</summary>
    public bool Force { get; init; }

    public JObject? AdInfo { get; init; }
}
