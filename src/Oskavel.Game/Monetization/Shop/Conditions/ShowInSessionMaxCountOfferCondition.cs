using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Limits how often the offer shows in one run.</summary>
public sealed class ShowInSessionMaxCountOfferCondition() : OfferConditionBase(OfferConditionsTypes.ShowInSessionMaxCount)
{
    [JsonProperty]
    public int MaxCount { get; init; }
}
