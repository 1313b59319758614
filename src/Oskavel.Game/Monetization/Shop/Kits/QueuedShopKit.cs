using Oskavel.Game.Monetization.Shop.Products;

namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>Shows one product at a time: the next one appears when the one before it is no longer available.</summary>
public sealed class QueuedShopKit() : ShopKit(ShopKitsTypes.QueuedShopKit)
{
    public override List<ShopProduct> GetAvailableProducts()
    {
        BuildProducts(IsAvailableOnPlatform);
        return [.. Products.Take(1)];
    }
}
