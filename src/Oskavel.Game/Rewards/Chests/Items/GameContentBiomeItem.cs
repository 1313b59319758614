/*
 * Describes a reward by kind and biome, without a rarity. ItemDataSerializationConverter creates
 * it empty and then fills both members from the JSON, where the enums are written as names.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>The first thing of a biome that the player lacks.</summary>
public sealed class GameContentBiomeItem() : ItemDataBase(ItemType.ContentBiome)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public GameContentTypes ContentType { get; init; }

    [JsonConverter(typeof(StringEnumConverter))]
    public BiomeTypes BiomeType { get; init; }

    public override string ToString() => $"{ItemType} | {BiomeType} | ({ContentType})";
}
