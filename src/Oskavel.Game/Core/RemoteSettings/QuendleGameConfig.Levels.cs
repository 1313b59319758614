/*
 * Sets the defaults for level flow, unlocks, map generation and continuing a level. Switches are
 * integers and not booleans, so a setting has to send 0 or 1, and the mode and type fields can
 * take further numbers. Structured data travels as text inside a single setting. An explicit null
 * in the settings is ignored like a missing key, so the non-nullable texts keep their initial
 * value.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int map_settings_index = 0;
    public int game_feature_unlocks_mode = 1;
    public int game_feature_regions_enabled = 1;
    public int game_feature_predefine_enabled = 1;
    public int game_feature_unlocks_enabled = 1;
    public int game_feature_ui_unlocks_enabled = 1;
    public string game_biome_queue = "";
    public string game_biome_queue_loop = "";
    public string game_chunk_queue = "";
    public string game_chunk_queue_loop = "";
    public int game_upgrade_mode = 2;
    public string game_decoration_manager_correction_data = "";
    public string game_level_manager_configuration_data = "";
    public string game_level_manager_biome_configurations = "";
    public string game_level_manager_predefines = "";
    public int game_level_progress_indicator_mode = 1;
    public int game_endless_mode = 1;
    public int game_generator_type = 1;
    public int game_tile_generator_global_fallback_type = 0;
    public int game_tile_generator_pattern_enable = 0;
    public int game_tile_generator_global_fallback_enabled = 0;
    public string game_tile_generator_patterns = "";
    public string game_tile_generator_feature_order = "";
    public string game_generator_features_gen_settings = "";
    /// <summary>
    /// Stays null until a setting brings it; RemoteRecords.Read then returns null without parsing,
    /// and the caller uses its authored value.
    /// </summary>
    public string? game_generator_classic_config;
    public int game_levels_continue_mode = 1;
    public int game_levels_continue_from_progress = 1;
    /// <summary>
    /// Null has the same meaning as for game_generator_classic_config: nothing was sent, which is
    /// not the same as a text with an empty list.
    /// </summary>
    public string? game_progress_unlocks;
    public int game_level_revive_count = 1;
    public float game_generator_placed_tiles_influence = 0.5f;
    public int random_global_seed = 0;
    public int game_start_level_popup_is_restart_or_continue_restricted = 0;
}
