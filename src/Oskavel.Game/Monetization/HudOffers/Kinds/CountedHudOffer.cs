/*
 * Gives an offer a tile count that is set at run time, left out of JSON and cleared on reset.
 */
using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>An offer of several tiles.</summary>
public abstract class CountedHudOffer(HudOfferTypes type) : HudOfferBase(type)
{
    [JsonIgnore]
    public int TargetRewardCount { get; set; }

    public override void ResetOfferToDefault()
    {
        base.ResetOfferToDefault();
        TargetRewardCount = 0;
    }
}
