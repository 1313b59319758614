using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Core.Pools;

/// <summary>
/// An object of the <see cref="Pool"/>: it is rented, used, and returned by <see cref="ReturnToPool"/> to be rented again.
/// Overrides of the hooks call the base.
/// </summary>
public class PoolableObject : Component
{
    private readonly EventStream<Unit> _onInitialized = new();
    private readonly EventStream<Unit> _onReturnToPool = new();
    private readonly EventStream<Unit> _onRentFromPool = new();
    private readonly EventStream<Unit> _onBeforeRentFromPool = new();
    private readonly ReactiveValue<bool> _inPool = new();

    public ReadOnlyReactiveValue<bool> InPool => _inPool;

    /// <summary>Raised when a rented object has finished its set-up, for types that do it later.</summary>
    public Observable<Unit> OnInitializedAsObservable() => _onInitialized;

    public Observable<Unit> OnReturnToPoolAsObservable() => _onReturnToPool;

    public Observable<Unit> OnRentFromPoolAsObservable() => _onRentFromPool;

    public Observable<Unit> OnBeforeRentFromPoolAsObservable() => _onBeforeRentFromPool;

    public void InitializationFinished() => _onInitialized.Raise(Unit.Default);

    /// <summary>Returns the object to its pool. Does nothing if it is already returned or destroyed.</summary>
    public void ReturnToPool()
    {
        if (_inPool.Value || IsDestroyed)
            return;

        OnReturnToPool();
        _inPool.Value = true;
        _onReturnToPool.Raise(Unit.Default);
    }

    protected override void OnDestroy()
    {
        _onInitialized.Dispose();
        _onReturnToPool.Dispose();
        _onRentFromPool.Dispose();
        _onBeforeRentFromPool.Dispose();
        _inPool.Dispose();
    }

    /// <summary>Called first when the object is returned.</summary>
    protected virtual void OnReturnToPool()
    {
    }

    /// <summary>Before a rented object is switched on.</summary>
    public virtual void OnBeforeRentFromPool() => _onBeforeRentFromPool.Raise(Unit.Default);

    /// <summary>After a rented object has been switched on; the renter puts it in its place after that.</summary>
    public virtual void OnAfterRentFromPool()
    {
        _inPool.Value = false;
        _onRentFromPool.Raise(Unit.Default);
    }

    /// <summary>Before a returned object is switched off.</summary>
    public virtual void OnBeforeReturnToPool()
    {
    }

    /// <summary>After a returned object has been switched off and put away.</summary>
    public virtual void OnAfterReturnToPool()
    {
    }

    /// <summary>Before the pool destroys the object.</summary>
    public virtual void OnClear()
    {
    }
}
