namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>Unlocks landmarks by their keys, and hands them to the player if the running level can use them.</summary>
public sealed class UniqueFeatureShopItem() : FeatureShopItem(ShopItemsTypes.UniqueShopItem);
