using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Depends on the number of interstitial advertisements shown.</summary>
public sealed class InterstitialCountCondition() : OfferConditionBase(OfferConditionsTypes.InterstitialCount)
{
    [JsonProperty]
    public int ShowEveryInterstitialCount { get; init; }
}
