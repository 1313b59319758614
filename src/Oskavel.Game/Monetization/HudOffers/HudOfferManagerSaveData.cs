namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>How often each offer was shown, and taken, in a saved level, and the offer that was on the screen.</summary>
public sealed class HudOfferManagerSaveData
{
    public Dictionary<HudOfferTypes, int>? OfferShowedCount { get; set; }
    public Dictionary<HudOfferTypes, int>? OfferUsageCount { get; set; }

    /// <summary>Null when no offer was on the screen.</summary>
    public ShownHudOffer? ShownOffer { get; set; }
}
