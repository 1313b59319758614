namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>Shows all its products side by side.</summary>
public sealed class SimpleShopKit() : ShopKit(ShopKitsTypes.SimpleShopKit);
