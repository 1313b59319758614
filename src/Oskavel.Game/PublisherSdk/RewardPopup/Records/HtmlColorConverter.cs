/*
 * Converts colours between JSON text and nullable values. Reading swaps a known name for its
 * hexadecimal form and then parses both kinds alike; a null result lets the code that applies a
 * record keep the present colour.
 */
using System.Collections.Frozen;
using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>
/// Reads #RGB, #RGBA, #RRGGBB, #RRGGBBAA and the basic colour names; any other plain value is read as null. Writes #RRGGBBAA.
/// </summary>
internal sealed class HtmlColorConverter : JsonConverter<Color?>
{
    /// <summary>
    /// Each value must start with "#", or ReadJson would reject the name.
    /// </summary>
    private static readonly FrozenDictionary<string, string> Names = new Dictionary<string, string>
    {
        ["aqua"] = "#0FF",
        ["black"] = "#000",
        ["blue"] = "#00F",
        ["brown"] = "#A52A2A",
        ["cyan"] = "#0FF",
        ["darkblue"] = "#00008B",
        ["fuchsia"] = "#F0F",
        ["gray"] = "#808080",
        ["green"] = "#008000",
        ["grey"] = "#808080",
        ["lightblue"] = "#ADD8E6",
        ["lime"] = "#0F0",
        ["magenta"] = "#F0F",
        ["maroon"] = "#800000",
        ["navy"] = "#000080",
        ["olive"] = "#808000",
        ["orange"] = "#FFA500",
        ["purple"] = "#800080",
        ["red"] = "#F00",
        ["silver"] = "#C0C0C0",
        ["teal"] = "#008080",
        ["transparent"] = "#0000",
        ["white"] = "#FFF",
        ["yellow"] = "#FF0",
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// X8 pads with leading zeros, so opaque dark blue is "#00008BFF".
    /// </summary>
    public override void WriteJson(JsonWriter writer, Color? value, JsonSerializer serializer) =>
        writer.WriteValue(value is { } color ? $"#{color.ToRgba():X8}" : null);

    public override Color? ReadJson(JsonReader reader, Type objectType, Color? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Returning null here would leave the reader inside the object or array.
        if (reader.TokenType is JsonToken.StartObject or JsonToken.StartArray)
            throw new JsonSerializationException($"A colour is written as a text. Path '{reader.Path}'.");
        // A text that is no known name stands for itself; a number, null or text without "#" ends
        // here.
        if (reader.Value is not string text || Names.GetValueOrDefault(text, text) is not ['#', .. string digits])
            return null;

        // Doubles each digit of the short form with alpha: "F008" becomes "FF000088".
        if (digits.Length == 4)
            digits = string.Concat(digits.Select(static digit => new string(digit, 2)));
        return Color.TryParse(digits, out Color color) ? color : null;
    }
}
