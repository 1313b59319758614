namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>The kinds of kits. Remote lists may use the numbers.</summary>
public enum ShopKitsTypes
{
    SimpleShopKit = 0,
    QueuedShopKit = 1,
    ChestShopKit = 2,
}
