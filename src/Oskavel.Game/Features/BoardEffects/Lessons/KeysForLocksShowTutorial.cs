using System.Numerics;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows a key of the area that the lesson before it has shown.</summary>
public sealed class KeysForLocksShowTutorial() : BoardEffectsTutorialStep("tutorial_effects_key")
{
    /// <summary>The name of the step that must be completed first.</summary>
    public required string MainTutorialStep { get; init; }

    protected override Vector3? FindPoint() => _tutorialController.IsStepCompleted(MainTutorialStep) && Hexes.FindFlagWithEnoughKeys() is { } flag
        ? Hexes.WithFreeKeys(flag.GroupId).NearestToOrigin()?.HexCoord.WorldPosition()
        : null;

    /// <summary>Between the key and the locked area, which is spoken of too.</summary>
    protected override Vector3 FindFocus(Vector3 point) => Hexes.FindFlagWithEnoughKeys() is { } flag ? (point + flag.AreaCenter) / 2 : point;

    protected override void OnInitializeStep()
    {
        StartOn(_tutorialController.OnStepCompleteAsObservable());
        StartOn(_gameManager.OnSessionStartedAsObservable()); // The game may have been closed between the two lessons.
    }
}
