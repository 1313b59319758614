/*
 * Converts between objects and JSON texts for the external data of the publisher. Outgoing values
 * are serialized here and handed to QNBridgeManager, which records them as an event; a
 * JsonException in either direction is logged and replaced by a fallback result.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.PublisherSdk;

/// <summary>Hands values to the publisher as JSON texts under a key.</summary>
public sealed class QVXBridge(QNBridgeManager bridge)
{
    /// <summary>
    /// Serializing happens on the calling thread, before the bridge moves the work to the main one,
    /// so later changes to the object don't reach the event.
    /// </summary>
    public void SetExternalData(string? name, object? data) => bridge.SetExternalData(name ?? "", SerializeData(name, data));

    public object? GetData(string name)
    {
        QuendleDebug.Log("[QVXBridge][GetData] Getting native data is not supported yet.");
        return null;
    }

    /// <summary>Parses a JSON text; invalid JSON is returned as the text itself.</summary>
    public static object? DeserializeData(string? name, string? dataJson)
    {
        if (string.IsNullOrEmpty(dataJson))
            return null;

        try
        {
            return Json.Read<JToken>(dataJson);
        }
        catch (JsonException error)
        {
            Report("DeserializeData", name, error);
            return dataJson;
        }
    }

    private static string SerializeData(string? name, object? data)
    {
        try
        {
            return Json.Write(data);
        }
        catch (JsonException error)
        {
            Report("SerializeData", name, error);
            // The event still goes out, with an empty text as its data.
            return "";
        }
    }

    private static void Report(string operation, string? name, Exception error) => QuendleDebug.LogError(
        $"[QVXBridge][{operation}] name: {name}, message: {error.Message}, stacktrace: {error.StackTrace}");
}
