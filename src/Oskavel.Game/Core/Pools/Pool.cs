using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Core.Pools;

/// <summary>
/// Rents out objects that come and go often, instead of making and destroying each. There is one pool for each template, told
/// apart by identity; it grows to the most that was out at once, until <see cref="DestroyIdleObjects"/>.
/// </summary>
public sealed class Pool : Singleton<Pool>
{
    private readonly Dictionary<ITemplate<PoolableObject>, UniversalObjectPool> _universalPools =
        new(ReferenceEqualityComparer.Instance);

    private SceneObject? _universalPoolsRoot;

    /// <summary>Rents one and puts it at the origin of a parent.</summary>
    public T? CreateObject<T>(ITemplate<T>? template, SceneObject attachTransform)
        where T : PoolableObject
    {
        if (template == null)
        {
            GameDebug.LogError("Can't create object from pool!!");
            return null;
        }

        var instance = (T)PoolOf(template, null).Rent();
        instance.Object.SetParent(attachTransform);
        instance.Object.LocalPosition = Vector3.Zero;
        instance.Object.LocalRotation = Quaternion.Identity;
        return instance;
    }

    /// <summary>Rents one and puts it at a point of the world, turned by angles in degrees against its parent.</summary>
    public T? CreateObject<T>(ITemplate<T>? template, SceneObject attachTransform, Vector3 worldPos, Vector3 localEulerRot)
        where T : PoolableObject
    {
        T? instance = CreateObject(template, attachTransform);
        if (instance == null)
            return null;

        instance.Object.Position = worldPos;
        instance.Object.LocalEuler = localEulerRot;
        return instance;
    }

    /// <summary>Rents one and puts it at a point of the world, with its rotation in the world.</summary>
    public T? CreateObject<T>(ITemplate<T>? template, SceneObject attachTransform, Vector3 worldPos, Quaternion rotation)
        where T : PoolableObject
    {
        T? instance = CreateObject(template, attachTransform);
        if (instance == null)
            return null;

        instance.Object.Position = worldPos;
        instance.Object.Rotation = rotation;
        return instance;
    }

    /// <summary>
    /// Rents one for a panel of the interface, laid out as its template says. Idle objects are kept in the first panel that
    /// asked; when that is destroyed, the next one takes its place.
    /// </summary>
    public T CreateUIObject<T>(ITemplate<T> template, SceneObject attachTransform)
        where T : PoolableObject
    {
        var instance = (T)PoolOf(template, attachTransform).Rent();
        instance.Object.SetParent(attachTransform, keepWorldPlace: false);
        return instance;
    }

    /// <summary>Destroys every object that waits to be rented. Those that are out still return to their pools.</summary>
    public void DestroyIdleObjects()
    {
        foreach ((ITemplate<PoolableObject> template, UniversalObjectPool pool) in _universalPools.ToList())
        {
            pool.DestroyIdle();
            if (pool.RentedCount > 0 && pool.HierarchyParent.Alive())
                continue;

            _universalPools.Remove(template);
            if (pool.HierarchyParent.Alive() && pool.HierarchyParent.Parent == _universalPoolsRoot)
                pool.HierarchyParent.Destroy();
        }
    }

    private UniversalObjectPool PoolOf(ITemplate<PoolableObject> template, SceneObject? holder)
    {
        if (_universalPools.TryGetValue(template, out UniversalObjectPool? pool) && pool.HierarchyParent.Alive())
            return pool;

        pool = new UniversalObjectPool(template, holder ?? Root().AddChild(template.Name));
        _universalPools[template] = pool;
        return pool;
    }

    private SceneObject Root()
    {
        if (!_universalPoolsRoot.Alive())
            _universalPoolsRoot = Object.AddChild("Objects");
        return _universalPoolsRoot;
    }
}
