using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>An amount of a currency, or of a skill's charges.</summary>
public sealed class GameResourceShopItem() : ShopItem(ShopItemsTypes.GameResourceShopItem)
{
    [JsonProperty, JsonConverter(typeof(StringEnumConverter))]
    public GameResourceTypes ResourceType { get; init; }

    [JsonProperty]
    public int Amount { get; init; }
}
