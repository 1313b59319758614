using Oskavel.Engine.Scenes;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals.Views;
using R3;

namespace Oskavel.Game.Levels.Goals.Lessons;

/// <summary>When the hand's tile can make the goal's area grow, looks at the best place for it and lights the area alone.</summary>
public sealed class AreaCoverTypeGoalSecondTutorialStep : GoalTutorialStep<AreaCoverTypeGoal>
{
    /// <summary>Between the middle of an outer tile of the area and the edge of the light, in interface units.</summary>
    private const float Margin = 84;

    [Peer] private TilesHand _tilesHand = null!;

    public override bool CanStartStep() =>
        IsPlaying
        && _tutorialController.IsStepCompleted(nameof(AreaCoverTypeGoalTutorialStep))
        && Goal is { CurrentProgress.Value: > 0, FieldIndicationActive.Value: true } goal
        && goal.GetBiggestArea().Count > 0
        && _tilesHand.CurrentTile.Value?.GetCoverTypes().Contains(goal.CoverType) == true;

    protected override void OnInitializeStep()
    {
        // The goal lights its area for each new tile of its cover, and only then knows that area.
        StartOn(_goalsManager.GoalsReactiveProperty.Select(_ => Goal?.FieldIndicationActive ?? Observable.Empty<bool>()).Switch());
        StartOn(_tutorialController.OnStepCompleteAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        AreaCoverTypeGoal goal = Goal!;
        _gameManager.SetFocusPosition(_gridBehaviour.GetBestPositionInArea(_tilesHand.CurrentTile.Value!, goal.GetBiggestArea()).WorldPosition());
        Switches.SetFocusMovable(false);
        Highlight(goal.GetBiggestArea(), Margin);
        Explain("tutorial_goal_area_second", [GoalTexts.CoverName(goal, Biome)], then: CompleteStep);
    }
}
