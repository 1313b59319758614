namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Holds while fewer tiles than this are left.</summary>
public sealed class TilesInHandLessSpawnCondition() : HudOfferSpawnConditionBase(HudOfferSpawnConditionTypes.TilesInHandLess)
{
    public int TilesInHandBorderValue { get; init; }

    public override bool Holds(HudOfferSituation situation) => situation.TilesLeft < TilesInHandBorderValue;
}
