using Newtonsoft.Json;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Depends on the time since the last purchase, written like "1d 12h".</summary>
public sealed class TimeSinceLastPurchaseCondition() : OfferConditionBase(OfferConditionsTypes.TimeSinceLastPurchase)
{
    [JsonProperty("MinTime")]
    public string MinTimeString { get; init; } = "";

    public TimeSpan MinTime => TimeSpanExtensions.FromConfigString(MinTimeString);
}
