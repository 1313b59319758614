namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>What the player is offered while a level is played. Records hold the names.</summary>
public enum HudOfferTypes
{
    None = 0,
    TilesOfType = 1,
    Tiles = 2,
    SuperTile = 3,
    Unique = 4,
    ProductionSimple = 5,
    Chameleon = 6,
}
