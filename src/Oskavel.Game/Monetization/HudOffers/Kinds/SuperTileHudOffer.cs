namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>A super-part tile for the front of the hand.</summary>
public sealed class SuperTileHudOffer() : HudOfferBase(HudOfferTypes.SuperTile)
{
    public override string GetAdsPlacement() => "ad_rewarded_hud_offer_super_tile";
}
