namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>The kinds of items. Remote lists may use the numbers.</summary>
public enum ShopItemsTypes
{
    None = 0,
    FeatureShopItem = 1,
    GameResourceShopItem = 2,
    ChestShopItem = 4,
    SuperShopItem = 5,
    UniqueShopItem = 6,
}
