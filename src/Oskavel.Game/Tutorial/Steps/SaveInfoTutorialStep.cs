/*
 * Checks at each change of turn whether play is on and TurnToStartStep has been reached, then
 * shows one message and completes when that is done; later turns qualify as well.
 */
namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Says that a level is saved by itself.</summary>
public sealed class SaveInfoTutorialStep : TutorialStep
{
    public int TurnToStartStep { get; init; } = 5;

    public string Message { get; init; } = "tutorial_saved";

    public override bool CanStartStep() => IsPlaying && Turn >= TurnToStartStep;

    protected override void OnInitializeStep()
    {
        GetTextBox();
        StartOn(_gameManager.OnTurnChangedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Say(Message, then: CompleteStep);
    }
}
