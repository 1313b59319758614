/*
 * Wraps a single resource item as a product that is always available and never notifies, and
 * leaves the price to subclasses.
 */
using Newtonsoft.Json;
using Oskavel.Game.Monetization.Shop.Items;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A pack of one currency, or of one skill's charges.</summary>
public abstract class GameResourceShopProduct(ShopProductsTypes type) : ShopProduct(type), IShopItemContainer
{
    [JsonProperty("ResourceItem")]
    public GameResourceShopItem? Item { get; init; }

    /// <summary>
    /// A missing item counts as 0 here and as an empty list in GetItems.
    /// </summary>
    public int GetResourceAmount() => Item?.Amount ?? 0;

    public IReadOnlyList<ShopItem> GetItems() => Item == null ? [] : [Item];

    public override bool HasNotification() => false;

    public override bool IsAvailable() => true;
}
