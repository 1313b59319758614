/*
 * Sets the defaults for when tutorials appear and how many repeats they ask for.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_feature_tutorial_enabled = 1;
    public int game_tutorial_rotation_repeat_count = 4;
    /// <summary>
    /// The spawn progress values form a sequence: production tile at 1, simple production at 2,
    /// cover wave and collector both at 3. Changing one can alter the order of the lessons.
    /// </summary>
    public int game_tutorial_production_tile_spawn_progress = 1;
    public int game_tutorial_production_simple_tile_spawn_progress = 2;
    public int game_tutorial_production_simple_reward_tutorial_enable = 1;
    public int game_tutorial_cover_wave_spawn_progress = 3;
    public int game_tutorial_collector_tile_spawn_progress = 3;
    public int game_tutorial_zoom_enabled = 1;
    public int game_tutorial_zoom_level = 2;
    public int game_tutorial_zoom_tiles = 5;
    public int game_tutorial_zoom_zooms_count = 4;
    public int chest_tutorial_map_step = 1;
}
