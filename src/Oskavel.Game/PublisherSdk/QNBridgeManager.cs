using System.Globalization;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.PublisherSdk;

/// <summary>
/// Where the SDK's components reach the publisher. This is a local stand-in: what would be sent is written down as lines in the
/// player's data folder, and queries return the results of a machine without the publisher's other programs. It can be called
/// from any thread; everything happens on the main one.
/// </summary>
public sealed partial class QNBridgeManager : IDisposable
{
    private const long FullSize = 4_000_000;

    private readonly SynchronizationContext _mainThread = SynchronizationContext.Current!;
    private readonly HashSet<string> _supportedExternalDataKeys = ["qvx_id"];
    private readonly LineFile _analytics = OpenFile("analytics.jsonl");
    private readonly LineFile _debugConsole = OpenFile("publisher-sdk.log");
    private bool _isLoggedIn;

    public void TrackEvent(
        string name, long param1, long param2, long param3, long param4, string? extra1, string? extra2, string? tag, string? context) =>
        Run(() =>
        {
            var line = new JObject
            {
                ["time"] = Runtime.Current.Clock.UtcNow.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture),
                ["name"] = name,
                ["tag"] = tag,
                ["param1"] = param1,
                ["param2"] = param2,
                ["param3"] = param3,
                ["param4"] = param4,
                ["extra1"] = extra1,
                ["extra2"] = extra2,
                ["context"] = context,
            };
            _analytics.Write(Json.Write(line));
            QNManager.Instance.Config.eventTracked?.Invoke(name, line);
        });

    /// <summary>Hands a named value to the publisher.</summary>
    public void SetExternalData(string name, string? data) => Run(() =>
    {
        if (!_supportedExternalDataKeys.Contains(name))
            QuendleDebug.LogWarning($"[SetExternalData] Key '{name}' is not supported.");
        Tell("external_data", extra1: name, extra2: data);
    });

    public void ShowQuenCatalogue(string placement, string? catalogParams) =>
        Tell("catalogue_show", extra1: placement, extra2: catalogParams);

    public void TrackQuenCatalogueOffer(string sourceType) => Tell("catalogue_offer", extra1: sourceType);

    /// <summary>The stand-in asks for no name or password: the player counts as logged in until the program ends.</summary>
    public void QuenAuthLogin() => Run(() =>
    {
        Tell("account_login");
        _isLoggedIn = true;
        QNManager.Instance.Config.onLogInStateChanged?.Invoke(true);
    });

    public void QuenAuthProfile() => Tell("account_profile");

    public bool IsQuenAuthLoggedIn() => _isLoggedIn;

    public bool IsAppInstalled(string packageName) => Script.installed_apps?.Contains(packageName) == true;

    internal void WriteToDebugConsole(string line, string level) => Run(() => _debugConsole.Write($"{level}: {line}"));

    public void Dispose()
    {
        _analytics.Dispose();
        _debugConsole.Dispose();
    }

    private void Tell(string name, long param1 = 0, string? extra1 = null, string? extra2 = null) =>
        TrackEvent(name, param1, 0, 0, 0, extra1 ?? "", extra2 ?? "", "", null);

    private static LineFile OpenFile(string name) => new(Runtime.Current.PlayerData.PathOf(name), FullSize, Log.Error);

    private void Run(Action call)
    {
        if (SynchronizationContext.Current == _mainThread)
            call();
        else
            _mainThread.Post(static call => ((Action)call!)(), call);
    }
}
