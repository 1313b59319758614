using Newtonsoft.Json;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>The progress for a range of stars, with both ends.</summary>
public sealed class ProgressConversionItem
{
    [JsonProperty("F")]
    public int From { get; set; }

    [JsonProperty("T")]
    public int To { get; set; }

    [JsonProperty("R")]
    public int Result { get; set; }
}
