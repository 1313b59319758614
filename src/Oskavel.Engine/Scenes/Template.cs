using Oskavel.Engine.App;

namespace Oskavel.Engine.Scenes;

/// <summary>The usual template. The function is given the root, builds below it, and returns the main component.</summary>
public sealed class Template<T>(string name, Func<SceneObject, T> build, Func<string, SceneObject>? makeRoot = null)
    : ITemplate<T> where T : Component
{
    private T? _prototype;

    public string Name { get; } = name;

    public T Prototype => _prototype ??= Build();

    public T Create(SceneObject? parent = null, Action<T>? setUp = null)
    {
        T main = Build();
        setUp?.Invoke(main);

        SceneObject root = main.Object.Top;

        if (parent != null)
            parent.AddChild(root);
        else
            Runtime.Current.World.Scene.Add(root);
        return main;
    }

    private T Build() => build(makeRoot?.Invoke(Name) ?? new SceneObject(Name));

    public override string ToString() => Name;
}
