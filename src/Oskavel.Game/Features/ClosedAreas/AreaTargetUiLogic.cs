/*
 * Follows the manager's area map and gives each Area in it one on-screen pointer, placed at
 * WorldPos, which the Area caches until its next UpdateProgress.
 */
using System.Numerics;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.ClosedAreas;

/// <summary>Keeps an indicator over each tracked area.</summary>
public sealed class AreaTargetUiLogic(AreasManager areasManager) : TargetsUiLogic<Area>
{
    protected override void FollowTargets() => Follow(areasManager.Areas, static entry => entry.Value);

    protected override TargetPointerBase[] CreatePointers(Area target) => [Create<AreaIndicatorOnScreen>(pointer => pointer.Init(target))];

    protected override Vector3? GetWorldPos(Area target) => target.WorldPos;
}
