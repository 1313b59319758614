/*
 * Explains stars once the turn count has reached TurnToStartStep and no tile is being created.
 * Changes of create mode, turn and game state are what lead to a start, subject to CanStartStep.
 * The started step holds back the HUD and confirm bar, lights either the star goal or the next
 * reward, and shows the matching text. When that text is done it calls CompleteStep, which pays
 * the stars.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Says what stars are for, and gives a few.</summary>
public sealed class GetFirstRewardTutorialStep : TutorialStep
{
    public string PopupText { get; init; } = "tutorial_stars";

    /// <summary>In place of <see cref="PopupText"/> in a level that has a goal of stars.</summary>
    public string PopupTextGoal { get; init; } = "tutorial_stars_goal";

    /// <summary>The stars that the player gets when the step is completed.</summary>
    public int ConnectionRewardResult { get; init; } = 2;

    public int TurnToStartStep { get; init; } = 3;

    public override bool CanStartStep() => IsPlaying && _gameManager.CreateMode.Value == CreateModes.None && Turn >= TurnToStartStep;

    public override void CompleteStep()
    {
        // A repeated call ends here, so the stars are added only once.
        if (Completed)
            return;

        base.CompleteStep();
        _gameManager.AddScore(ConnectionRewardResult);
    }

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.CreateMode);
        StartOn(_gameManager.OnTurnChangedAsObservable());
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        World world = Runtime.Current.World;
        SetUiElements(false);
        Switches.SetConfirmBar(false);
        // Without a session the bar shows 0.
        world.Find<BonusHorizontalBar>()?.SetUiScore(_gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Stars) ?? 0);

        // The goal decides the text even if its item is not found on the panel; then nothing is
        // lit, and the next reward is not used in its place.
        bool hasGoals = world.Require<GoalsManager>().Goals.Any(static goal => goal.GoalType == GoalType.CollectStars);
        if (hasGoals && world.Find<GoalsPanelUI>()?.GetGoalItemUITransform(GoalType.CollectStars) is { } goal)
            PointAt(goal);
        else if (!hasGoals && world.Find<ScoreRewardTarget>()?.Object is UiNode nextReward)
            Highlight(Over(nextReward), 0.25f);
        Say(hasGoals ? PopupTextGoal : PopupText, then: CompleteStep);
    }

    private void PointAt(UiNode goal)
    {
        // The pulse is tied to this run of the step.
        _runDisposable.Add(GoalsPanelUI.Pulse(goal));
        Highlight((UiNode)goal.Parent!);
    }
}
