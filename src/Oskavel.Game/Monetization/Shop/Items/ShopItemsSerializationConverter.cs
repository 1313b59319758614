/*
 * Picks the class for each item kind, for Json.NET to use wherever a ShopItem is read.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>Reads each item as the kind that its "Type" names.</summary>
public sealed class ShopItemsSerializationConverter : TypedRecordConverter<ShopItem, ShopItemsTypes>
{
    /// <summary>
    /// SuperShopItem and UniqueShopItem give subclasses of FeatureShopItem, so they also match
    /// OfType&lt;FeatureShopItem&gt;. None and the unused 3 give null.
    /// </summary>
    protected override ShopItem? Create(ShopItemsTypes type) => type switch
    {
        ShopItemsTypes.FeatureShopItem => new FeatureShopItem(),
        ShopItemsTypes.GameResourceShopItem => new GameResourceShopItem(),
        ShopItemsTypes.ChestShopItem => new ChestShopItem(),
        ShopItemsTypes.SuperShopItem => new SuperFeatureShopItem(),
        ShopItemsTypes.UniqueShopItem => new UniqueFeatureShopItem(),
        _ => null,
    };
}
