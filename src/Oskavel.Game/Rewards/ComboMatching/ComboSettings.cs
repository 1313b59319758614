using Newtonsoft.Json;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>The rules of the combo meter, authored or remote.</summary>
/// <param name="PenaltyValue">The progress that a <see cref="PenaltyTypes.Friendly"/> penalty takes.</param>
public sealed record ComboSettings(Modes Mode, PenaltyTypes PenaltyType, int PenaltyValue)
{
    /// <summary>The last one is the top: it neither gains nor loses, and its rewards are never paid.</summary>
    public List<StageSettings> Stages { get; set; } = [];

    [JsonProperty("Progress")]
    public ProgressConversion ProgressConversion { get; set; } = new();
}
