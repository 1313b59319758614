using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Depends on the gems that the player owns.</summary>
public sealed class MinHardCountOfferCondition() : OfferConditionBase(OfferConditionsTypes.MinHardCountToShow)
{
    [JsonProperty]
    public int MinHardCountToShow { get; init; }
}
