using Oskavel.Engine.App;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Scenes;

/// <summary>
/// A piece of behaviour on an object. It wakes once, when its object is first active; is enabled and disabled with its
/// object; starts once, before its first frame. Whatever a peer may read exists from construction, not from waking.
/// </summary>
public abstract class Component
{
    private bool _enabled = true;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>The component's own switch, regardless of whether its object is active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;

            _enabled = value;
            if (HasWoken)
                RefreshOn();
        }
    }

    /// <summary>Awake, switched on, on an active object.</summary>
    public bool IsOn { get; private set; }

    public bool HasWoken { get; private set; }
    public bool HasStarted { get; private set; }

    /// <summary>True from the moment of destruction, before the destroy hook has run.</summary>
    public bool IsDestroyed { get; internal set; }

    internal long OrderKey { get; private set; }
    internal bool IsListed { get; private set; }
    internal HookSet Hooks { get; private set; } = null!;

    protected virtual void OnWake()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected virtual void OnFrame()
    {
    }

    /// <summary>After everything has moved: cameras, and what is placed through them.</summary>
    protected virtual void OnLateFrame()
    {
    }

    protected virtual void OnDisable()
    {
    }

    /// <summary>Called only if the component has woken.</summary>
    protected virtual void OnDestroy()
    {
    }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <inheritdoc cref="SceneObject.Require{T}"/>
    public T Require<T>() where T : class => Object.Require<T>();

    /// <summary>Runs to its first pause inside this call. Switching off the object or a parent ends it for good.</summary>
    public Routine StartRoutine(IEnumerator<Pause> steps) => Runtime.Current.Routines.Start(Object, steps);

    public void Destroy()
    {
        if (!IsDestroyed)
            Object.DestroyComponent(this);
    }

    /// <summary>Sets a property's backing field; returns false if the value is unchanged.</summary>
    private protected static bool Replace<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        return true;
    }

    /// <summary>Registers the component with the world, without waking it.</summary>
    internal void List(World world)
    {
        Hooks = HookSet.Of(GetType());
        // 40 bits number the components, the bits above them hold the order, which may be negative.
        OrderKey = ((long)Hooks.Order << 40) + world.NextNumber();
        IsListed = true;
        world.Add(this);
    }

    internal void Unlist(World world)
    {
        if (!IsListed)
            return;

        IsListed = false;
        world.Remove(this);
    }

    internal void Wake()
    {
        if (HasWoken || IsDestroyed)
            return;

        HasWoken = true;
        Guard(static component =>
        {
            component.Hooks.FillPeers(component);
            component.OnWake();
        });
    }

    /// <summary>Brings the enabled state in line with the switch and the object.</summary>
    internal void RefreshOn()
    {
        bool on = _enabled && HasWoken && !IsDestroyed && Object.IsActive;
        if (on == IsOn)
            return;

        World world = Runtime.Current.World;
        IsOn = on;
        if (on)
        {
            if (HasStarted)
                world.AddHooks(this);
            else
                world.AddStart(this);
            Guard(static component => component.OnEnable());
        }
        else
        {
            if (HasStarted)
                world.RemoveHooks(this);
            Guard(static component => component.OnDisable());
        }
    }

    internal void Start(World world)
    {
        if (HasStarted || !IsOn || IsDestroyed)
            return;

        HasStarted = true;
        world.AddHooks(this);
        Guard(static component => component.OnStart());
    }

    internal void RunFrame()
    {
        if (IsOn && !IsDestroyed)
            Guard(static component => component.OnFrame());
    }

    internal void RunLateFrame()
    {
        if (IsOn && !IsDestroyed)
            Guard(static component => component.OnLateFrame());
    }

    internal void SwitchOffForGood()
    {
        if (!IsOn)
            return;

        IsOn = false;
        Guard(static component => component.OnDisable());
    }

    internal void End()
    {
        if (HasWoken)
            Guard(static component => component.OnDestroy());
    }

    // Logs a hook's exception, so that the other components' hooks still run.
    private void Guard(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
