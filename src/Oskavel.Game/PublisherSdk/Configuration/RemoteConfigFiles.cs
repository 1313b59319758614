using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.PublisherSdk.Configuration;

/// <summary>
/// In place of a service on the network, the remote settings are read from <c>content/remote-config.json</c> and then from a
/// file of the same name and form in the player's data folder. Each file names only what it changes; what is null in it counts
/// as missing. What can't be read, a single value or a whole file, is logged and changes nothing.
/// </summary>
internal static class RemoteConfigFiles
{
    private const string FileName = "remote-config.json";

    public static RemoteConfig Read()
    {
        var config = new RemoteConfig();
        Runtime game = Runtime.Current;
        Json.FillAuthored(config, game.Content.ReadText(FileName), $"content/{FileName}");
        Json.FillAuthored(config, game.PlayerData.ReadText(FileName), game.PlayerData.PathOf(FileName));
        return config;
    }
}
