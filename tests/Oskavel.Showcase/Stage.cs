using Oskavel.Engine.App;
using Oskavel.Engine.Input;

namespace Oskavel.Showcase;

/// <summary>Shows one scene at a time. Page up and page down turn to the next.</summary>
public sealed class Stage
{
    private readonly Runtime _runtime;
    private int _index;

    public Stage(Runtime runtime)
    {
        _runtime = runtime;
        runtime.Input.KeyChanged += Turn;
    }

    /// <summary>All scenes, sorted by name.</summary>
    public static IReadOnlyList<IShowcaseScene> Scenes { get; } = typeof(Stage).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IShowcaseScene)) && type.GetConstructor([]) != null)
        .Select(type => (IShowcaseScene)Activator.CreateInstance(type)!)
        .Concat(GameViewScene.All)
        .OrderBy(scene => scene.Name, StringComparer.Ordinal)
        .ToList();

    /// <summary>Opens the first scene whose name begins like this.</summary>
    public void Open(string name)
    {
        int index = Scenes.ToList().FindIndex(scene => scene.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase));
        if (index < 0)
            throw new ArgumentException($"There is no scene {name}, only {string.Join(", ", Scenes.Select(scene => scene.Name))}.");
        Open(index);
    }

    private void Open(int index)
    {
        _index = (index + Scenes.Count) % Scenes.Count;
        IShowcaseScene scene = Scenes[_index];
        _runtime.World.Define(scene.Name, []);
        _runtime.World.Load(scene.Name);
        scene.Build(_runtime);
    }

    private void Turn(KeyEvent key)
    {
        if (key is { Key: Key.PageDown, IsDown: true })
            Open(_index + 1);
        else if (key is { Key: Key.PageUp, IsDown: true })
            Open(_index - 1);
    }
}
