using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

public sealed class ThrowingConfig
{
    private ThrowingSettings? _remoteSettings;

    /// <summary>The authored settings.</summary>
    public ThrowingSettings EditorSettings { get; set; } = new();

    /// <summary>The remote settings if there are any and they can be read, else the authored ones.</summary>
    public ThrowingSettings GetSettings()
    {
        if (QuendleExt.IsQuendleEnabled)
        {
            _remoteSettings ??= Json.ReadOrDefault<ThrowingSettings>(
                QuendleExt.GetQuendleGameConfig().game_feature_boardeffects_throwing_settings,
                nameof(QuendleGameConfig.game_feature_boardeffects_throwing_settings));
        }

        return _remoteSettings ?? EditorSettings;
    }
}
