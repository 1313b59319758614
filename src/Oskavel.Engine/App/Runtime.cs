using Oskavel.Engine.Animation;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Input;
using Oskavel.Engine.Notifications;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Walking;
using R3;

namespace Oskavel.Engine.App;

/// <summary>
/// One running game: everything that would otherwise be static. It belongs to the thread that made it, so tests run
/// games side by side. The program steps it by real time, a test by hand.
/// </summary>
public sealed class Runtime : IDisposable
{
    [ThreadStatic] private static Runtime? _current;

    private readonly Runtime? _previous;
    private readonly LogSink? _previousSink;
    private readonly SynchronizationContext? _previousContext;
    private readonly MainThread _mainThread = new();
    private readonly List<IDisposable> _owned = [];
    private object?[] _slots = new object?[64];
    private Preferences? _preferences;
    private bool _isDisposed;

    public Runtime()
    {
        _previous = _current;
        _previousSink = Log.Sink;
        _previousContext = SynchronizationContext.Current;
        _current = this;
        Log.Sink = LogSink;
        SynchronizationContext.SetSynchronizationContext(_mainThread);

        Clock = new Clock();
        Random = new RandomSource((ulong)Environment.TickCount64);
        Routines = new Routines(Clock);
        Waits = new FrameWaits(Clock);
        Timers = new Timers(Clock);
        Tweens = new PlayingTweens(Clock);
        Surfaces = new WalkingSurfaces();
        Agents = new StepList<WalkingAgent>(Clock, static (agent, seconds) => agent.Step(seconds));
        Bodies = new StepList<Body>(Clock, static (body, seconds) => body.Step(seconds));
        Volumes = new StepList<SphereVolume>(Clock, static (volume, _) => volume.Step());
        Animators = new StepList<Animator>(Clock, static (animator, seconds) => animator.Step(seconds));
        Particles = new StepList<ParticleSystem>(Clock, static (particles, seconds) => particles.Step(seconds));
        Systems = [Routines, Waits, Timers, Tweens, Surfaces, Agents, Bodies, Volumes, Animators, Particles];
        World = new World();
        Events.Leaving += () => _preferences?.RetryNow();
    }

    /// <summary>The game that runs on this thread.</summary>
    public static Runtime Current =>
        _current ?? throw new InvalidOperationException("No game runs on this thread.");

    public LogSink LogSink { get; } = new();
    public Clock Clock { get; }
    public RandomSource Random { get; }
    public World World { get; }
    public Screen Screen { get; } = new();
    public AppEvents Events { get; } = new();
    public InputQueue Input { get; } = new();

    /// <summary>Set by the program; null where notifications can't be shown.</summary>
    public INotificationService? Notifications { get; set; }

    /// <summary>The command-line options.</summary>
    public LaunchOptions Options { get; init; } = new();

    /// <summary>Frames a second that the window aims at.</summary>
    public int TargetFrameRate { get; set; } = 60;

    /// <summary>
    /// True while the game loads over many frames with nothing else to show, so frames need not wait for the display.
    /// </summary>
    public bool IsBuilding { get; set; }

    /// <summary>
    /// The player's stored values. The caller that supplies a file also closes it; by default they are kept in memory.
    /// </summary>
    public Preferences Preferences
    {
        get
        {
            if (_preferences == null)
                _owned.Add(_preferences = Preferences.InMemory());
            return _preferences;
        }
        set => _preferences = value;
    }

    /// <summary>
    /// The player's files. By default they are in a temporary folder that is deleted when the game is disposed.
    /// </summary>
    public PlayerData PlayerData
    {
        get
        {
            if (field == null)
            {
                DirectoryInfo folder = Directory.CreateTempSubdirectory("oskavel-");
                _owned.Add(Disposable.Create(() => folder.Delete(recursive: true)));
                field = new PlayerData(folder.FullName);
            }

            return field;
        }
        set;
    }

    /// <summary>The game's authored content files.</summary>
    public ContentFiles Content
    {
        get => field ??= ContentFiles.Find();
        set;
    }

    public Timers Timers { get; }
    public FrameWaits Waits { get; }
    internal Routines Routines { get; }
    internal PlayingTweens Tweens { get; }
    internal WalkingSurfaces Surfaces { get; }
    internal StepList<WalkingAgent> Agents { get; }
    internal StepList<Body> Bodies { get; }
    internal StepList<SphereVolume> Volumes { get; }
    internal StepList<Animator> Animators { get; }
    internal StepList<ParticleSystem> Particles { get; }

    /// <summary>The systems that run between the per-frame and the late hooks, in this order.</summary>
    public List<IFrameSystem> Systems { get; }

    /// <summary>The systems that run after the late hooks: interface layout, then drawing.</summary>
    public List<IFrameSystem> LateSystems { get; } = [];

    /// <summary>Right before and right after the per-frame hooks.</summary>
    public event Action? BeforeHooks, AfterHooks;

    /// <summary>The state that a static facade keeps for this game; made on first use.</summary>
    public T Static<T>() where T : class, new()
    {
        int slot = StaticSlot<T>.Index;
        if (slot >= _slots.Length)
            Array.Resize(ref _slots, slot * 2);
        if (_slots[slot] is T state)
            return state;

        state = new T();
        _slots[slot] = state;
        if (state is IDisposable disposable)
            _owned.Add(disposable);
        return state;
    }

    /// <summary>Plays one frame. What it changes in the preferences is stored at its end, all together.</summary>
    public void Step(float seconds)
    {
        Preferences? preferences = _preferences;
        preferences?.Hold();
        try
        {
            Play(seconds);
        }
        finally
        {
            preferences?.Release();
        }
    }

    private void Play(float seconds)
    {
        _mainThread.RunPosted();
        Clock.Advance(seconds);
        Input.Deliver();
        World.RunStarts();
        BeforeHooks?.Invoke();
        World.RunFrameHooks();
        AfterHooks?.Invoke();
        Run(Systems);
        World.RunLateHooks();
        World.RunStarts(); // Objects activated in this frame must start before they are drawn.
        Run(LateSystems);
        Routines.EndFrame();
        Waits.EndFrame();
        World.BuryDestroyed();
        World.StepLoads();
    }

    private void Run(List<IFrameSystem> systems)
    {
        for (int i = 0; i < systems.Count; i++)
        {
            try
            {
                systems[i].Step();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    /// <summary>Ends the scenes. Their destroy hooks may still store something.</summary>
    public void EndScenes() => World.Clear();

    /// <summary>Ends the game: destroy hooks run, and the thread is free for another.</summary>
    public void Dispose()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        Log.Sink = LogSink; // Another game may have begun on this thread.
        EndScenes();
        for (int i = _owned.Count - 1; i >= 0; i--)
            Guard.Call(_owned[i].Dispose);
        SynchronizationContext.SetSynchronizationContext(_previousContext);
        Log.Sink = _previousSink;
        _current = _previous;
    }

    private static class StaticSlot<T>
    {
        public static readonly int Index = StaticSlots.Next();
    }

    private static class StaticSlots
    {
        private static int _count;
        public static int Next() => Interlocked.Increment(ref _count) - 1;
    }
}
