/*
 * Introduces the production income goal through the shared goal lesson, and passes the goal's
 * target as the message's only argument.
 */
using Oskavel.Game.Features.Production.Goal;
using Oskavel.Game.Levels.Goals.Lessons;

namespace Oskavel.Game.Features.Production.Lessons;

public sealed class GetProductionIncomeGoalTutorialStep() : GoalIntroductionStep<GetProductionIncomeGoal>("tutorial_goal_production_income")
{
    protected override string[] GetArguments(GetProductionIncomeGoal goal) => [$"{goal.TargetProgress}"];
}
