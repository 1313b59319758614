/*
 * Fixes the kind of an item through the constructor of its subclass, so filling an item from JSON
 * cannot change it.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>One reward of a preset.</summary>
public abstract class ItemDataBase(ItemType itemType)
{
    /// <summary>
    /// Members without an order count as -1, so -2 writes the kind first.
    /// </summary>
    [JsonProperty("Type", Order = -2)]
    [JsonConverter(typeof(StringEnumConverter))]
    public ItemType ItemType { get; } = itemType;

    public override string ToString() => ItemType.ToString();
}
