using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.PublisherSdk.Configuration;

namespace Oskavel.Game.PublisherSdk;

/// <summary>The game's facade for the publisher's SDK. Each operation is one call of <see cref="QNManager"/>.</summary>
public static partial class Quendle
{
    private static QNManager Manager => QNManager.Instance;

    public static QuendleConfig config => Manager.Config;

    public static QVXBridge QVXBridge => Manager.QVXBridge;

    /// <summary>True when initialisation has finished; the game loads no level before.</summary>
    public static bool isInitialized => Manager.IsInitialized;

    public static RuntimeInfo runtimeInfo => Manager.RuntimeInfo;

    public static RemoteConfig remoteConfig => Manager.RemoteConfig;

    /// <summary>Replaced when the settings arrive, so callers must not cache it.</summary>
    public static QuendleGameConfig gameConfig => Manager.GameConfig;

    public static void init(QuendleConfig config) => Manager.Initialize(config);

    public static bool hasLocalizedMessage(string key) => Manager.HasLocalizedMessage(key);

    public static string getLocalizedString(
        string key, string? val1 = null, string? val2 = null, string? val3 = null, string? val4 = null, string? val5 = null) =>
        Manager.GetLocalizedString(key, val1, val2, val3, val4, val5);

    public static QuendleLanguage getCurrentLanguage() => Manager.GetCurrentQuendleLanguage();

    public static void changeLanguage(QuendleLanguage language, Action<bool>? OnLanguageChanged = null) =>
        Manager.ChangeLanguage(language, OnLanguageChanged);

    /// <summary>Stores the language for later starts; false for one without texts.</summary>
    public static bool overrideSystemLanguage(QuendleLanguage language) => Manager.OverrideSystemLanguage(language);
}
