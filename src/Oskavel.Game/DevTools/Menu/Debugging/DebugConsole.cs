using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.DevTools.Menu.Debugging;

/// <summary>
/// Keeps the log and the frame times from the program's start on, in every scene, and shows them in a window. Its handle, which
/// counts the errors, and F2 open it.
/// </summary>
[Order(1)] // It lies over the menu, so it is asked first for the back key.
public sealed partial class DebugConsole : Singleton<DebugConsole>, ITakesBackKey
{
    private readonly List<Option> _options = [];

    public LogCapture Capture { get; } = new(Runtime.Current.LogSink);

    public FrameProfiler Profiler { get; } = new();

    public bool IsOpen
    {
        get => _window.ActiveSelf;
        set
        {
            _window.SetActive(value);
            _handle.Node.SetActive(!value);
            _shownVersion = null;
        }
    }

    /// <summary>Creates the console if it does not exist yet.</summary>
    public static void Init() => _ = Instance;

    /// <summary>Adds a button for a command, in place of one of that name. They are sorted by category, then by priority.</summary>
    public void AddOption(string name, Action run, string category, int sortPriority)
    {
        _options.RemoveAll(option => option.Name == name);
        _options.Add(new Option(name, run, category, sortPriority));
        ShowOptions(_options.OrderBy(option => option.Category).ThenBy(option => option.SortPriority));
    }

    bool ITakesBackKey.TakeBackKey()
    {
        bool wasOpen = IsOpen;
        IsOpen = false;
        return wasOpen;
    }

    protected override void OnWake()
    {
        base.OnWake();
        Build();
        IsOpen = false;
        Runtime.Current.Input.KeyChanged += OnKey;
    }

    protected override void OnFrame()
    {
        Profiler.Record(Runtime.Current.Clock.RealDeltaTime);
        Refresh();
    }

    protected override void OnDestroy()
    {
        Runtime.Current.Input.KeyChanged -= OnKey;
        Capture.Dispose();
    }

    private void OnKey(KeyEvent key)
    {
        if (key is { Key: Key.F2, IsDown: true })
            IsOpen = !IsOpen;
    }

    private sealed record Option(string Name, Action Run, string Category, int SortPriority);
}
