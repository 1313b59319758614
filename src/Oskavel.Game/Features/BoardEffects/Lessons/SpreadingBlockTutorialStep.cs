/*
 * Points at the block with the fewest turns before it spreads. The HasEffect filter must precede
 * MinBy, which dereferences the effect; without any block the result is null and nothing starts.
 */
using System.Numerics;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the block that is the first to spread.</summary>
public sealed class SpreadingBlockTutorialStep() : BoardEffectsTutorialStep("tutorial_effects_block")
{
    protected override Vector3? FindPoint() => Hexes
        .Where(static hex => hex.HasEffect(EffectTypes.BoundBlock))
        .MinBy(static hex => hex.GetEffect<BoundBlockEffect>()!.TurnsBeforeSpread)?.HexCoord.WorldPosition();

    protected override void OnInitializeStep() => StartOn(_gameManager.OnSessionStartedAsObservable());
}
