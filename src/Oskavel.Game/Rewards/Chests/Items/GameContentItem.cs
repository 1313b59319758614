using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>One named thing, or another of its biome if the player has it already.</summary>
public sealed class GameContentItem() : ItemDataBase(ItemType.Content)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public GameContentTypes ContentType { get; init; }

    public string Key { get; init; } = "";

    public override string ToString() => $"{ItemType} | {Key} | ({ContentType})";
}
