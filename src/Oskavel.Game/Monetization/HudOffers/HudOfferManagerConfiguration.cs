using Newtonsoft.Json;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>When offers come, and how long they stay. Times are in seconds.</summary>
public sealed class HudOfferManagerConfiguration
{
    /// <summary>The first turn with an offer is drawn from this range, with both ends.</summary>
    public Vec2Int StartCooldownRange { get; init; }

    /// <summary>The time without offers after a level starts or is resumed.</summary>
    public float StartRealTimeCooldown { get; init; } = 60;

    /// <summary>The turns between two offers; 0 or less for no wait.</summary>
    [JsonProperty("TurnCooldown")]
    public int OfferTurnCooldown { get; init; } = 5;

    /// <summary>The time between two offers.</summary>
    [JsonProperty("RealTImeCooldown")]
    public float OfferRealTimeCooldown { get; init; }

    public float OfferDuration { get; init; } = 10;

    /// <summary>Added to the weight of the kind that was shown last; negative to make a repeat rarer.</summary>
    public int PrevOfferWeightReduceAmount { get; init; }

    /// <summary>With less time left than this, the bar is a warning.</summary>
    [JsonProperty("OfferActiveStateSeconds")]
    public float OfferActiveStateSecondsLeft { get; init; } = 2;

    /// <summary>The time in which the offer jumps in. Its countdown starts after that.</summary>
    public float UIStartAnimationDelay { get; init; } = 1;

    /// <summary>The turns without offers after any advertisement.</summary>
    public int AfterAdsTurnCooldown { get; init; } = 3;

    /// <summary>The time without offers after any advertisement.</summary>
    public float AfterAdsSecondsCooldown { get; init; } = 60;

    /// <summary>The turns without offers after a wave tile has become the current tile.</summary>
    [JsonIgnore]
    public int CoverWaveTurnCooldown { get; init; } = 2;

    /// <summary>No offer comes within X stars before a score reward, or Y stars after one.</summary>
    public Vec2Int UniqueAndBonusOffset { get; init; } = new(3, 3);
}
