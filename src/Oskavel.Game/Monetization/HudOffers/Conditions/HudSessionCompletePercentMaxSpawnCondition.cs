/*
 * Blocks an offer once the session's completion reaches a configured share.
 */
using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Holds until the level is nearly won.</summary>
public sealed class HudSessionCompletePercentMaxSpawnCondition() : HudOfferSpawnConditionBase(HudOfferSpawnConditionTypes.SessionCompletePercentMax)
{
    /// <summary>From 0 to 1.</summary>
    [JsonProperty("SessionCompleitionPercent")]
    public float CompletionPercent { get; init; } = 0.9f;

    /// <summary>
    /// The limit itself is excluded: with 0.9, a completion of 0.89 holds and 0.9 does not.
    /// </summary>
    public override bool Holds(HudOfferSituation situation) => situation.Session.GetSessionCompletionPercent() < CompletionPercent;
}
