namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>Chameleon tiles for the front of the hand.</summary>
public sealed class ChameleonHudOffer() : CountedHudOffer(HudOfferTypes.Chameleon)
{
    public override string GetAdsPlacement() => "ad_rewarded_hud_offer_chameleon";
}
