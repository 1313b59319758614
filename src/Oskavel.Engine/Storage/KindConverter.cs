using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Storage;

/// <summary>
/// Reads records of several kinds: a discriminator member gives the kind, wherever it is in the text. They are written like any
/// other record unless a subclass writes them itself.
/// </summary>
public abstract class KindConverter<TRecord> : JsonConverter
    where TRecord : class
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(TRecord).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        JObject members = JObject.Load(reader);
        TRecord? record = Create(members);
        if (record != null && !objectType.IsInstanceOfType(record))
        {
            Log.Error($"There is a {record.GetType().Name} where a {objectType.Name} belongs; it is left out. Path '{reader.Path}'.");
            return null;
        }

        if (record != null)
        {
            JsonContract contract = serializer.ContractResolver.ResolveContract(record.GetType());
            if (EmptyTexts.FindInMembers(members, contract, serializer).FirstOrDefault() is { } empty)
                throw new JsonSerializationException(EmptyTexts.Describe($"{reader.Path}.{empty.Path}"));
            using JsonReader memberReader = members.CreateReader();
            serializer.Populate(memberReader, record);
        }

        return record;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException($"{GetType().Name} only reads.");

    /// <summary>
    /// Creates an empty record of the kind that the members specify, to be filled from them. Null is read as a null record.
    /// </summary>
    protected abstract TRecord? Create(JObject members);

    /// <summary>
    /// The kind under a member, given by its number or its exact name; 0 when the member is missing. Returns false for an
    /// unknown name.
    /// </summary>
    protected static bool TryGetKind<TKind>(JObject members, string member, out TKind kind)
        where TKind : struct, Enum
    {
        kind = default;
        string? text = (string?)members[member];
        return text == null || Enum.TryParse(text, out kind);
    }
}
