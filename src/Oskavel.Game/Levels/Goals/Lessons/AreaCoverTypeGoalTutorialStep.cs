/*
 * Introduces the area goal the first time it is presented: the base step does the timing, and this
 * supplies the target, cover name and sprite as text arguments.
 */
using Oskavel.Game.Levels.Goals.Views;

namespace Oskavel.Game.Levels.Goals.Lessons;

public sealed class AreaCoverTypeGoalTutorialStep() : GoalIntroductionStep<AreaCoverTypeGoal>("tutorial_goal_area")
{
    protected override string[] GetArguments(AreaCoverTypeGoal goal) =>
        [$"{goal.TargetProgress}", GoalTexts.CoverName(goal, Biome), GoalTexts.CoverSprite(goal, Biome)];
}
