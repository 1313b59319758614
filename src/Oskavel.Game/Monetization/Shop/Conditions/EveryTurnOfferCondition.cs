using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Lets the offer show once in a number of turns.</summary>
public sealed class EveryTurnOfferCondition() : OfferConditionBase(OfferConditionsTypes.TurnDelay)
{
    [JsonProperty]
    public int TurnDelay { get; init; }
}
