using Newtonsoft.Json;

namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>Unlocks keys.</summary>
public class FeatureShopItem : ShopItem
{
    public FeatureShopItem()
        : this(ShopItemsTypes.FeatureShopItem)
    {
    }

    protected FeatureShopItem(ShopItemsTypes type)
        : base(type)
    {
    }

    [JsonProperty]
    public List<string> UnlockKeys { get; init; } = [];

    /// <summary>The keys that are not empty or white space.</summary>
    public IEnumerable<string> GetFilledKeys() => UnlockKeys.Where(static key => !string.IsNullOrWhiteSpace(key));
}
