/*
 * Fixes the type and placement of this offer; its count comes from CountedHudOffer.
 */
namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>More tiles to place.</summary>
public sealed class TilesHudOffer() : CountedHudOffer(HudOfferTypes.Tiles)
{
    public override string GetAdsPlacement() => "ad_rewarded_hud_offer_tiles";
}
