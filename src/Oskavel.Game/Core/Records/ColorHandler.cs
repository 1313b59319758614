/*
 * Converts colours between JSON text and Color values, logging text that doesn't parse instead of
 * throwing for it, so one bad colour doesn't stop the rest of a record from being read.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Records;

/// <summary>Writes a colour as RRGGBB. An invalid colour is logged and read as transparent.</summary>
public sealed class ColorHandler : JsonConverter<Color>
{
    public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer) =>
        writer.WriteValue(value.ToHex());

    public override Color ReadJson(
        JsonReader reader, Type objectType, Color existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Loading the token consumes the whole value, even an object or array, so the reader
        // stands at its end and can go on with the next member.
        string text = JToken.Load(reader).ToString();
        if (!Color.TryParse(text, out Color color))
            Log.Error($"Failed to parse color {objectType.Name} : {text}");
        return color;
    }
}
