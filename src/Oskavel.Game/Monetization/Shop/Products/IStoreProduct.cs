using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A product that is bought with real money, through the store.</summary>
public interface IStoreProduct
{
    ShopProductNames GetProductName();
}
