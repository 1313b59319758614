using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Core;

/// <summary>What the game's rules ask of the publisher's SDK. Analytics go there through <see cref="AnalyticsManager"/>.</summary>
public static class QuendleExt
{
    /// <summary>While the SDK is in use, remote settings win over authored ones.</summary>
    public static bool IsQuendleEnabled => true;

    public static bool IsInitialized => Quendle.isInitialized;

    /// <summary>Ask anew at each read: the settings may have arrived since.</summary>
    public static QuendleGameConfig GetQuendleGameConfig() => Quendle.gameConfig;

    public static bool HasLocalizationKey(string code) => Quendle.hasLocalizedMessage(code);

    public static string GetLocalization(string code) => Quendle.getLocalizedString(code);

    public static string GetRuntimeVersion() => Quendle.runtimeInfo.version;

    public static int GetRuntimeSegment() => Quendle.remoteConfig.runtime.segment;

    /// <summary>Whether purchases can be restored here.</summary>
    public static bool IsStoreAvailable() => true;
}
