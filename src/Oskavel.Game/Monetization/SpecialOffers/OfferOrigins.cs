namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>What opened an offer, as analytics counts it.</summary>
public static class OfferOrigins
{
    public const int Player = 1;
    public const int Placement = 2;
}
