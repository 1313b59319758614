namespace Oskavel.Game.Monetization.Store;

/// <summary>What a purchase is and where it was offered, for its result event.</summary>
internal readonly record struct ProcessShopProductInfo(ShopProductNames ProductName, int OpenFrom = 0, string Source = "");
