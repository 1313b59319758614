/*
 * Adds the cover wave settings to the remote configuration; unlike the chameleon switch, the
 * enabling one starts at 1, so IsOn reads it as on.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_feature_coverwave_base_spawn_charge = 0;
    public int game_feature_coverwave_base_start_spawn_charge = 0;
    public int game_feature_coverwave_min_spawn_range = 8;
    public int game_feature_coverwave_max_spawn_range = 20;
    /// <summary>
    /// A float because the default is a fraction: as a whole number, 0.1 would be cut to 0.
    /// </summary>
    public float game_feature_coverwave_base_spawn_chance = 0.1f;
    public float game_feature_coverwave_sector_reward = 0.1f;
    public int game_feature_coverwave_max_reward = 9999;
    public int game_feature_coverwave_block_after_level_complete = 1;
    public int game_feature_coverwave_enabled = 1;
}
