using Oskavel.Engine.App;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>The pooled look of one effect on a cell, on the board or on the screen.</summary>
public abstract class HexViewItem : PoolableObject
{
    private IDisposable? _delay;

    protected EffectBase? Effect { get; private set; }

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(EffectBase effect) => Effect = effect;

    /// <summary>Calls back with true when the item has left; an item that returns to the pool before that doesn't call back.</summary>
    public virtual void Remove(Action<bool> callback) => callback(true);

    /// <summary>Runs an action after some real time, unless the item is returned or destroyed first. Replaces an earlier one.</summary>
    protected void After(float seconds, Action action)
    {
        _delay?.Dispose();
        _delay = Runtime.Current.Timers.After(seconds, action, realTime: true);
    }

    /// <summary>Ends what the item has started, when it is returned or destroyed. Overrides call the base.</summary>
    protected virtual void Release() => _delay?.Dispose();

    protected sealed override void OnReturnToPool() => Release();

    protected sealed override void OnDestroy()
    {
        Release();
        base.OnDestroy();
    }
}
