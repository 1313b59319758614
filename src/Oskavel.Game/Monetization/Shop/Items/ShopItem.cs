/*
 * Fixes each item's kind in the constructor and serializes by opt-in, so a subclass property
 * without JsonProperty is neither read nor written.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Monetization.Shop.Items;

/// <summary>One thing that a product grants.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ShopItemsSerializationConverter))]
public abstract class ShopItem(ShopItemsTypes type)
{
    [JsonProperty("Type"), JsonConverter(typeof(StringEnumConverter))]
    public ShopItemsTypes ItemType { get; } = type;
}
