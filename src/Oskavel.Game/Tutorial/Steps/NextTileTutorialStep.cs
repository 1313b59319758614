using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Taps where its own object lies. It ends only through the <see cref="TutorialStep.AutoCompleteSteps"/> of another step.</summary>
public sealed class NextTileTutorialStep : TutorialStep
{
    /// <summary>The step does not start until its owner sets this.</summary>
    public bool ValidTutorialStepCompleted { get; set; }

    public override bool CanStartStep() => IsPlaying && _gameManager.CreateMode.Value == CreateModes.None && ValidTutorialStepCompleted;

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.GameState);
        StartOn(_gameManager.CreateMode);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.SetViewInput(false);
        ShowTaps(() => Object.Position);
    }
}
