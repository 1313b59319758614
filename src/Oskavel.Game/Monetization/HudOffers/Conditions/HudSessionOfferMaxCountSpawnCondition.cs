namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Limits how often the kind is shown in a level.</summary>
public sealed class HudSessionOfferMaxCountSpawnCondition() : HudOfferSpawnConditionBase(HudOfferSpawnConditionTypes.SessionOfferMaxCount)
{
    public int OfferMaxCount { get; init; }

    public override bool Holds(HudOfferSituation situation) => situation.ShowCount < OfferMaxCount;
}
