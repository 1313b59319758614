namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Says in two messages that a level is saved by itself.</summary>
public sealed class SaveInfoTutorialStep : TutorialStep
{
    private const float Gap = 0.3f;

    public int TurnToStartStep { get; init; } = 5;

    public string FirstMessage { get; init; } = "tutorial_saved";

    public string SecondMessage { get; init; } = "tutorial_saved_return";

    public override bool CanStartStep() => IsPlaying && Turn >= TurnToStartStep;

    protected override void OnInitializeStep()
    {
        GetTextBox();
        StartOn(_gameManager.OnTurnChangedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Say(FirstMessage, then: () => After(Gap, () => Say(SecondMessage, then: CompleteStep)));
    }
}
