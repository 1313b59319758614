using System.Diagnostics;
using Oskavel.Desktop;
using Oskavel.Engine.App;
using Oskavel.Game;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;

namespace Oskavel.Bench.Bounds;

/// <summary>
/// From the start of the process to the first frame (at most 1.5 seconds) and to a game that takes taps (at most 4, on two cores
/// 5.5), in the real window. The lower bound is the same window with nothing in it. Needs a desktop or a virtual screen.
/// </summary>
internal static class StartingTime
{
    /// <summary>The command with which this program runs itself for one start.</summary>
    public const string ChildCommand = "start-once";

    private const string EmptyWindow = "empty", WholeGame = "game", Ready = "ready";

    public static int Run()
    {
        var verdict = new Verdict();
        if (!Measure("Empty window", EmptyWindow, verdict, _ => { }))
            return 1;

        Measure("First start", WholeGame, verdict, _ => { });
        if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
        {
            using Process self = Process.GetCurrentProcess();
            nint cores = self.ProcessorAffinity; // A child gets that of its parent.
            self.ProcessorAffinity = TwoOf(cores);
            Measure("On two cores", WholeGame, verdict, _ => { }, longest: 5.5);
            self.ProcessorAffinity = cores;
        }

        Measure($"In level {LateGame.Level}", WholeGame, verdict, folder =>
        {
            using var game = new LateGame(folder);
            game.Play(LateGame.Level, turns: 40);
            game.World.Require<SaveManager>().SaveProgress();
        });
        Measure("On the map", WholeGame, verdict, folder =>
        {
            using var game = new LateGame(folder);
            game.Show(MainMenuStates.Map);
        });
        return verdict.ExitCode;
    }

    /// <summary>Runs in the child process.</summary>
    public static int RunOnce(string contents, string folder) => contents == EmptyWindow
        ? DesktopHost.Run(["--data", folder], runtime => Watch(runtime, isReady: () => true))
        : DesktopHost.Run(["--data", folder], StartGame, OskavelGame.CheckContent, OskavelGame.Rehearse);

    private static void StartGame(Runtime runtime)
    {
        OskavelGame.Start(runtime);
        Watch(runtime, isReady: () => runtime.World.Find<GameManager>()?.IsGameLoaded.Value == true);
    }

    private static void Watch(Runtime runtime, Func<bool> isReady)
    {
        int framesShown = 0;
        runtime.BeforeHooks += () =>
        {
            if (framesShown == 1)
                Report("first frame");
            if (framesShown++ == 0 || !isReady() || runtime.Events.QuitRequested)
                return;

            Report(Ready);
            runtime.Events.RequestQuit();
        };
    }

    private static nint TwoOf(nint cores)
    {
        nint first = cores & -cores, others = cores ^ first;
        return first | (others & -others);
    }

    private static void Report(string what) => Console.WriteLine($"{what}|{Environment.CpuUsage.TotalTime.TotalSeconds:F2}");

    /// <returns>False where no window can be opened. The game says what it needs.</returns>
    private static bool Measure(string name, string contents, Verdict verdict, Action<string> prepare, double longest = 4)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("oskavel-bench-");
        prepare(folder.FullName);
        var watch = Stopwatch.StartNew();
        using Process child = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [ChildCommand, contents, folder.FullName])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Task<string> log = child.StandardError.ReadToEndAsync();
        Console.Write($"{name,-12}:");
        List<string> late = [];
        while (child.StandardOutput.ReadLine()?.Split('|') is [string what, string processorTime])
        {
            double seconds = watch.Elapsed.TotalSeconds;
            Console.Write($" {what} after {seconds:F2} s ({processorTime} s of processor time);");
            if (contents == WholeGame && seconds > (what == Ready ? longest : 1.5))
                late.Add(what);
        }

        child.WaitForExit();
        folder.Delete(recursive: true);
        Console.WriteLine(child.ExitCode == 0 ? "" : $" {log.Result.Trim()}");
        verdict.Expect(late.Count == 0, $"{name}: {string.Join(" and ", late)} came too late");
        return child.ExitCode == 0;
    }
}
