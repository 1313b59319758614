using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A pack that is sold for gems.</summary>
public sealed class HardGameResourceShopProduct() : GameResourceShopProduct(ShopProductsTypes.HardGameResourceShopProduct), IHardProduct
{
    [JsonProperty]
    public int Price { get; init; }

    public int GetHardPrice() => Price;
}
