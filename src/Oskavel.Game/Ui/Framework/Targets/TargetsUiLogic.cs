using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>
/// Keeps pointers for each of a set of targets. A subclass says where the targets come from, which pointers one gets, and where
/// it lies.
/// </summary>
public abstract class TargetsUiLogic<TTarget> : BaseTargetsUiLogic
    where TTarget : notnull
{
    private readonly OrderedMap<TTarget, TargetPointerBase[]> _targets = new();

    public sealed override void Init(TargetsUI targetsUI, TargetsUIConfig config, GameManager gameManager, CameraController cameraController)
    {
        base.Init(targetsUI, config, gameManager, cameraController);
        FollowTargets();
    }

    public override void LateUpdate()
    {
        base.LateUpdate();
        foreach ((TTarget target, TargetPointerBase[] pointers) in _targets)
        {
            foreach (TargetPointerBase pointer in pointers)
                Place(target, pointer);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Clear();
    }

    /// <summary>Calls one of the Follow methods, or subscribes <see cref="Add"/> and <see cref="Remove"/> to streams of its own.</summary>
    protected abstract void FollowTargets();

    /// <summary>Returns the pointers of a new target, each made by <see cref="BaseTargetsUiLogic.Create"/>.</summary>
    protected abstract TargetPointerBase[] CreatePointers(TTarget target);

    /// <summary>Null leaves the target's pointers where they are.</summary>
    protected abstract Vector3? GetWorldPos(TTarget target);

    protected virtual void Place(TTarget target, TargetPointerBase pointer)
    {
        if (GetWorldPos(target) is { } worldPos)
            _targetsUI.ProcessPointer(pointer, worldPos);
    }

    protected void Follow(IReadOnlyReactiveList<TTarget> list) => Follow(
        list, list.Added.Select(static item => item.Value), list.Removed.Select(static item => item.Value), list.Cleared);

    /// <param name="targetOf">Chooses the key or the value of an entry.</param>
    protected void Follow<TKey, TValue>(IReadOnlyReactiveMap<TKey, TValue> map, Func<KeyValuePair<TKey, TValue>, TTarget> targetOf) =>
        Follow(map.Select(targetOf), map.Added.Select(targetOf), map.Removed.Select(targetOf), map.Cleared);

    protected void Follow(IEnumerable<TTarget> existing, Observable<TTarget> added, Observable<TTarget> removed, Observable<Unit> cleared)
    {
        foreach (TTarget target in existing)
            Add(target);
        added.Subscribe(Add).AddTo(_compositeDisposable);
        removed.Subscribe(Remove).AddTo(_compositeDisposable);
        cleared.Subscribe(_ => Clear()).AddTo(_compositeDisposable);
    }

    /// <summary>A target that has pointers keeps them.</summary>
    protected void Add(TTarget target)
    {
        if (!_targets.ContainsKey(target))
            _targets.Add(target, CreatePointers(target));
        NeedUpdate = true;
    }

    protected void Remove(TTarget target)
    {
        if (!_targets.TryGetValue(target, out TargetPointerBase[]? pointers))
            return;

        _targets.Remove(target);
        foreach (TargetPointerBase pointer in pointers)
            pointer.Destroy(); // Its object goes when it has faded.
    }

    protected void Clear()
    {
        foreach (TTarget target in _targets.Keys.ToArray())
            Remove(target);
    }
}
