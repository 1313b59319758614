/*
 * Gives the spawn conditions their common type tag and test; an offer's configuration matches when
 * all its conditions hold.
 */
using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Forbids an offer unless it holds.</summary>
[JsonConverter(typeof(HudOfferSpawnConditionsSerializationConverter))]
public abstract class HudOfferSpawnConditionBase(HudOfferSpawnConditionTypes type)
{
    public HudOfferSpawnConditionTypes Type => type;

    public abstract bool Holds(HudOfferSituation situation);
}
