using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>Tiles of a single cover for the front of the hand.</summary>
public sealed class TilesOfTypeHudOffer() : CountedHudOffer(HudOfferTypes.TilesOfType)
{
    [JsonIgnore]
    public CoverTypes TargetCoverType { get; set; }

    public override string GetAdsPlacement() => "ad_rewarded_hud_offer_tiles_of_type";

    public override void ResetOfferToDefault()
    {
        base.ResetOfferToDefault();
        TargetCoverType = CoverTypes.None;
    }
}
