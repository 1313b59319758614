using Newtonsoft.Json;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Flow.Scores;

/// <summary>What one target of the score bar pays.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ScoreRewardData
{
    [JsonProperty]
    public ScoreRewardTypes RewardType { get; init; }

    [JsonProperty]
    public int Amount { get; init; }

    /// <summary>The stars from the target before.</summary>
    [JsonProperty]
    public int ScoreToGetReward { get; init; }

    /// <summary>Of a unique tile.</summary>
    [JsonProperty]
    public RarityType RarityType { get; init; }
}
