using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Core;

/// <summary>Further searches and operations on the tree of objects.</summary>
public static class TransformExtensions
{
    /// <summary>Destroys all below an object: at once, or at the end of the frame.</summary>
    public static void DestroyAllChildren(this SceneObject trans, bool isImmediate)
    {
        // Over a copy: an object that is itself destroyed keeps its children until the end of the frame.
        foreach (SceneObject child in trans.Children.Reverse().ToArray())
        {
            if (isImmediate)
                child.DestroyNow();
            else
                child.Destroy();
        }
    }

    public static SceneObject? FindChildWithName(this SceneObject trans, string childName) => trans.Child(childName);

    /// <summary>The nearest object of a name, level by level, from the given one itself on.</summary>
    public static SceneObject? FindDeepChild(this SceneObject aParent, string aName)
    {
        var level = new Queue<SceneObject>([aParent]);
        while (level.TryDequeue(out SceneObject? at))
        {
            if (at.Name == aName)
                return at;
            foreach (SceneObject child in at.Children)
                level.Enqueue(child);
        }

        return null;
    }

    /// <summary>
    /// The names of the objects above, each with a "/" behind it, from below the nearest one that carries a component of
    /// the given kind.
    /// </summary>
    public static string GetMountPath<T>(this SceneObject trans)
        where T : class
    {
        string path = "";
        for (SceneObject? above = trans.Parent; above != null && above.Get<T>() == null; above = above.Parent)
            path = $"{above.Name}/{path}";
        return path;
    }

    /// <summary>The object at the end of a path of names; what is missing on the way is made.</summary>
    public static SceneObject GetOrCreateMountPoint(this SceneObject rootTransform, string? mountPath)
    {
        SceneObject at = rootTransform;
        foreach (string name in (mountPath ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries))
            at = at.Child(name) ?? at.AddChild(name);
        return at;
    }

    public static void ChangeLayersRecursively(this SceneObject trans, string name) =>
        trans.ChangeLayersRecursively(Layers.Named(name));

    public static void ChangeLayersRecursively(this SceneObject trans, int layer)
    {
        trans.Layer = layer;
        foreach (SceneObject child in trans.Children)
            child.ChangeLayersRecursively(layer);
    }

    /// <summary>-1 for null, and for one that is no direct child.</summary>
    public static int ChildIndex(this SceneObject trans, SceneObject? child) =>
        child != null && child.Parent == trans ? child.SiblingIndex : -1;
}
