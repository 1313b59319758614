/*
 * Pairs one resource with the range its amount may be drawn from. If the JSON has no CountRange,
 * it stays 0 to 0, for which MinMaxInt.GetRandom gives 0.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Core;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>An amount of a currency or a booster.</summary>
public sealed class GameResourceItem() : ItemDataBase(ItemType.Resource)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public GameResourceTypes ResourceType { get; init; }

    public MinMaxInt CountRange { get; init; }

    public override string ToString() => $"{ItemType} | min {CountRange.Min} | max {CountRange.Max} | ({ResourceType})";
}
