using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Core.Records;

/// <summary>
/// JSON text of records, with errors in the log. For texts from outside whose syntax is unchecked, see
/// <see cref="Json.ReadOrDefault{T}"/>.
/// </summary>
public static class JsonExt
{
    /// <summary>The record as JSON; null, with a logged error, when it can't be written.</summary>
    public static string? SerializeObject(object? obj)
    {
        try
        {
            return Json.Write(obj);
        }
        catch (JsonSerializationException error)
        {
            Log.Error($"Can't serialize object: {error}");
            return null;
        }
    }

    /// <summary>
    /// The record that a text holds; the type's default, with a logged error, when a value does not fit. A text
    /// that is no JSON at all throws a <see cref="JsonReaderException"/>.
    /// </summary>
    public static T? DeserializeJson<T>(string json, params IList<JsonConverter> converters)
    {
        try
        {
            return Json.Read<T>(json, converters);
        }
        catch (JsonSerializationException error)
        {
            Log.Error($"Can't deserialize Json file from config: {error}");
            return default;
        }
    }

    /// <summary>Whether a text is one JSON object or array. What only begins like one gets a line in the game log.</summary>
    public static bool IsValidJson(string? strInput)
    {
        string text = strInput?.Trim() ?? "";
        if (text is not ['{' or '[', ..])
            return false;

        try
        {
            Json.CheckSyntax(text);
            return text[^1] is '}' or ']';
        }
        catch (JsonReaderException error)
        {
            GameDebug.LogError($"Json parsing error: {error.Message}");
            return false;
        }
    }
}
