using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

public sealed class ShopConfig : ManagerConfigBase
{
    /// <summary>How products look.</summary>
    public ShopResourceConfig ShopResourceConfig { get; } = new();

    /// <summary>What is sold at a place outside the shop; null when nothing is.</summary>
    public ShopProduct? GetShopProduct(string placement) => null;
}
