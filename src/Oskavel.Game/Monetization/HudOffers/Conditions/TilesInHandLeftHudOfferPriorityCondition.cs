namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Applies while at most this many tiles are left.</summary>
public sealed class TilesInHandLeftHudOfferPriorityCondition() : HudOfferPriorityConditionBase(HudOfferPriorityTypes.TilesInHandLeft)
{
    public int TilesLeft { get; init; }

    public override int GetAdditionalWeight(HudOfferSituation situation) => situation.TilesLeft <= TilesLeft ? WeightModifyAmount : 0;
}
