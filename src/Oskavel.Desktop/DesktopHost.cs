using System.Diagnostics;
using System.Runtime.InteropServices;
using Oskavel.Desktop.Drawing;
using Oskavel.Desktop.Sound;
using Oskavel.Desktop.Window;
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Notifications;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;

namespace Oskavel.Desktop;

/// <summary>Runs a game in a window: opens it, plays frame after frame, and ends it cleanly.</summary>
public static class DesktopHost
{
    private const string Product = "Oskavel";
    private const string RunningAlready = $"{Product} is running already. Go on playing in its window, or close it first.";

    /// <summary>How long the start waits for preferences that another program is using.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    /// <summary>How long the window may be empty before it says what it waits for.</summary>
    private static readonly TimeSpan UnexplainedWait = TimeSpan.FromSeconds(1);

    /// <summary>Runs until the player leaves, and returns the program's exit code.</summary>
    /// <param name="rehearse">Runs on another thread while the window opens, so that the code of the start is compiled when it is needed.</param>
    /// <param name="wait">Starts what the window shows while another program is using the player's preferences.</param>
    public static int Run(
        IEnumerable<string> arguments, Action<Runtime> start, Action<CancellationToken>? rehearse = null, Action<Runtime>? wait = null)
    {
        try
        {
            LaunchOptions options = LaunchOptions.Parse(arguments);
            if (!options.IsHelpWanted)
                return Run(options, start, rehearse, wait);

            Console.WriteLine(LaunchOptions.Help);
            return 0;
        }
        catch (FormatException error)
        {
            Console.Error.WriteLine($"{error.Message}\n{LaunchOptions.Help}");
            return 2;
        }
    }

    public static int Run(
        LaunchOptions options, Action<Runtime> start, Action<CancellationToken>? rehearse = null, Action<Runtime>? wait = null)
    {
        long began = Stopwatch.GetTimestamp();
        var playerData = new PlayerData(options.DataFolder ?? PlayerData.DefaultFolder(Product));
        string logPath = playerData.PathOf("log.txt");
        using var logFile = new LogFile(logPath);
        // Each copy keeps the player's values in memory, so a second one would store its old ones over the new ones.
        using IDisposable? folderLock = playerData.TryLock();
        if (folderLock == null)
        {
            logFile.Write(new LogLine(LogLevel.Warning, RunningAlready));
            return Fail(RunningAlready);
        }

        // Nobody waits for the start of an unattended run.
        using WarmUp? warmUp = rehearse != null && options.Frames == null && WarmUp.IsWorthwhile ? new WarmUp(rehearse) : null;
        var runtime = new Runtime { Options = options, PlayerData = playerData };
        runtime.LogSink.Written += logFile.Write;
        // Opening the preferences, the window and the first icon is slow, so they run in parallel.
        using var patience = new CancellationTokenSource(LongestWait);
        Task<Preferences> preferences = Task.Run(() => Preferences.Open(playerData.PathOf("preferences.db"), patience.Token));
        Task.Run(() => Sprites.WarmUp(runtime.Content));
        using PosixSignalRegistration terminated = QuitOn(PosixSignal.SIGTERM),
            interrupted = QuitOn(PosixSignal.SIGINT),
            hungUp = QuitOn(PosixSignal.SIGHUP);

        try
        {
            using var window = new GameWindow(Product, options.Width, options.Height);
            if (wait != null && !preferences.Wait(UnexplainedWait))
                PlayUntil(preferences, runtime, window, wait);
            if (runtime.Events.QuitRequested)
                return 0;

            runtime.Preferences = preferences.Result;
            Play(runtime, window, start, began);
            return 0;
        }
        catch (NoWindowException error)
        {
            Log.Error(error.Message);
            return Fail(error.Message);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return Fail($"The game stopped because of a fault. What happened is written in {logPath}.");
        }
        finally
        {
            // The last hooks of the game still write its files.
            runtime.Dispose();
            patience.Cancel();
            preferences.Result.Dispose();
        }

        int Fail(string message)
        {
            // Show no message box in an unattended run for a picture.
            if (options.Frames == null)
                GameWindow.ShowMessage(Product, message);
            return 1;
        }

        // Handles a termination signal like the window's close button. A second signal ends the process at once, so that a
        // program that hangs can be ended too.
        PosixSignalRegistration QuitOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = !runtime.Events.QuitRequested;
            runtime.Events.RequestQuit();
        });
    }

    /// <summary>Plays another game in the window until the task is done or the player leaves.</summary>
    private static void PlayUntil(Task task, Runtime runtime, GameWindow window, Action<Runtime> start)
    {
        using var other = new Runtime { PlayerData = runtime.PlayerData };
        other.LogSink.Written += runtime.LogSink.Write;
        other.BeforeHooks += () =>
        {
            if (task.IsCompleted || runtime.Events.QuitRequested)
                other.Events.RequestQuit();
        };
        Play(other, window, start, Stopwatch.GetTimestamp());
        if (!task.IsCompleted)
            runtime.Events.RequestQuit();
    }

    private static void Play(Runtime runtime, GameWindow window, Action<Runtime> start, long began)
    {
        AppEvents app = runtime.Events;
        using var renderer = new Renderer(window.Gl, runtime);
        using var sound = new SoundDevice(AudioMixer.Current, app);
        var events = new EventPump(runtime, window);
        var notifications = new TimedNotifications(DesktopNotifications.Show);
        runtime.Notifications = notifications;
        try
        {
            start(runtime);
            var pacer = new FramePacer(runtime);
            for (int frame = 1; frame <= (runtime.Options.Frames ?? int.MaxValue); frame++)
            {
                float seconds = pacer.NextFrame();
                events.Run();
                while (app.IsPaused && !app.QuitRequested)
                {
                    events.Wait();
                    notifications.ShowDue(DateTime.UtcNow);
                }

                notifications.ShowDue(DateTime.UtcNow);
                if (app.QuitRequested)
                    break;

                runtime.Step(seconds);
                while (pacer.NextUnseenFrame() is { } unseen)
                    runtime.Step(unseen);
                renderer.Render();
                if (frame == runtime.Options.Frames && runtime.Options.Picture is { } picture)
                    File.WriteAllBytes(picture, renderer.ReadPicture());
                window.Show();
                if (frame == 1)
                    AfterFirstFrame(runtime, window, began);
            }
        }
        finally
        {
            app.Quit();
        }
    }

    /// <summary>Start-up work that is deferred until the first frame is shown.</summary>
    private static void AfterFirstFrame(Runtime runtime, GameWindow window, long began)
    {
        Log.Info($"The first frame took {Stopwatch.GetElapsedTime(began).TotalSeconds:0.00} seconds.");
        using Stream? icon = runtime.Content.OpenStream("icons/tile.svg");
        if (icon != null)
            window.SetIcon(icon);
    }
}
