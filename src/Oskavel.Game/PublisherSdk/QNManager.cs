using System.Runtime.InteropServices;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.Configuration;
using Oskavel.Game.PublisherSdk.CrossPromotion;

namespace Oskavel.Game.PublisherSdk;

/// <summary>
/// The publisher's SDK as this game has it: a stand-in that lives on the player's machine and uses no network. It is ready one
/// frame after its start, whatever its files hold.
/// </summary>
public sealed partial class QNManager : IDisposable
{
    private EInitState _state;
    private RemoteConfig? _remoteConfig;

    public static QNManager Instance => Runtime.Current.Static<QNManager>();

    public QuendleConfig Config { get; private set; } = new();

    public QNBridgeManager Bridge { get; } = new();

    public AdsManager Ads => field ??= new AdsManager(this);

    public QVXBridge QVXBridge => new(Bridge);

    public bool IsInitialized => _state == EInitState.Done;

    /// <summary>Without the ids of the player and the device: the stand-in doesn't read them.</summary>
    public RuntimeInfo RuntimeInfo { get; } = new()
    {
        version = AppInfo.Version,
        deviceOs = RuntimeInformation.OSDescription,
        deviceModel = RuntimeInformation.OSArchitecture.ToString(),
        language = "en",
    };

    public RemoteConfig RemoteConfig => _remoteConfig ?? new RemoteConfig();

    /// <summary>The game's settings; until they are loaded, a new record with the defaults at every read.</summary>
    public QuendleGameConfig GameConfig => RemoteConfig.game_settings;

    public void Initialize(QuendleConfig config)
    {
        Config = config;
        _state = EInitState.Platform;
        QuendleDebug.InitDebugLogs(GameModel.DevModeEnabled);
        Runtime.Current.Timers.After(0, FinishStart, realTime: true);
    }

    public void Dispose() => Bridge.Dispose();

    private void FinishStart()
    {
        try
        {
            _remoteConfig = RemoteConfigFiles.Read();
            if (Config.overrideAnalyticSegment >= 0)
                _remoteConfig.runtime.segment = Config.overrideAnalyticSegment;
            if (Config.overrideSystemLanguage is { } language)
                _texts.Change(language);
        }
        finally
        {
            // The game waits for this state without a time-out.
            _state = EInitState.Done;
        }

        Config.remoteConfigUpdated?.Invoke();
        CrossPromo.Init();
        if (!Config.disableAutoBanner)
            Ads.ShowBanner();
    }
}
