using Oskavel.Game.Core;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>Holds the first reward of a building back while it points to the building and explains.</summary>
public sealed class ProductionSimpleRewardTutorialStep : ProductionSimpleTutorialStep
{
    /// <summary>Holds where no remote setting says otherwise.</summary>
    public bool IsEnabledByDefault { get; init; } = true;

    public bool IsStepEnable => QuendleExt.Remote?.game_tutorial_production_simple_reward_tutorial_enable.IsOn() ?? IsEnabledByDefault;

    public override bool CanStartStep() => IsStepEnable && _productionSimpleManager.RewardedProductionSimple.Value != null;

    protected override void OnInitializeStep()
    {
        StartOn(_productionSimpleManager.RewardedProductionSimple.WhereNotNull());
        StopOn(_tutorialController.IsEnabledReactiveProperty.Where(static isOn => !isOn));
    }

    // It blocks only while it runs. When another lesson or a popup is in its way, it waits for a later reward.
    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _productionSimpleManager.AddBlocker(this);
        Switches.SetTileCreation(false);
        After(Delay, Explain);
    }

    protected override void OnStepStopped()
    {
        _productionSimpleManager.RemoveBlocker(this);
        base.OnStepStopped();
    }

    private void Explain()
    {
        if (_productionSimpleManager.RewardedProductionSimple.Value is not { } production)
        {
            StopStep();
            return;
        }

        Show(production);
        Say("tutorial_production_reward", TextBoxPosition.Bottom, then: CompleteStep);
    }
}
