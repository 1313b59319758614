/*
 * Gives an actor one pointer for when it is on the screen and one for when it is beyond it, both
 * following its object.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Points to each actor until it has reached all its targets.</summary>
public sealed class NavMeshQuestActorTargetUiLogic(NavMeshQuestManager manager) : NavMeshQuestTargetUiLogicBase<NavMeshQuestActorHex>(manager)
{
    protected override void FollowTargets()
    {
        Follow(Controller.Actors, static entry => entry.Key);
        WatchActors();
        Controller.Model.OnTargetCompletedAsObservable.Subscribe(_ =>
        {
            // A completed target may finish several actors or none, so all are checked again after
            // each one.
            foreach (NavMeshQuestActorHex actor in Controller.Actors.Keys.Where(Controller.Model.AreAllActorTargetsReached))
                Remove(actor);
        }).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// An actor that was finished before it appeared, as in a resumed level, gets no pointers.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(NavMeshQuestActorHex target) => Controller.Model.AreAllActorTargetsReached(target)
        ? []
        :
        [
            Create<NavMeshQuestPointerOnScreen>(pointer => pointer.Init(Controller.Actors[target], target)),
            Create<NavMeshQuestPointerOffScreen>(pointer => pointer.Init(Controller.Actors[target], target)),
        ];

    /// <summary>
    /// Yields null once the actor's object is gone.
    /// </summary>
    protected override Vector3? GetWorldPos(NavMeshQuestActorHex target) => Controller.Actors[target].OrNone()?.Object.Position + AboveActor;
}
