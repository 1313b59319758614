using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Core.Pools;

/// <summary>The idle objects of one template; the one that came back first is rented first.</summary>
internal sealed class UniversalObjectPool(ITemplate<PoolableObject> prefab, SceneObject hierarchyParent)
{
    private readonly Queue<PoolableObject> _idle = new();

    /// <summary>Where new objects are made and idle ones wait.</summary>
    public SceneObject HierarchyParent { get; } = hierarchyParent;

    public int RentedCount { get; private set; }

    public PoolableObject Rent()
    {
        RentedCount++;
        PoolableObject instance = TakeIdle() ?? CreateInstance();
        instance.OnBeforeRentFromPool();
        instance.Object.SetActive(true);
        instance.OnAfterRentFromPool();
        return instance;
    }

    public void DestroyIdle()
    {
        while (TakeIdle() is { } instance)
            Clear(instance);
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
        RentedCount--;
        instance.OnBeforeReturnToPool();
        instance.Object.SetActive(false);
        if (!HierarchyParent.Alive())
        {
            Clear(instance); // Its panel has been destroyed, and this template gets a new pool.
            return;
        }

        instance.Object.SetParent(HierarchyParent);
        instance.OnAfterReturnToPool();
        _idle.Enqueue(instance);
    }

    private static void Clear(PoolableObject instance)
    {
        instance.OnClear();
        instance.Object.Destroy();
    }
}
