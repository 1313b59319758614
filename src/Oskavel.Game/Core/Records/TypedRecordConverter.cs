using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Core.Records;

/// <summary>Reads a record as the class that its member "Type" gives, by name or by number. An unknown type makes the text unreadable.</summary>
/// <param name="typeLabel">What the error for an unknown type calls the member.</param>
public abstract class TypedRecordConverter<TRecord, TType>(string typeLabel = "EffectType") : KindConverter<TRecord>
    where TRecord : class
    where TType : struct, Enum
{
    protected sealed override TRecord Create(JObject members)
    {
        _ = TryGetKind(members, "Type", out TType type);
        return Create(type) ?? throw new JsonSerializationException($"{typeLabel} '{type}' is not supported.");
    }

    /// <summary>Null for a type that has no class.</summary>
    protected abstract TRecord? Create(TType type);
}
