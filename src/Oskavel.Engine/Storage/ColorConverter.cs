using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Storage;

/// <summary>Writes a colour as RRGGBB, with its opacity behind it when it is not solid.</summary>
internal sealed class ColorConverter : JsonConverter<Color>
{
    public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer) =>
        writer.WriteValue(value.A < 1 ? value.ToRgba().ToString("X8") : value.ToHex());

    public override Color ReadJson(
        JsonReader reader, Type objectType, Color existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        Color.TryParse(reader.Value as string, out Color color)
            ? color
            : throw new JsonSerializationException($"'{reader.Value}' is no colour. Path '{reader.Path}'.");
}
