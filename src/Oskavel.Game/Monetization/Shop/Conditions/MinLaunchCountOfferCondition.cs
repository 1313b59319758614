using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Depends on how often the game has been launched.</summary>
public sealed class MinLaunchCountOfferCondition() : OfferConditionBase(OfferConditionsTypes.MinLaunchCountToShow)
{
    [JsonProperty]
    public int MinLaunchCountToShow { get; init; }
}
