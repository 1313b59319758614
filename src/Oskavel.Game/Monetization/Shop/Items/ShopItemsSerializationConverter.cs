using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>Reads each item as the kind that its "Type" names.</summary>
public sealed class ShopItemsSerializationConverter : KindConverter<ShopItem>
{
    protected override ShopItem Create(JObject members)
    {
        _ = TryGetKind(members, "Type", out ShopItemsTypes type);
        return type switch
        {
            ShopItemsTypes.FeatureShopItem => new FeatureShopItem(),
            ShopItemsTypes.GameResourceShopItem => new GameResourceShopItem(),
            ShopItemsTypes.ChestShopItem => new ChestShopItem(),
            ShopItemsTypes.SuperShopItem => new SuperFeatureShopItem(),
            ShopItemsTypes.UniqueShopItem => new UniqueFeatureShopItem(),
            _ => throw new JsonSerializationException($"EffectType '{type}' is not supported."),
        };
    }
}
