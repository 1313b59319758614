using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Oskavel.Game.Core.Collections;

/// <summary>
/// A dictionary that authors write as a list of keys beside a list of values, so that a key may be any record. A repeated
/// key takes its last value, and what has no partner in the other list is left out.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SerializedDictionary<TKey, TValue> : Dictionary<TKey, TValue>
    where TKey : notnull
{
    [JsonProperty] private readonly List<TKey> _keyData = [];
    [JsonProperty] private readonly List<TValue> _valueData = [];

    [OnSerializing]
    private void BeforeSave(StreamingContext context)
    {
        _keyData.Clear();
        _keyData.AddRange(Keys);
        _valueData.Clear();
        _valueData.AddRange(Values);
    }

    [OnDeserialized]
    private void AfterLoad(StreamingContext context)
    {
        Clear();
        foreach ((TKey key, TValue value) in _keyData.Zip(_valueData))
            this[key] = value;
    }
}
