/*
 * Ties a pack to the name under which the store sells it: ShopManager reads it to start the
 * purchase and to find the pack again afterwards.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A pack that is sold for money.</summary>
public sealed class StoreGameResourceShopProduct() : GameResourceShopProduct(ShopProductsTypes.StoreGameResourceShopProduct), IStoreProduct
{
    [JsonProperty("ProductNameStore"), JsonConverter(typeof(StringEnumConverter))]
    public ShopProductNames ProductName { get; init; }

    public ShopProductNames GetProductName() => ProductName;
}
