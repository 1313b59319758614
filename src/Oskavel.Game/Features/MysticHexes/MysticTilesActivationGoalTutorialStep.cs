/*
 * Introduces the mystic goal with its own tutorial line, into which the goal's target is put as
 * text.
 */
using Oskavel.Game.Levels.Goals.Lessons;

namespace Oskavel.Game.Features.MysticHexes;

public sealed class MysticTilesActivationGoalTutorialStep() : GoalIntroductionStep<MysticTilesActivationGoal>("tutorial_goal_mystic")
{
    protected override string[] GetArguments(MysticTilesActivationGoal goal) => [$"{goal.TargetProgress}"];
}
