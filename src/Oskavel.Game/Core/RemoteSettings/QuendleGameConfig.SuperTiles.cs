/*
 * Sets the defaults for super tiles: when the first one appears, how often others follow, how many
 * may be offered or in progress, and what they reward. Limits come in two parts, an integer switch
 * and a text with the numbers, and both have to be considered when a limit is changed.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    /// <summary>
    /// Null until a setting is sent, as is the level range text below; readers then fall back to
    /// authored data.
    /// </summary>
    public string? super_tiles_unlocks;
    public string? super_tiles_scheme_level_range_settings;
    public int game_feature_supertiles_enabled = 1;
    public int game_feature_supertiles_sessionId_to_spawn_first = 1;
    public int game_feature_supertiles_score_to_spawn_first = 10;
    public int game_feature_supertiles_spawn_limit_feature_enable = 1;
    public int game_feature_supertiles_in_progress_limit_feature_enable = 1;
    public int game_feature_supertiles_offer_count = 2;
    public string game_feature_supertiles_blocked_ids = "";
    public string game_feature_supertiles_custom_reward = "";
    public string game_feature_supertiles_reward_rates = "";
    public int game_feature_supertiles_ignore_spawn_conditions = 0;
    public int game_feature_supertiles_base_spawn_charge = 0;
    public int game_feature_supertiles_base_start_spawn_charge = 0;
    /// <summary>
    /// A fraction, not a percentage: 0.005 is one in 200, against 0.1, one in ten, for unique
    /// tiles.
    /// </summary>
    public float game_feature_supertiles_base_spawn_chance = 0.005f;
    /// <summary>
    /// Keep this at or below game_feature_supertiles_max_spawn_range. They are separate keys, so
    /// sending a minimum of 25 alone would pair it with the default maximum of 20.
    /// </summary>
    public int game_feature_supertiles_min_spawn_range = 10;
    public int game_feature_supertiles_max_spawn_range = 20;
    public string game_feature_supertiles_spawn_settings = "";
    public string game_feature_supertiles_in_progress_limit_settings = "";
    public int game_feature_supertiles_autorotation_enabled = 1;
    public int game_feature_supertiles_placeonexisting_enabled = 1;
    public int game_feature_supertiles_duplicate_enabled = 1;
    public int game_feature_supertiles_duplicatable_enabled = 0;
    public int game_feature_supertiles_level_progress_limitation = 15;
    /// <summary>
    /// Read through IsSuperTileSelectionWeightsEnabled, which accepts only 1 as on.
    /// </summary>
    public int game_feature_supertiles_selection_weights_enabled = 0;
    public string game_feature_finish_super_tiles_goal_spawn_config = "";
}
