using System.Numerics;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>Shows over each unique tile the stars that it will pay for the pending tile.</summary>
public sealed class UniqueEffectsTargetUiLogic(UniqueTilesManager uniqueTilesManager) : TargetsUiLogic<UniqueEffect>
{
    protected override void FollowTargets() => Follow(uniqueTilesManager.UniqueEffects);

    protected override TargetPointerBase[] CreatePointers(UniqueEffect target) =>
        [Create<UniqueEffectOnScreenIndicator>(pointer => pointer.Init(target.EffectAmount))];

    // Raised, so that the amount does not hide the building.
    protected override Vector3? GetWorldPos(UniqueEffect target) => target.GridPos.WorldPosition() with { Y = 1 };
}
