using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Levels.Goals.Lessons;

/// <summary>Points at a goal and says what it asks for, the first time that the panel has presented one of its kind.</summary>
/// <param name="messageText">The code of a text that takes <see cref="GetArguments"/>.</param>
public abstract class GoalIntroductionStep<TGoal>(string messageText) : GoalTutorialStep<TGoal>
    where TGoal : BaseGoal
{
    public override bool CanStartStep() => IsPlaying && Goal != null && _goalsPanelUI?.IsPresented != false;

    protected abstract string[] GetArguments(TGoal goal);

    protected override void OnInitializeStep()
    {
        if (_goalsPanelUI != null)
            StartOn(_goalsPanelUI.OnStartScenarioComplete());
        else
            StartOn(_gameManager.OnSessionStartedAsObservable());
        StartOn(_tutorialController.OnStepCompleteAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightGoal();
        Explain(messageText, GetArguments(Goal!), then: CompleteStep, TextBoxPosition.Bottom); // Higher up it would cover the board.
    }
}
