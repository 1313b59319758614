using Oskavel.Game.Monetization.Shop.Items;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A product that grants items.</summary>
public interface IShopItemContainer
{
    IReadOnlyList<ShopItem> GetItems();
}
