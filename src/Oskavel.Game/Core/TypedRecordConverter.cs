using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Oskavel.Game.Core;

/// <summary>Reads a record as the class that its member "Type" stands for, by name or by number. Records are written as plain objects.</summary>
public abstract class TypedRecordConverter<TRecord, TType> : JsonConverter<TRecord>
    where TRecord : class
    where TType : struct, Enum
{
    public override bool CanWrite => false;

    public override TRecord? ReadJson(JsonReader reader, Type objectType, TRecord? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        var members = JObject.Load(reader);
        TType type = Enum.TryParse(members["Type"]?.ToString(), out TType parsed) ? parsed : default;
        TRecord record = Create(type) ?? throw new JsonSerializationException($"EffectType '{type}' is not supported.");
        serializer.Populate(members.CreateReader(), record);
        return record;
    }

    public override void WriteJson(JsonWriter writer, TRecord? value, JsonSerializer serializer) => throw new NotSupportedException();

    /// <summary>Null for a type that has no class.</summary>
    protected abstract TRecord? Create(TType type);
}
