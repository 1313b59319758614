using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Records;

/// <summary>Writes a curve as the list of its keys. A record's member asks for it; where it holds null, the curve is empty.</summary>
public sealed class AnimationCurveConverter : JsonConverter<Curve>
{
    public override void WriteJson(JsonWriter writer, Curve? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value?.Keys.Select(key => new KeyframeData(key.Time, key.Value, key.In, key.Out)));

    public override Curve ReadJson(
        JsonReader reader, Type objectType, Curve? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        KeyframeData[] keys = serializer.Deserialize<KeyframeData[]>(reader) ?? [];
        return new Curve([.. keys.Select(key => new CurveKey(key.Time, key.Value, key.InTangent, key.OutTangent))]);
    }

    private readonly record struct KeyframeData(
        [property: JsonProperty("time")] float Time,
        [property: JsonProperty("value")] float Value,
        [property: JsonProperty("inTangent")] float InTangent,
        [property: JsonProperty("outTangent")] float OutTangent);
}
