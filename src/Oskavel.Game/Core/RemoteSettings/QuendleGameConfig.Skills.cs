/*
 * Sets the defaults for the eraser, the stash, skills, talents and bonuses. Eraser and stash each
 * have a timer, a mode and charges under keys of their own, so tuning one leaves the other as it
 * is.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_eraser_enabled = 0;
    public int game_feature_bonuses_enabled = 1;
    public string game_feature_blocked_bonuses = "";
    public int game_feature_talents_enabled = 1;
    public int game_feature_skills_enabled = 1;
    public string game_feature_skills_blocked = "";
    public string game_feature_skills_price_settings = "";
    public int game_feature_skills_is_global = 0;
    public string game_perks_manager_configuration = "";
    /// <summary>
    /// Has the same default as game_stash_timer, but no code here keeps the two equal.
    /// </summary>
    public int game_eraser_timer = 7200;
    public int game_eraser_mode = 0;
    public int game_eraser_hide_whel_placing = 1;
    public int game_eraser_charges = 0;
    public int game_eraser_return_tile = 1;
    public int game_stash_timer = 7200;
    public int game_stash_mode = 0;
    public int game_stash_charges = 0;
    /// <summary>
    /// Starts at 2, while bonus_claim_all_enabled_level starts at 1: two separate thresholds.
    /// </summary>
    public int game_bonus_start_progress = 2;
    public string bonus_balance = "";
    public int bonus_claim_all_price = 20;
    public int bonus_claim_all_enabled_level = 1;
}
