/*
 * Supplies the message, pause and area centre for flags that count turns; the base class catches
 * the removed flag and starts the step.
 */
using System.Numerics;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the first area whose turns have run out.</summary>
public sealed class FlagForLocksWithTurnsEffectUnlockTutorial() : FlagUnlockTutorial<FlagForLocksTurnEffect>("tutorial_effects_turn_area_open")
{
    protected override float DelayBetweenFocusAndMessage => 0.5f;

    protected override Vector3 GetAreaCenter(FlagForLocksTurnEffect flag) => flag.AreaCenter;
}
