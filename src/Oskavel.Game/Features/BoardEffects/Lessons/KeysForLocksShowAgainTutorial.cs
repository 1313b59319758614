using System.Numerics;
using Oskavel.Game.Features.BoardEffects.Kinds;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows another key once the player has collected one.</summary>
public sealed class KeysForLocksShowAgainTutorial() : BoardEffectsTutorialStep("tutorial_effects_next_key")
{
    private bool _isKeyCollected;

    /// <summary>The name of the step that must be completed first.</summary>
    public required string MainTutorialStep { get; init; }

    /// <summary>The name of the step whose completion also completes this one, shown or not.</summary>
    public required string AdditionalTutorialStep { get; init; }

    protected override Vector3? FindPoint() =>
        _isKeyCollected && _tutorialController.IsStepCompleted(MainTutorialStep) && Hexes.FindFlagWithFewestKeys() is { GroupId: >= 0 } flag
            ? Hexes.WithFreeKeys(flag.GroupId).MinBy(static hex => MathF.Abs(hex.HexCoord.WorldPosition().X))?.HexCoord.WorldPosition()
            : null;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _isKeyCollected = false);
        StartOn(Removed<KeysForLocksEffect>().Do(_ => _isKeyCollected = true));
        On(_tutorialController.OnStepCompleteAsObservable().Where(_ => _tutorialController.IsStepCompleted(AdditionalTutorialStep)), _ => CompleteStep());
    }
}
