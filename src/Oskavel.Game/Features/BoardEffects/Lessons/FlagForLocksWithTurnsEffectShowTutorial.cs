/*
 * Explains the turn-locked area with the fewest turns left, searched for when a session starts. On
 * a board without such flags MinBy gives null, and CanStartStep then refuses the start.
 */
using System.Numerics;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the area that is the first to open by itself.</summary>
public sealed class FlagForLocksWithTurnsEffectShowTutorial() : BoardEffectsTutorialStep("tutorial_effects_turn_area")
{
    protected override float DelayBetweenFocusAndMessage => 0.5f;

    protected override Vector3? FindPoint() =>
        Hexes.SelectMany(static hex => hex.Effects).OfType<FlagForLocksTurnEffect>().MinBy(static flag => flag.Turns)?.AreaCenter;

    protected override void OnInitializeStep() => StartOn(_gameManager.OnSessionStartedAsObservable());
}
