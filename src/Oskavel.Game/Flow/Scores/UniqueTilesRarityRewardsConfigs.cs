using Newtonsoft.Json;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Flow.Scores;

/// <summary>On what terms the score bar offers the unique tiles of one rarity.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UniqueTilesRarityRewardsConfigs
{
    [JsonProperty]
    public RarityType Rarity { get; init; }

    /// <summary>In hard currency.</summary>
    [JsonProperty]
    public int HardPrice { get; init; }

    [JsonProperty]
    public bool CanShowForRewardForPayers { get; init; }

    [JsonProperty]
    public bool CanShowForRewardForNonPayers { get; init; }

    public UniqueTileOfferType OfferType =>
        CanShowForRewardForPayers ? UniqueTileOfferType.Reward
        : CanShowForRewardForNonPayers ? UniqueTileOfferType.Mixed
        : UniqueTileOfferType.Hard;
}
