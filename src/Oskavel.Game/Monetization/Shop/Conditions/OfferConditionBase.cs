using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>The settings of one condition for showing an offer.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(OfferConditionSerializationConverter))]
public abstract class OfferConditionBase(OfferConditionsTypes type)
{
    [JsonProperty("Type"), JsonConverter(typeof(StringEnumConverter))]
    public OfferConditionsTypes ConditionType { get; } = type;
}
