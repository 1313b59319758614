using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Lets the offer show once in a number of levels.</summary>
public sealed class EveryNProgressOfferCondition() : OfferConditionBase(OfferConditionsTypes.EveryProgressDelay)
{
    [JsonProperty("ProgressDelay")]
    public int Progress { get; init; }

    [JsonProperty]
    public int StartProgress { get; init; }
}
