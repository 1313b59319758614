using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>A thing of one rarity, or of a lower one if the player has them all.</summary>
public sealed class GameContentRareItem() : ItemDataBase(ItemType.ContentRare)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public GameContentTypes ContentType { get; init; }

    [JsonConverter(typeof(StringEnumConverter))]
    public RarityType RarityType { get; init; }

    public override string ToString() => $"{ItemType} | {RarityType} | ({ContentType})";
}
