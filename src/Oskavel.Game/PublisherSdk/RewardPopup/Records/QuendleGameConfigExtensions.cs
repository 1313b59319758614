using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

public static class QuendleGameConfigExtensions
{
    /// <summary>Null for settings that the SDK has not loaded.</summary>
    public static RCRiiUiConfigDTO? GetRiiUiConfig(this QuendleGameConfig? config) => (config as RCQuendleGameSettingsDTO)?.RiiUiConfig;
}
