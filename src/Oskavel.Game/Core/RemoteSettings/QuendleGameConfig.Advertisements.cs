/*
 * Holds the advertisement part of the remote settings as public fields, whose initial values stand
 * until others are assigned. Switches are whole numbers: QuendleExt.IsOn takes anything above zero
 * as on, so 1 is on, while 0 and negative numbers are off. Callers get the object through
 * QuendleExt and should ask for it at each read, since the settings may arrive later.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int ads_rateus_on_level = 1;
    public int ads_rateus_on_score_before_end = 5;
    public int ads_block_interstitial_skiptikects_timer = 7;
    public int ads_show_rateus_score = 6;
    public int ads_interstitial_result_enabled = 1;
    public int ads_interstitial_result_min_level = 1;
    public int ads_interstitial_unlock_enabled = 1;
    public int ads_interstitial_unlock_min_level = 1;
    /// <summary>
    /// Off by default when read with IsOn, as 0 &gt; 0 is false; the delay in the next field has
    /// its value of 30 regardless.
    /// </summary>
    public int ads_interstitial_idle_enable = 0;
    public int ads_interstitial_idle_timer_delay = 30;
    public int ads_interstitial_coverwave_enabled = 1;
    public int ads_interstitial_coverwave_min_level = 3;
    public int ads_interstitial_tileplace_enabled = 0;
    public int ads_interstitial_tileplace_min_level = 1;
    public int ads_interstitial_level_start_enabled = 0;
    public int ads_interstitial_level_start_min_level = 2;
    public int ads_interstitial_level_break_enabled = 1;
    public int ads_interstitial_level_break_min_level = 1;
    public int ads_interstitial_level_end_enabled = 1;
    public int ads_interstitial_level_end_min_level = 1;
    public int ads_interstitial_level_restart_enabled = 1;
    public int ads_interstitial_level_restart_min_level = 1;
    public int ads_interstitial_bonus_enabled = 1;
    public int ads_level_complete_popup_x2 = 1;
    public int ads_interstitial_bonus_minscore = 20;
    public int ads_banner_session_id_to_show = 1;
    public int ads_bonuses_max_count = 1;
    public int ads_rewarded_gametiles_enabled = 1;
    public int ads_rewarded_levelendtiles_enabled = 1;
    /// <summary>
    /// Text rather than a number: the default is a bracketed list with the single entry 20, so it
    /// has to be parsed before use.
    /// </summary>
    public string ads_rewarded_levelendtiles_count = "[20]";
    public int ads_interstitial_supertile_enabled = 1;
    public int ads_interstitial_supertile_min_level = 3;
}
