/*
 * Sets the defaults for score rewards, the score line and the rewards around declined offers, with
 * the larger tables kept as text.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_reward_score_auto_add_count = 2;
    public int game_feature_scoreline_enabled = 1;
    public int game_reward_score_offset = 6;
    public string game_score_manager_score_level_data = "";
    public string game_score_manager_rewards_fallbacks = "";
    public string game_score_manager_uniques_rarity_rewards = "";
    /// <summary>
    /// Minimum and maximum are separate keys, so a setting that raises only the minimum leaves it
    /// above the maximum of 0.
    /// </summary>
    public int game_score_manager_min_declines_rewarded = 0;
    public int game_score_manager_max_declines_rewarded = 0;
    public int game_score_manager_min_level_hard = 4;
    public int game_score_manager_max_declines_hard = 0;
    public int game_score_manager_unique_choosing_strategy = 0;
}
