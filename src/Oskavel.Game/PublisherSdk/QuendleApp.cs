using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.PublisherSdk.Configuration;

namespace Oskavel.Game.PublisherSdk;

/// <summary>Starts the publisher's SDK, once, before the first scene loads.</summary>
public static class QuendleApp
{
    /// <summary>
    /// Lies in the player's data folder, so the publisher's key is in no copy of the game's files. Its form is shown by
    /// <c>content/publisher-sdk.example.json</c>.
    /// </summary>
    private const string SettingsFile = "publisher-sdk.json";

    /// <summary>The SDK knows of a purchase that waits for its confirmation.</summary>
    public static event Action? OnNonConfirmedPurchaseReceived
    {
        add => Runtime.Current.Static<State>().PurchaseReceived += value;
        remove => Runtime.Current.Static<State>().PurchaseReceived -= value;
    }

    public static void init()
    {
        State state = Runtime.Current.Static<State>();
        var config = new QuendleConfig
        {
            appKey = ReadSettings().AppKey,
            disableAutoBanner = true,
        };
        config.nonConfirmedPurchaseReceived += () => state.PurchaseReceived?.Invoke();
        Quendle.init(config);
    }

    private static Settings ReadSettings() =>
        Json.ReadOrDefault<Settings>(Runtime.Current.PlayerData.ReadText(SettingsFile), SettingsFile) ?? new Settings();

    private sealed class State
    {
        public Action? PurchaseReceived;
    }

    private sealed record Settings(string AppKey = "");
}
