/*
 * Sets the defaults for unique tiles: their spawning, session and unlock limits, prices and
 * offers. The spawn keys mirror those of the super tiles but are tuned separately.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_unique_tiles_mode = 1;
    public int game_unique_tile_rewarded = 1;
    public int game_unique_popup_offer_enable = 1;
    public int game_is_unique_available_for_ads_from_gallery = 1;
    public int game_feature_unique_spawn_min_turn = 3;
    public int game_feature_unique_unlock_hard_price = 0;
    public int game_feature_unique_base_spawn_charge = 15;
    /// <summary>
    /// Lower end of a range of 8 to 15; when a setting moves one end, check it against the other.
    /// </summary>
    public int game_feature_unique_min_spawn_range = 8;
    public int game_feature_unique_max_spawn_range = 15;
    public float game_feature_unique_base_spawn_chance = 0.1f;
    public int game_feature_unique_base_start_spawn_charge = 0;
    public int game_feature_unique_progress_to_spawn_first = 0;
    public int game_feature_unique_tiles_session_max_count_limit_enable = 1;
    public int game_feature_unique_tiles_unlock_limit_enable = 1;
    public string game_feature_unique_tiles_session_max_count_data = "";
    public string game_feature_unique_tiles_unlock_limit_data = "";
    public string game_feature_unique_tiles_blocked_ids = "";
    public int game_unique_tiles_enabled = 1;
    /// <summary>
    /// Null here and in unique_tiles means that no setting was sent, so RemoteRecords.Read gives
    /// null and the authored tiles stay in use.
    /// </summary>
    public string? unique_tiles_unlocks;
    public string? unique_tiles;
}
