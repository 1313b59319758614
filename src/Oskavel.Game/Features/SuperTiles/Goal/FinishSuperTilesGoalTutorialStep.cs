/*
 * Introduces the goal with a text whose one argument is the number of super tiles to finish.
 */
using Oskavel.Game.Levels.Goals.Lessons;

namespace Oskavel.Game.Features.SuperTiles.Goal;

public sealed class FinishSuperTilesGoalTutorialStep() : GoalIntroductionStep<FinishSuperTilesGoal>("tutorial_goal_super_tiles")
{
    protected override string[] GetArguments(FinishSuperTilesGoal goal) => [$"{goal.TargetProgress}"];
}
