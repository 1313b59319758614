namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>Unlocks super tiles by their ids, and hands them to the player if the running level can use them.</summary>
public sealed class SuperFeatureShopItem() : FeatureShopItem(ShopItemsTypes.SuperShopItem);
