namespace Oskavel.Engine.Scenes;

/// <summary>A set of objects that come and go together.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>Makes an empty object at the top of the scene.</summary>
    public SceneObject Add(string name) => Add(new SceneObject(name));

    /// <summary>Adds an object with its descendants; what is active wakes inside this call.</summary>
    public T Add<T>(T root) where T : SceneObject
    {
        if (root.Scene == this && root.Parent == null)
            return root;

        root.MoveToTopOf(this);
        return root;
    }

    internal void AddRoot(SceneObject root) => RootList.Add(root);
    internal void RemoveRoot(SceneObject root) => RootList.Remove(root);
}
