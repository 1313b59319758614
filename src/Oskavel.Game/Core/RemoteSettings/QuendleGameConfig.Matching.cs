/*
 * Sets the defaults for matching rewards and combo matching: plain matching rewards start switched
 * on with a base of 0, matching tiles and combo matching start off.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_feature_matching_reward_enabled = 1;
    public int game_feature_matching_base_reward = 0;
    public int game_feature_matching_tile_enable = 0;
    public string game_feature_matching_rewards = "";
    public string game_feature_matching_tile_spawn_settings = "";
    public int game_feature_combomatching_enabled = 0;
    /// <summary>
    /// Null while no setting is sent, so switching combo matching on alone brings no settings text
    /// with it.
    /// </summary>
    public string? game_feature_combomatching_settings;
}
