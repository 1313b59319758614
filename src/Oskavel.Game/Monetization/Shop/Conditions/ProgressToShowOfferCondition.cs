using Newtonsoft.Json;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>The player's progress is between X and Y, inclusive.</summary>
public sealed class ProgressToShowOfferCondition() : OfferConditionBase(OfferConditionsTypes.ProgressToShow)
{
    [JsonProperty("ProgressRangeToShow")]
    public Vec2Int ProgressToShow { get; init; }
}
