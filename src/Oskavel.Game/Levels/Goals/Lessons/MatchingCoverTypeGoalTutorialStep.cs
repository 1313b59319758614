/*
 * Introduces the match goal through the base step's timing and highlight; only the text and its
 * arguments, target first, then cover name and sprite, are its own.
 */
using Oskavel.Game.Levels.Goals.Views;

namespace Oskavel.Game.Levels.Goals.Lessons;

public sealed class MatchingCoverTypeGoalTutorialStep() : GoalIntroductionStep<MatchCoverTypeGoal>("tutorial_goal_match")
{
    protected override string[] GetArguments(MatchCoverTypeGoal goal) =>
        [$"{goal.TargetProgress}", GoalTexts.CoverName(goal, Biome), GoalTexts.CoverSprite(goal, Biome)];
}
