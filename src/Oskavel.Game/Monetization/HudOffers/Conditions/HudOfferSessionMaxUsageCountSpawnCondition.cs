namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Limits how often the kind is taken in a level.</summary>
public sealed class HudOfferSessionMaxUsageCountSpawnCondition() : HudOfferSpawnConditionBase(HudOfferSpawnConditionTypes.SessionMaxUsageCount)
{
    /// <summary>0 or less for no limit.</summary>
    public int MaxUsageCount { get; init; }

    public override bool Holds(HudOfferSituation situation) => MaxUsageCount < 1 || situation.UsageCount < MaxUsageCount;
}
