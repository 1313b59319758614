/*
 * Picks the class for each product kind when Json.NET reads a ShopProduct.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>Reads each product as the kind that its "Type" names.</summary>
public sealed class ShopProductSerializationConverter : TypedRecordConverter<ShopProduct, ShopProductsTypes>
{
    /// <summary>
    /// A new kind needs an arm here and a class that passes the same kind to ShopProduct; without
    /// the arm it gives null, as None does.
    /// </summary>
    protected override ShopProduct? Create(ShopProductsTypes type) => type switch
    {
        ShopProductsTypes.HardGameResourceShopProduct => new HardGameResourceShopProduct(),
        ShopProductsTypes.StoreGameResourceShopProduct => new StoreGameResourceShopProduct(),
        ShopProductsTypes.SpecialOfferShopProduct => new SpecialOfferShopProduct(),
        ShopProductsTypes.ChestShopProduct => new ChestShopProduct(),
        _ => null,
    };
}
