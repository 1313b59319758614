using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>A thing of one biome and rarity, or of a lower rarity if the player has them all.</summary>
public sealed class GameContentBiomeRareItem() : ItemDataBase(ItemType.ContentBiomeRare)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public GameContentTypes ContentType { get; init; }

    [JsonConverter(typeof(StringEnumConverter))]
    public BiomeTypes BiomeType { get; init; }

    [JsonConverter(typeof(StringEnumConverter))]
    public RarityType RarityType { get; init; }

    public override string ToString() => $"{ItemType} | {RarityType} | {BiomeType} | ({ContentType})";
}
