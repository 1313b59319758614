using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;

namespace Oskavel.Engine.Scenes;

/// <summary>
/// A thing in the scene: a name, a place, children, and components that give it behaviour. An object that has not
/// joined a scene yet sleeps, so a whole tree can be built before its components wake together.
/// </summary>
public partial class SceneObject(string name = "Object")
{
    private readonly List<Component> _components = [];
    private readonly List<SceneObject> _children = [];
    private bool _activeSelf = true;
    private int _layer;

    public string Name { get; set; } = name;

    /// <summary>The layer by which cameras and rays filter; see <see cref="Layers"/>.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            if (_layer == value)
                return;
            _layer = value;
            TellDrawing();
        }
    }

    public SceneObject? Parent { get; private set; }

    /// <summary>The children in their order, which is also the drawing order of interface nodes.</summary>
    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>The same list, for loops that must not allocate.</summary>
    internal List<SceneObject> ChildList => _children;

    internal List<Component> ComponentList => _components;

    /// <summary>The scene that it has joined; null for one that is still being built.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The object's own switch, regardless of its parents.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>In a scene, and switched on together with all its parents.</summary>
    public bool IsActive { get; private set; }

    /// <summary>True from the moment of destruction. Calls on it still work until the frame ends.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Destroyed, and its hooks run or have run: nothing wakes below it any more.</summary>
    private bool IsBuried => IsDestroyed && Scene == null;

    internal bool HasRoutines { get; set; }

    /// <summary>Has a drawable, which must be notified when the transform or the layer changes.</summary>
    internal bool IsDrawn { get; set; }

    /// <summary>Adds a component. On an active object it is awake and enabled when this returns; the set-up runs before.</summary>
    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        Add(component, setUp);
        return component;
    }

    public T Add<T>(T component, Action<T>? setUp = null) where T : Component
    {
        component.Object = this;
        component.IsDestroyed = IsBuried;
        setUp?.Invoke(component);
        _components.Add(component);
        if (Scene == null)
            return component;

        component.List(Runtime.Current.World);
        if (IsActive)
        {
            component.Wake();
            component.RefreshOn();
        }

        return component;
    }

    /// <summary>Makes an empty child: an interface node below an interface node, otherwise a plain object.</summary>
    public SceneObject AddChild(string name) => AddChild(MakeChild(name));

    private protected virtual SceneObject MakeChild(string name) => new(name);

    /// <summary>Adds a child, keeping its local transform.</summary>
    public T AddChild<T>(T child) where T : SceneObject
    {
        child.SetParent(this, keepWorldPlace: false);
        return child;
    }

    public void SetActive(bool active)
    {
        if (_activeSelf == active)
            return;

        _activeSelf = active;
        RefreshActive();
        Parent?.ChildrenChanged();
    }

    /// <summary>Moves it below another object, or to the top of its scene, keeping its world or its local place.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (IsDestroyed || (parent == Parent && (parent != null || Scene != null)))
            return;
        for (SceneObject? above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Name}' can't hang below itself.");
        }

        Place place = keepWorldPlace ? WorldPlace() : default;
        SceneObject? old = Parent;
        Scene? oldScene = Scene;
        if (old != null)
            old._children.Remove(this);
        else
            Scene?.RemoveRoot(this);

        Parent = parent;
        if (parent != null)
            parent._children.Add(this);
        else
            Scene?.AddRoot(this);

        MarkMoved();
        if (keepWorldPlace)
            SetWorldPlace(place);
        ParentChanged(keepWorldPlace);
        old?.ChildrenChanged();
        parent?.ChildrenChanged();

        if (parent?.Scene is { } scene && scene != oldScene)
            Join(scene);
        else
            RefreshActive();
        if (parent is { IsBuried: true })
            Destroy();
    }

    /// <summary>From now on it outlives the scene that it is in, with all below it.</summary>
    public void Keep() => Runtime.Current.World.Kept.Add(this);

    internal void MoveToTopOf(Scene scene)
    {
        if (IsDestroyed)
            return;
        if (Parent != null)
            SetParent(null);
        Scene?.RemoveRoot(this);
        scene.AddRoot(this);
        Join(scene);
    }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? -1;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.ChildrenChanged();
        }
    }

    /// <summary>Drawn last among its siblings.</summary>
    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    private List<SceneObject>? Siblings => Parent != null ? Parent._children : Scene?.RootList;

    /// <summary>
    /// Removes it at once from searches and child lists, and it is no longer <see cref="Existence.Alive(SceneObject)"/>; the hooks
    /// run at the end of the frame.
    /// </summary>
    public void Destroy()
    {
        if (Leave())
            Runtime.Current.World.BuryLater(this);
    }

    /// <summary>Destroys it with all its hooks inside this call.</summary>
    public void DestroyNow()
    {
        if (Leave())
            Bury();
    }

    private bool Leave()
    {
        if (IsDestroyed)
            return false;

        MarkDestroyed();
        if (Parent != null)
        {
            Parent._children.Remove(this);
            Parent.ChildrenChanged();
        }
        else
        {
            Scene?.RemoveRoot(this);
        }

        return true;
    }

    private void MarkDestroyed(bool isBuried = false)
    {
        IsDestroyed = true;
        if (isBuried)
            (Scene, IsActive) = (null, false);
        foreach (Component component in _components)
            component.IsDestroyed = true;
        TellDrawing();
        foreach (SceneObject child in _children)
            child.MarkDestroyed(isBuried);
    }

    internal void DestroyComponent(Component component)
    {
        component.IsDestroyed = true;
        TellDrawing();
        Runtime.Current.World.BuryLater(component);
    }

    internal void Bury(Component component)
    {
        component.SwitchOffForGood();
        component.Unlist(Runtime.Current.World);
        component.End();
        _components.Remove(component);
    }

    internal void Bury()
    {
        // Children and components added since it was destroyed are destroyed with it.
        MarkDestroyed(isBuried: true);
        World world = Runtime.Current.World;
        List<Component> components = world.Borrow();
        Gather(components);
        foreach (Component component in components)
            component.SwitchOffForGood();
        StopRoutines();
        foreach (Component component in components)
        {
            component.Unlist(world);
            component.End();
        }

        world.GiveBack(components);
    }

    private void StopRoutines()
    {
        if (HasRoutines)
            Runtime.Current.Routines.StopAll(this);
        // Destroy hooks may change the list of children.
        for (int i = 0; i < _children.Count; i++)
            _children[i].StopRoutines();
    }

    /// <summary>Enters a scene with all below it: what is active wakes, then is enabled.</summary>
    internal void Join(Scene scene)
    {
        World world = Runtime.Current.World;
        List(scene, world);
        RefreshActive();
    }

    private void List(Scene scene, World world)
    {
        bool isNew = Scene == null;
        Scene = scene;
        if (isNew)
        {
            for (int i = 0; i < _components.Count; i++)
                _components[i].List(world);
        }

        for (int i = 0; i < _children.Count; i++)
            _children[i].List(scene, world);
    }

    private void RefreshActive()
    {
        if (Scene == null || IsDestroyed)
            return;

        bool active = _activeSelf && (Parent?.IsActive ?? true);
        if (active == IsActive)
            return;

        World world = Runtime.Current.World;
        List<Component> components = world.Borrow();
        SpreadActive(active, components);
        if (active)
        {
            World.WakeAndEnable(components);
        }
        else
        {
            StopRoutines();
            foreach (Component component in components)
                component.RefreshOn();
        }

        world.GiveBack(components);
    }

    /// <summary>Joins a scene without waking; what has to wake is added to the list.</summary>
    internal void JoinAsleep(Scene scene, List<Component> components)
    {
        List(scene, Runtime.Current.World);
        if (_activeSelf)
            SpreadActive(true, components);
    }

    private void SpreadActive(bool active, List<Component> components)
    {
        IsActive = active;
        components.AddRange(_components);
        foreach (SceneObject child in _children)
        {
            if (child._activeSelf && child.IsActive != active)
                child.SpreadActive(active, components);
        }
    }

    private void Gather(List<Component> components)
    {
        components.AddRange(_components);
        foreach (SceneObject child in _children)
            child.Gather(components);
    }

    private void TellDrawing()
    {
        if (!IsDrawn)
            return;
        foreach (Component component in _components)
            (component as Drawable)?.Changed();
    }

    /// <summary>Called after a child was added, removed, reordered, activated or deactivated.</summary>
    protected virtual void ChildrenChanged()
    {
    }

    protected virtual void ParentChanged(bool keptWorldPlace)
    {
    }

    public override string ToString() => Name;
}
