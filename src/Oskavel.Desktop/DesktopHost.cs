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

    /// <summary>How long the start, and later the end, waits for preferences that another program is using.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    /// <summary>How long the window may be empty before it says what it waits for.</summary>
    private static readonly TimeSpan UnexplainedWait = TimeSpan.FromSeconds(1);

    /// <summary>Runs until the player leaves, and returns the program's exit code.</summary>
    /// <param name="checkContent">Runs on another thread while the window opens. The game doesn't start where it throws.</param>
    /// <param name="rehearse">
    /// Runs on another thread while the window opens, or with two cores once it is open, so that the code of the start is compiled when it
    /// is needed.
    /// </param>
    /// <param name="waitToBegin">Starts what the window shows while another program is using the player's preferences.</param>
    /// <param name="waitToEnd">The same when the player has left and the last changes are still to be stored.</param>
    public static int Run(
        IEnumerable<string> arguments,
        Action<Runtime> start,
        Action<ContentFiles>? checkContent = null,
        Action<CancellationToken>? rehearse = null,
        Action<Runtime>? waitToBegin = null,
        Action<Runtime>? waitToEnd = null)
    {
        Terminal.Join();
        try
        {
            LaunchOptions options = LaunchOptions.Parse(arguments);
            if (!options.IsHelpWanted)
                return Run(options, start, checkContent, rehearse, waitToBegin, waitToEnd);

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
        LaunchOptions options,
        Action<Runtime> start,
        Action<ContentFiles>? checkContent = null,
        Action<CancellationToken>? rehearse = null,
        Action<Runtime>? waitToBegin = null,
        Action<Runtime>? waitToEnd = null)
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
        var closing = new Lazy<Task>(() => Task.Run(Close));
        ContentFiles content = runtime.Content;
        Task checking = Task.Run(() => checkContent?.Invoke(content));
        Task.Run(() => Sprites.WarmUp(content));
        using PosixSignalRegistration terminated = QuitOn(PosixSignal.SIGTERM),
            interrupted = QuitOn(PosixSignal.SIGINT),
            hungUp = QuitOn(PosixSignal.SIGHUP);

        try
        {
            using var window = new GameWindow(Product, options.Width, options.Height, isEnlarged: !options.IsSizeGiven);
            checking.GetAwaiter().GetResult();
            bool isLeft = waitToBegin != null
                && !preferences.Wait(UnexplainedWait)
                && !PlayUntil(preferences, runtime, window, waitToBegin, canBeLeft: true);
            if (isLeft || runtime.Events.QuitRequested)
                return 0;

            runtime.Preferences = preferences.Result;
            Play(runtime, window, start, () => runtime.Events.QuitRequested, began, warmUp);
            runtime.EndScenes();
            if (waitToEnd != null && runtime.Preferences.Fault == PreferencesFault.InUse)
                PlayUntil(closing.Value, runtime, window, waitToEnd, canBeLeft: false);
            return 0;
        }
        catch (Exception error) when (error is NoWindowException or ContentException)
        {
            Log.Error(error.Message);
            if (runtime.Events.QuitRequested)
                return 1; // A message would keep the game from ending.

            runtime.Events.RequestQuit(); // So the first signal closes the message.
            return Fail(error.Message);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return Fail($"The game stopped because of a fault. What happened is written in {logPath}.");
        }
        finally
        {
            runtime.EndScenes();
            patience.Cancel();
            closing.Value.Wait();
            runtime.Dispose();
        }

        void Close()
        {
            using var lastPatience = new CancellationTokenSource(LongestWait);
            preferences.Result.Close(lastPatience.Token);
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

    /// <summary>Plays another game in the window until the task is done.</summary>
    /// <param name="canBeLeft">It also ends when the player leaves.</param>
    /// <returns>Whether the task is done.</returns>
    private static bool PlayUntil(Task task, Runtime runtime, GameWindow window, Action<Runtime> start, bool canBeLeft)
    {
        using var other = new Runtime { PlayerData = runtime.PlayerData };
        other.LogSink.Written += runtime.LogSink.Write;
        Play(other, window, start, IsOver, Stopwatch.GetTimestamp());
        return task.IsCompleted;

        bool IsOver() => task.IsCompleted || (canBeLeft && (other.Events.QuitRequested || runtime.Events.QuitRequested));
    }

    private static void Play(Runtime runtime, GameWindow window, Action<Runtime> start, Func<bool> isOver, long began, WarmUp? warmUp = null)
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
                while (app.IsPaused && !isOver())
                {
                    events.Wait();
                    notifications.ShowDue(DateTime.UtcNow);
                }

                notifications.ShowDue(DateTime.UtcNow);
                if (isOver())
                    break;

                runtime.Step(seconds);
                while (pacer.NextUnseenFrame() is { } unseen)
                    runtime.Step(unseen);
                renderer.Render();
                if (frame == runtime.Options.Frames && runtime.Options.Picture is { } picture)
                    File.WriteAllBytes(picture, renderer.ReadPicture());
                window.Show();
                if (frame == 1)
                    AfterFirstFrame(runtime, window, began, warmUp);
            }
        }
        finally
        {
            app.Quit();
        }
    }

    /// <summary>Start-up work that is deferred until the first frame is shown.</summary>
    private static void AfterFirstFrame(Runtime runtime, GameWindow window, long began, WarmUp? warmUp)
    {
        warmUp?.Begin();
        Log.Info($"The first frame took {Stopwatch.GetElapsedTime(began).TotalSeconds:0.00} seconds.");
        using Stream? icon = runtime.Content.OpenStream("icons/tile.svg");
        if (icon != null)
            window.SetIcon(icon);
    }
}
