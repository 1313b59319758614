namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>The kinds of products. Remote lists may use the numbers.</summary>
public enum ShopProductsTypes
{
    None = 0,
    HardGameResourceShopProduct = 1,
    StoreGameResourceShopProduct = 2,
    SpecialOfferShopProduct = 3,
    ChestShopProduct = 4,
}
