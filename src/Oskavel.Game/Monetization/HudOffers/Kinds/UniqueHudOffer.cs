namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>A landmark that the player lacks.</summary>
public sealed class UniqueHudOffer() : HudOfferBase(HudOfferTypes.Unique)
{
    public override string GetAdsPlacement() => "ad_rewarded_hud_offer_unique";
}
