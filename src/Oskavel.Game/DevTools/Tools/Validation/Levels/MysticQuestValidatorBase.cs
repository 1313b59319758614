/*
 * Takes the level's first MysticTilesActivation goal, counts the mystic hexes of the layout and
 * reports at most one problem; a level without such a goal passes.
 */
using Oskavel.Game.Board.Model;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>Checks that a level's layout has the mystic tiles that its first such goal asks for.</summary>
public sealed class MysticQuestValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.MysticQuest, "Mystic quest is invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        if (level.Goals.FirstOrDefault(goal => goal.GoalType == GoalType.MysticTilesActivation) is not { } goal)
            return;

        // A layout without decoration data counts as 0. With Param1 = 3, two tiles make the quest
        // impossible and three are enough.
        int mysticTiles = level.Predefine?.DecorationData?.Hexes.Count(hex => hex.HexState == HexStates.Mystic) ?? 0;
        if (level.Predefine == null)
            Report(results, level, "has a mystic quest without a predefine level!");
        else if (mysticTiles == 0)
            Report(results, level, "has no mystic tiles!");
        else if (mysticTiles < goal.Param1)
            Report(results, level, "has an impossible mystic tile quest!");
    }
}
