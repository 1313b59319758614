using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Makes a valid offer more or less likely while it applies.</summary>
[JsonConverter(typeof(HudOfferPriorityConditionSerializationConverter))]
public abstract class HudOfferPriorityConditionBase(HudOfferPriorityTypes type)
{
    public HudOfferPriorityTypes Type => type;

    /// <summary>May be negative.</summary>
    public int WeightModifyAmount { get; init; }

    public abstract int GetAdditionalWeight(HudOfferSituation situation);
}
