namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>The sections of the shop. The numbers are stored.</summary>
public enum ShopKitProductsTypes
{
    None = 0,
    Hard = 1,
    Soft = 2,
    SkipTicket = 3,
    Booster = 4,
    Chest = 5,
    StarterPack = 7,
    Other = 100,
}
