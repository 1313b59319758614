using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>Explains the ring of the first building, which appears when that building is placed.</summary>
public sealed class ProductionSimpleRingTutorialStep : ProductionSimpleTutorialStep
{
    public override bool CanStartStep() =>
        IsPlaying
        && _productionSimpleManager.Productions.Count > 0
        && _tutorialController.IsStepCompleted(nameof(ProductionSimplePlacementTutorialStep))
        && !_tutorialController.IsStepCompleted(nameof(ProductionSimpleRewardTutorialStep));

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.OnTurnCompleteAsObservable());
        StartOn(_gameManager.OnSessionStartedAsObservable()); // The game may have been closed between the two lessons.
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.SetTileCreation(false);
        After(Delay, () =>
        {
            Show(_productionSimpleManager.Productions[^1]);
            Say("tutorial_production_ring", TextBoxPosition.Bottom, then: CompleteStep);
        });
    }
}
