namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>Shows chests, with the chances of what is in them.</summary>
public sealed class ChestShopKit() : ShopKit(ShopKitsTypes.ChestShopKit);
