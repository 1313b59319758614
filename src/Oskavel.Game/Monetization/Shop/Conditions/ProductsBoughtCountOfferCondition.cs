using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Sets a lower limit for the number of purchases made.</summary>
public sealed class ProductsBoughtCountOfferCondition() : OfferConditionBase(OfferConditionsTypes.MinProductsBoughtCount)
{
    [JsonProperty]
    public int MinProductsBoughtCount { get; init; }
}
