using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>Reads each product as the kind that its "Type" names.</summary>
public sealed class ShopProductSerializationConverter : KindConverter<ShopProduct>
{
    protected override ShopProduct Create(JObject members)
    {
        _ = TryGetKind(members, "Type", out ShopProductsTypes type);
        return type switch
        {
            ShopProductsTypes.HardGameResourceShopProduct => new HardGameResourceShopProduct(),
            ShopProductsTypes.StoreGameResourceShopProduct => new StoreGameResourceShopProduct(),
            ShopProductsTypes.SpecialOfferShopProduct => new SpecialOfferShopProduct(),
            ShopProductsTypes.ChestShopProduct => new ChestShopProduct(),
            _ => throw new JsonSerializationException($"EffectType '{type}' is not supported."),
        };
    }
}
