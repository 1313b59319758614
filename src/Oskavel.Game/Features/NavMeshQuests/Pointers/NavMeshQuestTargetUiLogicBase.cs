using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Keeps pointers over actors or targets, also while they move.</summary>
public abstract class NavMeshQuestTargetUiLogicBase<TTarget>(NavMeshQuestManager manager) : TargetsUiLogic<TTarget>
    where TTarget : notnull
{
    protected static readonly Vector3 AboveActor = new(0, 0.9f, 0);
    protected static readonly Vector3 AboveTarget = new(0, 1.4f, 0);

    protected NavMeshQuestController Controller => manager.Controller.Value!;

    /// <summary>Places the pointers anew in every frame in which an actor has moved.</summary>
    protected void WatchActors() => Controller.Actors.Added
        .SelectMany(static added => Observable.EveryUpdate(StreamTime.AfterHooks)
            .TakeWhile(_ => added.Value.Alive())
            .Select(_ => added.Value.Object.Position)
            .DistinctUntilChanged())
        .Subscribe(_ => NeedUpdate = true)
        .AddTo(_compositeDisposable);
}
