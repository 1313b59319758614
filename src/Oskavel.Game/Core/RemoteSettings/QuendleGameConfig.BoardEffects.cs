/*
 * Adds the board effect settings to the remote configuration, with the switches at 0, which IsOn
 * reads as off.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_feature_boardeffects_enabled = 0;
    public int game_feature_boardeffects_throwing_enabled = 0;
    /// <summary>
    /// Null until a value is assigned, so readers must allow for that.
    /// </summary>
    public string? game_feature_boardeffects_throwing_settings;
    public int game_feature_boardeffects_ui3dpriority_enabled = 0;
}
