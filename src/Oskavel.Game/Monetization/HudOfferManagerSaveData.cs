namespace Oskavel.Game.Monetization;

/// <summary>How often each offer was shown, and taken, in a saved level.</summary>
public sealed class HudOfferManagerSaveData
{
    public Dictionary<HudOfferTypes, int>? OfferShowedCount { get; set; }
    public Dictionary<HudOfferTypes, int>? OfferUsageCount { get; set; }
}
