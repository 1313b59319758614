using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Depends on whether the product with this id was bought.</summary>
public sealed class BoughtOfferOfCondition() : OfferConditionBase(OfferConditionsTypes.BoughtOfferCondition)
{
    [JsonProperty]
    public string BoughtOfferName { get; init; } = "";
}
