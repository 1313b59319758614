/*
 * Sets the defaults for what the player sees, hears and touches: camera, popups, tile rotation,
 * notifications, rendering, news and saving. The fields are independent data with no logic between
 * them, so a combination that makes no sense is not rejected here. Most are integer switches or
 * modes; the exceptions hold JSON text or plain amounts. Code that keeps an instance of the record
 * keeps its old values when new settings arrive.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public float game_camera_swipe_speed_mult = 1;
    public string session_environment_colors_override = "";
    public int game_gpu_instancing_enabled = 1;
    public int game_shuffleall_enabled = 0;
    public int game_soundconfig_id = 0;
    public int game_ui_set_type = 0;
    public int game_is_shadow_enable = 1;
    public int game_feature_tooltips_enabled = 1;
    public int game_feature_borders_enabled = 1;
    public int game_feature_bonus_tiles_enabled = 1;
    public int game_feature_rotation_block_decrease = 1;
    public int game_feature_rotation_block_increase = 1;
    public int game_tilerotation_enabled = 1;
    public int game_popup_skip_delay = 2;
    public int game_add_soft_popup_max_value = 500;
    public int game_is_skiptickets_enable = 1;
    public int game_life_enable = 1;
    public int game_viewport_sounds_enable = 1;
    public string game_flying_decor_configuration = "";
    public int game_flying_decor_enable = 1;
    /// <summary>
    /// Null, unlike the empty texts around it, makes RemoteRecords.Read return at once without a
    /// parse.
    /// </summary>
    public string? game_notification_config;
    public int game_local_notification_enable = 1;
    public int game_tiles_autoupgrade_enabled = 0;
    public int game_tiles_shake_enable = 1;
    public int game_is_low_fps = 0;
    /// <summary>
    /// Starts at 2, so this is a choice between several modes; testing it for 1 as with a switch
    /// would miss the default.
    /// </summary>
    public int game_hand_rotation_mode = 2;
    public int game_buy_tiles_buy_button_active_from_continuation = 2;
    public int game_buy_tiles_buy_for_ads_times = 2;
    /// <summary>
    /// A JSON array in text form, with the brackets as part of it. It needs a JSON reader:
    /// splitting it with ToIntList(',') would drop "[5" and " 15]" as invalid and leave only 10.
    /// </summary>
    public string game_buy_tiles_buy_costs = "[5, 10, 15]";
    public int game_stay_on_level_mode_enabled_from_level = 0;
    public int game_next_level_tooltip_period = 10;
    public int game_supplies_show_count_tiles = 1;
    public int game_whats_new_enabled = 1;
    /// <summary>
    /// A JSON list with the newest version first. Each version names its news in full, so a key
    /// such as news_02 appears again under every version that shows it. The order of the keys is
    /// part of the data, and a new version needs a row of its own.
    /// </summary>
    public string game_whats_new_lists =
        """
        [
          {"VersionName": "1.19.0", "NewsLocalizationKeys": [
            "news_01", "news_02", "Long news text that doesn't fit one line of text 03", "news_04"
          ]},
          {"VersionName": "1.18.1", "NewsLocalizationKeys": [
            "news_02", "Long news text that doesn't fit one line of text 03", "news_04"
          ]}
        ]
        """;
    public int haptic_enabled = 1;
    public int visual_render_outline_enabled = 0;
    public int visual_feature_background_mode = 0;
    public int visual_background_index = 0;
    public int visual_cover_highlight_mode = 1;
    public int visual_hex_rarity_indicator_enabled = 1;
    public int ui_map_clouds_enable = 1;
    public int game_save_mode = 1;
    public int game_save_auto_inerval = 120;
}
