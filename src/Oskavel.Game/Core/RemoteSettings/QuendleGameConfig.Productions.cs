/*
 * Sets the defaults for production tiles in two families, the prodbuildings and the simple ones,
 * each with its own switch, progress lists and rewards. Nothing links the two, so a change meant
 * for both has to be made twice. By default only the simple family is switched on.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_production_base_spawn_charge = 10;
    public float game_production_base_spawn_chance = 0.1f;
    public string game_production_spawn_cooldown = "";
    public int game_production_simple_base_spawn_charge = 10;
    public int game_production_simple_base_start_spawn_charge = 0;
    public float game_production_simple_base_spawn_chance = 0.2f;
    public int game_production_simple_hibernated = 0;
    public int game_feature_prodbuildings_enabled = 0;
    public int game_feature_prod_simple_enabled = 1;
    public int game_prodbuildings_mode = 0;
    /// <summary>
    /// Nine rising steps, equal to those of the simple family below but stored separately. Keep the
    /// order rising when you change them.
    /// </summary>
    public string game_prodbuildings_levelprogress = "[11, 20, 35, 65, 130, 300, 600, 1600, 100000]";
    public string game_production_simple_levelprogress = "[11, 20, 35, 65, 130, 300, 600, 1600, 100000]";
    /// <summary>
    /// Three rising steps in JSON; the simple family repeats them under its own key.
    /// </summary>
    public string game_prodbuildings_spawnprogress = "[15, 90, 250]";
    public string game_production_simple_spawnprogress = "[15, 90, 250]";
    public string game_production_simple_limit_settings = "";
    /// <summary>
    /// Ten entries, from 1 to 10, against nine steps in game_prodbuildings_levelprogress; the
    /// lengths are not checked against each other here.
    /// </summary>
    public string game_prodbuildings_rewardprogress = "[1, 2, 3, 4, 5, 6, 7, 8, 9, 10]";
    /// <summary>
    /// A list even though it has one entry, so that a setting can lengthen it without changing its
    /// form.
    /// </summary>
    public string game_production_simple_rewardprogress = "[1]";
    public string game_feature_quest_predefined_areas = "";
}
