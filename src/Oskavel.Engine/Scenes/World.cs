using Oskavel.Engine.App;

namespace Oskavel.Engine.Scenes;

/// <summary>The scene that plays, what outlives it, and the hooks of all their components.</summary>
public sealed class World
{
    private readonly Dictionary<string, IReadOnlyCollection<Func<SceneObject>>> _contents = [];
    private readonly List<SceneLoad> _loads = [];
    private readonly Dictionary<Type, Roster> _kinds = [];
    private readonly Dictionary<Type, Type[]> _kindsOf = [];
    private readonly Roster _frameHooks = new();
    private readonly Roster _lateHooks = new();
    private readonly Stack<List<Component>> _lists = new();
    private List<Component> _starts = [];
    private List<Component> _starting = [];
    private readonly Queue<object> _destroyed = new();
    private long _number;

    internal World()
    {
    }

    /// <summary>The scene that new objects join.</summary>
    public Scene Scene { get; private set; } = new("");

    /// <summary>Objects that outlive every scene.</summary>
    public Scene Kept { get; } = new("Kept");

    /// <summary>Raised when a scene has replaced the one before it: its components have woken, and have not started yet.</summary>
    public event Action<Scene>? SceneLoaded;

    /// <summary>Defines a scene's content: one function for each object at its top, in order.</summary>
    public void Define(string scene, IReadOnlyCollection<Func<SceneObject>> roots) => _contents[scene] = roots;

    /// <summary>Replaces the current scene, synchronously.</summary>
    public void Load(string scene) => Begin(scene).Finish(this);

    /// <summary>Builds a scene while the old one goes on.</summary>
    public SceneLoad LoadBehind(string scene, bool mayActivate = true)
    {
        SceneLoad load = Begin(scene);
        load.MayActivate = mayActivate;
        _loads.Add(load);
        return load;
    }

    private SceneLoad Begin(string scene) => _contents.TryGetValue(scene, out var roots)
        ? new SceneLoad(scene, roots)
        : throw new ArgumentException($"There is no scene '{scene}'.", nameof(scene));

    /// <summary>
    /// The one component of a type, also before it has woken; inactive ones only when asked for. Returns null if there is no
    /// such component.
    /// </summary>
    public T? Find<T>(bool includeInactive = false) where T : class => Find(typeof(T), includeInactive) as T;

    internal Component? Find(Type type, bool includeInactive = false)
    {
        Component? first = null;
        foreach (Type kind in KindsOf(type))
        {
            Roster roster = _kinds[kind];
            int count = roster.BeginWalk();
            for (int i = 0; i < count; i++)
            {
                if (roster[i] is not { IsDestroyed: false } found || !(includeInactive || found.Object.IsActive))
                    continue;
                if (first == null || found.OrderKey < first.OrderKey)
                    first = found;
                break;
            }

            roster.EndWalk();
        }

        return first;
    }

    /// <summary>Like <see cref="Find{T}"/>, for a component that must exist.</summary>
    /// <exception cref="InvalidOperationException">There is no such component. The message names the type.</exception>
    public T Require<T>(bool includeInactive = false) where T : class =>
        Find<T>(includeInactive) ?? throw new InvalidOperationException($"The scene has no {typeof(T).Name}.");

    /// <summary>All components of a type, in the order of the scene.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<Component> found = Borrow();
        foreach (Type kind in KindsOf(typeof(T)))
        {
            Roster roster = _kinds[kind];
            int count = roster.BeginWalk();
            for (int i = 0; i < count; i++)
            {
                if (roster[i] is { IsDestroyed: false } component && (includeInactive || component.Object.IsActive))
                    found.Add(component);
            }

            roster.EndWalk();
        }

        found.Sort(static (a, b) => a.OrderKey.CompareTo(b.OrderKey));
        List<T> result = found.ConvertAll(static component => (T)(object)component);
        GiveBack(found);
        return result;
    }

    private Type[] KindsOf(Type type)
    {
        if (!_kindsOf.TryGetValue(type, out Type[]? kinds))
            _kindsOf[type] = kinds = [.. _kinds.Keys.Where(type.IsAssignableFrom)];
        return kinds;
    }

    internal long NextNumber() => _number++;

    internal void Add(Component component)
    {
        Type type = component.GetType();
        if (!_kinds.TryGetValue(type, out Roster? roster))
        {
            _kinds[type] = roster = new Roster();
            _kindsOf.Clear();
        }

        roster.Add(component);
    }

    internal void Remove(Component component)
    {
        _kinds[component.GetType()].Remove(component);
        if (component.HasStarted)
            RemoveHooks(component);
    }

    internal void AddStart(Component component) => _starts.Add(component);

    internal void AddHooks(Component component)
    {
        if (component.Hooks.HasFrame)
            _frameHooks.Add(component);
        if (component.Hooks.HasLateFrame)
            _lateHooks.Add(component);
    }

    internal void RemoveHooks(Component component)
    {
        if (component.Hooks.HasFrame)
            _frameHooks.Remove(component);
        if (component.Hooks.HasLateFrame)
            _lateHooks.Remove(component);
    }

    internal void RunStarts()
    {
        // Objects created by a start hook start in the same frame, so that nothing is ever seen unfinished.
        while (_starts.Count > 0)
        {
            (_starts, _starting) = (_starting, _starts);
            SortByOrder(_starting);
            foreach (Component component in _starting)
                component.Start(this);
            _starting.Clear();
        }
    }

    internal void RunFrameHooks()
    {
        int count = _frameHooks.BeginWalk();
        for (int i = 0; i < count; i++)
            _frameHooks[i]?.RunFrame();
        _frameHooks.EndWalk();
    }

    internal void RunLateHooks()
    {
        int count = _lateHooks.BeginWalk();
        for (int i = 0; i < count; i++)
            _lateHooks[i]?.RunLateFrame();
        _lateHooks.EndWalk();
    }

    internal void BuryLater(object destroyed) => _destroyed.Enqueue(destroyed);

    internal void BuryDestroyed()
    {
        // Destroy hooks may destroy more.
        while (_destroyed.TryDequeue(out object? destroyed))
        {
            if (destroyed is SceneObject thing)
                thing.Bury();
            else if (destroyed is Component { Object.IsDestroyed: false } component)
                component.Object.Bury(component);
        }
    }

    internal void StepLoads()
    {
        for (int i = 0; i < _loads.Count; i++)
            _loads[i].Step(this);
        _loads.RemoveAll(static load => load.IsDone);
    }

    /// <summary>The old scene goes with all its hooks; then the new one is listed whole, wakes and is enabled.</summary>
    internal void Replace(Scene scene, List<SceneObject> roots)
    {
        Empty(Scene);
        BuryDestroyed();
        Scene = scene;

        // All are listed before the first wakes: it must be able to find the others.
        List<Component> components = Borrow();
        foreach (SceneObject made in roots)
        {
            // A factory may return the main object of its tree instead of the root.
            SceneObject root = made.Top;
            if (root.Scene != null || root.IsDestroyed)
                continue;
            scene.AddRoot(root);
            root.JoinAsleep(scene, components);
        }

        WakeAndEnable(components);
        GiveBack(components);
        Guard.Call(() => SceneLoaded?.Invoke(scene));
    }

    internal void Clear()
    {
        BuryDestroyed();
        Empty(Scene);
        Empty(Kept);
        BuryDestroyed();
    }

    private static void Empty(Scene scene)
    {
        while (scene.RootList.Count > 0)
            scene.RootList[^1].DestroyNow();
    }

    internal static void WakeAndEnable(List<Component> components)
    {
        SortByOrder(components);
        foreach (Component component in components)
        {
            if (component.Object.IsActive)
                component.Wake();
        }

        foreach (Component component in components)
            component.RefreshOn();
    }

    private static void SortByOrder(List<Component> components)
    {
        foreach (Component component in components)
        {
            if (component.Hooks.Order == 0)
                continue;
            components.Sort(static (a, b) => a.OrderKey.CompareTo(b.OrderKey));
            return;
        }
    }

    /// <summary>Pooled lists for loops that may nest, so that steady play allocates nothing.</summary>
    internal List<Component> Borrow() => _lists.TryPop(out List<Component>? list) ? list : [];

    internal void GiveBack(List<Component> list)
    {
        list.Clear();
        _lists.Push(list);
    }
}
