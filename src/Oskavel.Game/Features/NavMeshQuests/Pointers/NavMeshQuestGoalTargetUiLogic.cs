/*
 * Gives a target that is not yet reached a balloon for when it is on the screen and a pin for when
 * it is beyond it.
 */
using System.Numerics;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Points to each target that is still to be reached.</summary>
public sealed class NavMeshQuestGoalTargetUiLogic(NavMeshQuestManager manager) : NavMeshQuestTargetUiLogicBase<NavMeshQuestTargetHex>(manager)
{
    protected override void FollowTargets() => Follow(Controller.Targets, static entry => entry.Key);

    /// <summary>
    /// Nothing is removed on completion here, because both pointers hide themselves then.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(NavMeshQuestTargetHex target) => target.Reached
        ? []
        :
        [
            Create<NavMeshQuestGoalPointerOnScreen>(pointer => pointer.Init(Controller.Targets[target], target)),
            Create<NavMeshQuestGoalPointerOffScreen>(pointer => pointer.Init(Controller.Targets[target], target)),
        ];

    /// <summary>
    /// A target stays on its tile, so its record is enough to place it.
    /// </summary>
    protected override Vector3? GetWorldPos(NavMeshQuestTargetHex target) => target.HexCoord.WorldPosition() + AboveTarget;
}
