using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Text;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using SDL;

namespace Oskavel.Desktop.Tests.Window;

/// <summary>The real window with a game that records the events that it receives.</summary>
internal sealed unsafe class PlayedWindow : IDisposable
{
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("oskavel-test-");
    private readonly ConcurrentQueue<string> _heard = new();
    private readonly Thread _thread;
    private Runtime? _runtime;

    /// <param name="frameTime">Milliseconds that every frame of the game takes at least.</param>
    public PlayedWindow(VirtualScreen screen, int frameTime = 0)
    {
        // The window library looks at the process's own environment, which .NET changes only for itself.
        fixed (byte* name = "DISPLAY"u8, display = Encoding.UTF8.GetBytes($"{screen.Display}\0"))
            SDL3.SDL_setenv_unsafe(name, display, 1);

        _thread = new Thread(() => ExitCode = DesktopHost.Run(new LaunchOptions { DataFolder = _data.FullName }, runtime =>
        {
            Listen(runtime);
            runtime.BeforeHooks += () =>
            {
                _runtime = runtime;
                Thread.Sleep(frameTime);
            };
        }));
        _thread.Start();
        WaitUntil(() => _runtime != null);
    }

    public int? ExitCode { get; private set; }

    /// <summary>The events that the game has received since the last call; waits until all of these are among them.</summary>
    public string[] Hear(params string[] awaited)
    {
        WaitUntil(() => awaited.All(_heard.Contains), string.Join(", ", awaited));
        List<string> heard = [];
        while (_heard.TryDequeue(out string? line))
            heard.Add(line);
        return [.. heard];
    }

    /// <summary>Puts a finger on a touch screen, moves or lifts it; the place counts from the top left, from 0 to 1.</summary>
    public static void Touch(SDL_EventType type, int finger, float x, float y)
    {
        SDL_Event touch = default;
        touch.tfinger = new SDL_TouchFingerEvent { type = type, touchID = (SDL_TouchID)7, fingerID = (SDL_FingerID)finger, x = x, y = y };
        SDL3.SDL_PushEvent(&touch);
    }

    /// <summary>Presses or releases a key that stands for this in the present layout.</summary>
    public static void Strike(SDL_Scancode place, SDL_Keycode key, bool isDown, bool isRepeat = false)
    {
        SDL_Event struck = default;
        struck.key = new SDL_KeyboardEvent
        {
            type = isDown ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP,
            scancode = place,
            key = key,
            down = isDown,
            repeat = isRepeat,
        };
        SDL3.SDL_PushEvent(&struck);
    }

    /// <summary>Moves two fingers on a touch pad; the scales tell how many times as far apart they are as at first.</summary>
    public static void Pinch(params ReadOnlySpan<float> scales)
    {
        SDL_Event pinch = default;
        pinch.pinch.type = SDL_EventType.SDL_EVENT_PINCH_BEGIN;
        SDL3.SDL_PushEvent(&pinch);
        pinch.pinch.type = SDL_EventType.SDL_EVENT_PINCH_UPDATE;
        foreach (float scale in scales)
        {
            pinch.pinch.scale = scale;
            SDL3.SDL_PushEvent(&pinch);
        }
    }

    /// <summary>Tells the open window that another program has come to the front, or has gone again.</summary>
    public static void Focus(bool isFocused)
    {
        SDL_Event change = default;
        change.window.type = isFocused ? SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED : SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST;
        SDL3.SDL_PushEvent(&change);
    }

    public void WaitForEnd() => _thread.Join(VirtualScreen.Patience).ShouldBeTrue("The program goes on.");

    public void Dispose()
    {
        _runtime?.Events.RequestQuit();
        WaitForEnd();
        _data.Delete(recursive: true);
    }

    private void Listen(Runtime runtime)
    {
        runtime.Input.Pointer += pointer => _heard.Enqueue(pointer.Phase switch
        {
            PointerPhase.Scrolled => $"scroll {pointer.Scroll.Y}",
            PointerPhase.Pinched => $"pinch {pointer.Position.X:0},{pointer.Position.Y:0} {pointer.Scroll.Y:0}",
            _ => $"{pointer.Pointer} {pointer.Phase} {pointer.Position.X:0},{pointer.Position.Y:0} {pointer.Button}",
        });
        runtime.Input.KeyChanged += key => _heard.Enqueue($"{key.Key} {(key.IsDown ? "down" : "up")}");
        runtime.Events.Paused += paused => _heard.Enqueue(paused ? "paused" : "resumed");
        runtime.Events.Focused += focused => _heard.Enqueue(focused ? "focused" : "unfocused");
        runtime.Events.Quitting += () => _heard.Enqueue("quitting");
        runtime.Screen.Changed += () => _heard.Enqueue($"{runtime.Screen.Width}x{runtime.Screen.Height}");
    }

    private static void WaitUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        var waited = Stopwatch.StartNew();
        while (!condition())
        {
            waited.Elapsed.ShouldBeLessThan(VirtualScreen.Patience, $"Waited in vain for: {awaited}");
            Thread.Sleep(5);
        }
    }
}
