using Oskavel.Game.Levels.Goals.Lessons;

namespace Oskavel.Game.Features.MysticHexes;

public sealed class MysticTilesActivationGoalTutorialStep() : GoalIntroductionStep<MysticTilesActivationGoal>("tutorial_goal_mystic")
{
    public override bool CanStartStep() => base.CanStartStep() && _tutorialController.IsStepCompleted(nameof(MysticLevelTutorialStep));

    protected override string[] GetArguments(MysticTilesActivationGoal goal) => [$"{goal.TargetProgress}"];
}
