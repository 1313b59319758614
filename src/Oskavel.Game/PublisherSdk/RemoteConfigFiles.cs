using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.PublisherSdk;

/// <summary>
/// In place of a service on the network, the remote settings are read from <c>content/remote-config.json</c> and then from
/// a file of the same name and form in the player's data folder. Each file names only what it changes. What can't be read,
/// a single value or a whole file, is named in the log and changes nothing.
/// </summary>
internal static class RemoteConfigFiles
{
    public const string FileName = "remote-config.json";

    public static RemoteConfig Read()
    {
        var config = new RemoteConfig();
        Apply(Runtime.Current.Content.ReadText(FileName), $"content/{FileName}", config);
        Apply(Runtime.Current.PlayerData.ReadText(FileName), Runtime.Current.PlayerData.PathOf(FileName), config);
        return config;
    }

    private static void Apply(string? text, string name, RemoteConfig config)
    {
        if (Json.ReadOrDefault<JObject>(text, name) is not { } settings)
            return;

        var serializer = new JsonSerializer
        {
            MissingMemberHandling = MissingMemberHandling.Error,
            NullValueHandling = NullValueHandling.Ignore,
        };
        serializer.Error += (_, fault) =>
        {
            Log.Error($"{name}: {fault.ErrorContext.Error.Message}");
            fault.ErrorContext.Handled = true;
        };
        using JsonReader reader = settings.CreateReader();
        serializer.Populate(reader, config);
    }
}
