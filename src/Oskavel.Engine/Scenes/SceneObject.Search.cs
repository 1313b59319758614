namespace Oskavel.Engine.Scenes;

public partial class SceneObject
{
    /// <summary>The first component of a type on this object, awake or not.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
        {
            if (component is T found && (!component.IsDestroyed || IsDestroyed))
                return found;
        }

        return null;
    }

    /// <summary>Like <see cref="Get{T}"/>, for a component that must exist.</summary>
    /// <exception cref="InvalidOperationException">There is no such component. The message names the type and this object.</exception>
    public T Require<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"'{Name}' has no {typeof(T).Name}.");

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>() where T : class => _components.Where(c => !c.IsDestroyed || IsDestroyed).OfType<T>();

    /// <summary>The nearest one, on this object or above it.</summary>
    public T? GetInParents<T>(bool includeInactive = false) where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent)
        {
            if ((includeInactive || at.IsActive) && at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if ((includeInactive || IsActive || Scene == null) && Get<T>() is { } found)
            return found;

        foreach (SceneObject child in _children)
        {
            if ((includeInactive || child.ActiveSelf) && child.GetInChildren<T>(includeInactive) is { } below)
                return below;
        }

        return null;
    }

    /// <summary>Like <see cref="GetInChildren{T}"/>, for a component that must exist.</summary>
    /// <exception cref="InvalidOperationException">There is no such component. The message names the type and this object.</exception>
    public T RequireInChildren<T>(bool includeInactive = false) where T : class =>
        GetInChildren<T>(includeInactive) ?? throw new InvalidOperationException($"'{Name}' and its children have no {typeof(T).Name}.");

    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        Collect(this);
        return found;

        void Collect(SceneObject at)
        {
            if (!includeInactive && !at.ActiveSelf)
                return;
            found.AddRange(at.GetAll<T>());
            foreach (SceneObject child in at._children)
                Collect(child);
        }
    }

    /// <summary>The root of its tree; the object itself if it has no parent.</summary>
    internal SceneObject Top
    {
        get
        {
            SceneObject top = this;
            while (top.Parent != null)
                top = top.Parent;
            return top;
        }
    }

    /// <summary>A direct child by its exact name.</summary>
    public SceneObject? Child(string name)
    {
        foreach (SceneObject child in _children)
        {
            if (child.Name == name)
                return child;
        }

        return null;
    }
}
