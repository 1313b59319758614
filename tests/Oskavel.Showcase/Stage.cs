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

    /// <summary>The scene to go on with in a new window, once this one has closed; null to end there.</summary>
    public string? Following { get; private set; }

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
            TurnTo(_index + 1);
        else if (key is { Key: Key.PageUp, IsDown: true })
            TurnTo(_index - 1);
    }

    /// <summary>The whole game stores its progress, with which the next scene would begin. So that one gets a fresh start.</summary>
    private void TurnTo(int index)
    {
        if (Scenes[_index] is not GameViewScene)
        {
            Open(index);
            return;
        }

        Following = Scenes[(index + Scenes.Count) % Scenes.Count].Name;
        _runtime.Events.RequestQuit();
    }
}
