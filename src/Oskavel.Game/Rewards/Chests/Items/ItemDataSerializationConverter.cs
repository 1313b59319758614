/*
 * Chooses the class of an item from its JSON: ReadJson loads the object, Create turns the text of
 * "Type" into an empty item, and Populate fills that item. Writing is left to the serializer's
 * default way.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>Reads an item as the record that its member "Type" names. Items are written as plain objects.</summary>
public sealed class ItemDataSerializationConverter : JsonConverter<ItemDataBase>
{
    public override bool CanWrite => false;

    public override ItemDataBase? ReadJson(JsonReader reader, Type objectType, ItemDataBase? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        // The reader only moves forward and "Type" may stand after other members, so the object is
        // held in memory and read a second time below.
        var members = JObject.Load(reader);
        ItemDataBase item = Create(members["Type"]?.ToString() ?? "");
        // Populate fills the item that exists. Deserializing as ItemDataBase could lead back into
        // this converter.
        serializer.Populate(members.CreateReader(), item);
        return item;
    }

    public override void WriteJson(JsonWriter writer, ItemDataBase? value, JsonSerializer serializer) => throw new NotSupportedException();

    private static ItemDataBase Create(string typeText)
    {
        // TryParse takes names and numbers, so "ContentRare" and "2" give the same kind. An
        // unknown name fails here, while "9" parses and ends in the NotSupportedException below.
        if (!Enum.TryParse(typeText, out ItemType type))
            throw new InvalidCastException($"ItemType '{typeText}' cast to enum error");

        return type switch
        {
            ItemType.Resource => new GameResourceItem(),
            ItemType.Content => new GameContentItem(),
            ItemType.ContentRare => new GameContentRareItem(),
            ItemType.ResourceRandom => new GameResourceRandomItem(),
            ItemType.ContentBiome => new GameContentBiomeItem(),
            ItemType.ContentBiomeRare => new GameContentBiomeRareItem(),
            _ => throw new NotSupportedException($"ItemType '{type}' is not supported."),
        };
    }
}
