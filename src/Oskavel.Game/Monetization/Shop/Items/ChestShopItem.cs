/*
 * Adds the chest kind to a shop item; ChestShopProduct reads it to pick its placement and its free
 * first opening.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>A chest, opened at once.</summary>
public sealed class ChestShopItem() : ShopItem(ShopItemsTypes.ChestShopItem)
{
    [JsonProperty, JsonConverter(typeof(StringEnumConverter))]
    public ChestPlacement ChestPlacement { get; init; }
}
