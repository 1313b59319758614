/*
 * Adds the chameleon settings to the remote configuration: numeric switches, which all start at 0
 * and so read as off through IsOn, along with whole-number limits and settings held as text.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_feature_chameleon_enable = 0;
    public int game_feature_chameleon_rotation_enable = 0;
    public int game_feature_chameleon_base_spawn_charge = 15;
    public int game_feature_chameleon_progress_to_spawn_first = 3;
    public int game_feature_chameleon_turn_to_spawn_first = 3;
    public int game_feature_chameleon_base_start_spawn_charge = 0;
    /// <summary>
    /// Forms a pair with the maximum below, by default 5 and 15; they are assigned separately, so
    /// changing one means checking it against the other.
    /// </summary>
    public int game_feature_chameleon_min_spawn_range = 5;
    public int game_feature_chameleon_max_spawn_range = 15;
    public int game_feature_chameleon_tile_spawn_min_turn = 10;
    public int game_feature_chameleon_spawn_limits_enable = 0;
    public string game_feature_chameleon_spawn_chance_settings = "";
    public string game_feature_chameleon_spawn_limit_settings = "";
    public int game_feature_chameleon_spawn_from_generator = 0;
}
