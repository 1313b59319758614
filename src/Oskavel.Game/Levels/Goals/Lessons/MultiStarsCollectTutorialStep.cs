/*
 * Introduces the multi-star goal; its text takes the stars needed per tile first, then how many
 * times.
 */
namespace Oskavel.Game.Levels.Goals.Lessons;

public sealed class MultiStarsCollectTutorialStep() : GoalIntroductionStep<MultiStarsCollectGoal>("tutorial_goal_multi_stars")
{
    protected override string[] GetArguments(MultiStarsCollectGoal goal) => [$"{goal.StarsPerTurn}", $"{goal.TargetProgress}"];
}
