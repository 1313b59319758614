using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Sets an upper limit for the number of purchases made.</summary>
public sealed class MaxBoughtCountOfferCondition() : OfferConditionBase(OfferConditionsTypes.MaxProductsBoughtCount)
{
    [JsonProperty]
    public int MaxProductsBoughtCount { get; init; }
}
