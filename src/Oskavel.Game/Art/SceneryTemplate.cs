using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Art;

/// <summary>
/// A template that is indexed by its component long before it is shown: its look is built only when the first instance is
/// created.
/// </summary>
internal sealed class SceneryTemplate<T>(string name, Func<T> author, Action<SceneObject> addLook) : ITemplate<T>
    where T : Component
{
    public string Name { get; } = name;

    public T Prototype { get; } = new SceneObject(name).Add(author());

    public T Create(SceneObject? parent = null, Action<T>? setUp = null)
    {
        var root = new SceneObject(Name);
        T main = root.Add(author());
        addLook(root);
        setUp?.Invoke(main);

        if (parent != null)
            parent.AddChild(root);
        else
            Runtime.Current.World.Scene.Add(root);
        return main;
    }
}
