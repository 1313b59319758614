/*
 * Follows the controller's blocked places and puts one pointer on the actor or target that belongs
 * to each.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Points to each actor and each target that is walled in.</summary>
public sealed class NavMeshQuestBlockedTargetUiLogic(NavMeshQuestManager manager) : NavMeshQuestTargetUiLogicBase<HexCoord>(manager)
{
    protected override void FollowTargets()
    {
        Follow(Controller.BlockedEntities);
        WatchActors();
    }

    /// <summary>
    /// An actor at home in the place takes precedence over a target there. With neither object
    /// present, no pointer is made.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(HexCoord target) =>
        (FindActor(target) ?? FindTarget(target)) is { } blocked ? [Create<NavMeshQuestBlockedPointer>(pointer => pointer.Init(blocked, target))] : [];

    /// <summary>
    /// The sum binds tighter than the fallback: without an actor it is null, and the target's place
    /// is used.
    /// </summary>
    protected override Vector3? GetWorldPos(HexCoord target) => FindActor(target)?.Position + AboveActor ?? target.WorldPosition() + AboveTarget;

    /// <summary>
    /// Looks the actor up by its home, though its object may have walked away.
    /// </summary>
    private SceneObject? FindActor(HexCoord home) =>
        Controller.Model.GetActorAtPos(home) is { } record && Controller.Actors.TryGetValue(record, out NavMeshQuestActor? actor) ? actor.Object : null;

    private SceneObject? FindTarget(HexCoord place) =>
        Controller.Model.GetTargetAtPos(place) is { } record && Controller.Targets.TryGetValue(record, out NavMeshQuestTarget? target) ? target.Object : null;
}
