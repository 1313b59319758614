using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Core;

/// <summary>The idle objects of one template; the one that came back first is rented first.</summary>
internal sealed class UniversalObjectPool(ITemplate<PoolableObject> prefab, SceneObject hierarchyParent)
{
    private readonly Queue<PoolableObject> _idle = new();

    /// <summary>Where new objects are made and idle ones wait.</summary>
    public SceneObject HierarchyParent { get; } = hierarchyParent;

    public PoolableObject Rent()
    {
        PoolableObject instance = TakeIdle() ?? CreateInstance();
        instance.OnBeforeRentFromPool();
        instance.Object.SetActive(true);
        instance.OnAfterRentFromPool();
        return instance;
    }

    private PoolableObject? TakeIdle()
    {
        // Some may have been destroyed while idle.
        while (_idle.TryDequeue(out PoolableObject? instance))
        {
            if (instance.Alive())
                return instance;
        }

        return null;
    }

    private PoolableObject CreateInstance()
    {
        PoolableObject instance = prefab.Create(HierarchyParent);
        instance.OnReturnToPoolAsObservable().Subscribe((this, instance), static (_, to) => to.Item1.Return(to.instance));
        return instance;
    }

    private void Return(PoolableObject instance)
    {
        instance.OnBeforeReturnToPool();
        instance.Object.SetActive(false);
        if (!HierarchyParent.Alive())
        {
            Clear(instance);
            return;
        }

        instance.Object.SetParent(HierarchyParent);
        instance.OnAfterReturnToPool();
        _idle.Enqueue(instance);
    }

    // Its panel has been destroyed, and this template gets a new pool.
    private static void Clear(PoolableObject instance)
    {
        instance.OnClear();
        instance.Object.Destroy();
    }
}
