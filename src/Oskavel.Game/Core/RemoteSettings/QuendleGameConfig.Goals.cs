/*
 * Holds the default goals of the levels and the numbers by which goals can grow, as public fields
 * whose names are the keys of the settings. Renaming a field therefore cuts it off from a value
 * sent under the old key. The two tables are JSON kept as text, so a typing error in them shows
 * only when a reader parses them.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int game_feature_goals_enabled = 0;
    /// <summary>
    /// One row per level from 0 to 10. CollectStars leaves Param2 empty, while the two cover goals
    /// name their cover there. Stars start at 30 for Levels 0 and 1 and rise by 20 a level to 210,
    /// except for 154 at Level 7.
    /// </summary>
    public string game_feature_goals_level_goals =
        """
        [
          {"Level": 0, "GoalsData": [{"GoalType": "CollectStars", "Param1": 30, "Param2": ""}]},
          {"Level": 1, "GoalsData": [{"GoalType": "CollectStars", "Param1": 30, "Param2": ""}]},
          {"Level": 2, "GoalsData": [{"GoalType": "CollectStars", "Param1": 50, "Param2": ""}]},
          {"Level": 3, "GoalsData": [{"GoalType": "CollectStars", "Param1": 70, "Param2": ""}]},
          {"Level": 4, "GoalsData": [{"GoalType": "CollectStars", "Param1": 90, "Param2": ""}]},
          {"Level": 5, "GoalsData": [{"GoalType": "CollectStars", "Param1": 110, "Param2": ""}]},
          {"Level": 6, "GoalsData": [
            {"GoalType": "CollectStars", "Param1": 130, "Param2": ""},
            {"GoalType": "MatchCoverType", "Param1": 30, "Param2": "Forest"},
            {"GoalType": "AreaCoverType", "Param1": 10, "Param2": "Field"}
          ]},
          {"Level": 7, "GoalsData": [{"GoalType": "CollectStars", "Param1": 154, "Param2": ""}]},
          {"Level": 8, "GoalsData": [{"GoalType": "CollectStars", "Param1": 170, "Param2": ""}]},
          {"Level": 9, "GoalsData": [{"GoalType": "CollectStars", "Param1": 190, "Param2": ""}]},
          {"Level": 10, "GoalsData": [{"GoalType": "CollectStars", "Param1": 210, "Param2": ""}]}
        ]
        """;
    /// <summary>
    /// The default table has eleven rows, so its last ten are Levels 1 to 10.
    /// </summary>
    public int game_feature_goals_cycle_last_n_levels = 10;
    /// <summary>
    /// Has a row for each GoalType used in the level table; a type added there has no multiplier or
    /// maximum until it gets a row here too.
    /// </summary>
    public string game_feature_goals_progression =
        """
        [
          {"GoalType": "CollectStars", "Multiplier": 10, "MaxValue": 2000},
          {"GoalType": "MatchCoverType", "Multiplier": 5, "MaxValue": 300},
          {"GoalType": "AreaCoverType", "Multiplier": 3, "MaxValue": 200}
        ]
        """;
}
