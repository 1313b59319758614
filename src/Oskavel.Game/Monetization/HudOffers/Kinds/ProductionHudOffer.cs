namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>A production tile for the front of the hand.</summary>
public sealed class ProductionHudOffer() : HudOfferBase(HudOfferTypes.ProductionSimple)
{
    public override string GetAdsPlacement() => "ad_rewarded_hud_offer_production";
}
