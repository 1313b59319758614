/*
 * Adds two commands to the console that share its kept log entries and its frame times as text
 * files. Each command builds its text first, then starts the sharing without waiting for it.
 * Report awaits the outcome and logs it.
 */
using System.Text;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;

namespace Oskavel.Game.DevTools.Menu.Debugging;

/// <summary>The console's commands, which write what it has kept to a file and share it.</summary>
public static class DebugConsoleExt
{
    private static readonly int[] Quantiles = [1, 2, 5, 10, 20, 30, 50, 80, 90, 95];

    public static void Init()
    {
        // Both share a category and priority, and the sort is stable, so they appear in the order
        // added here.
        DebugConsole.Instance.AddOption("Share Logs", ShareLogs, "Default", 0);
        DebugConsole.Instance.AddOption("Share FPS Stats", ProfilerSnapshot, "Default", 0);
    }

    /// <summary>The beginning of a shared file's name.</summary>
    public static string GetFileName() => $"{AppInfo.Product}_{AppInfo.Version}_{Runtime.Current.Clock.UtcNow.ToLocalTime():yyyyMMddHHmmssfff}";

    public static void ShareLogs()
    {
        // Takes every kept entry, whatever level the window is filtered to.
        string text = string.Concat(DebugConsole.Instance.Capture.GetEntries().Select(entry =>
            $"{(entry.Level == LogLevel.Info ? "Log" : entry.Level)}: {entry.Message}\n{entry.StackTrace}\n\n"));
        TaskUtils.AvoidUnobserved(Report(
            "Log", FileSharing.Share($"{GetFileName()}_logs.txt", text, "Oskavel Logs", "Please find the Oskavel logs attached.")));
    }

    public static void ProfilerSnapshot()
    {
        string text = DescribeFrameRate(DebugConsole.Instance.Profiler);
        TaskUtils.AvoidUnobserved(Report(
            "FPS Stats", FileSharing.Share($"{GetFileName()}_fps_stats.txt", text, "FPS Stats", "Please find the FPS Stats attached.")));
    }

    /// <summary>The average frame rate, then quantiles from the fastest frames to the slowest, if any frame took time.</summary>
    public static string DescribeFrameRate(FrameProfiler profiler)
    {
        // This inverts the mean time: frames of 0.01 s and 0.03 s give 50, not the mean of their
        // rates.
        float average = profiler.AverageFrameTime;
        StringBuilder text = new StringBuilder("Oska Vel FPS Stats\n").AppendLine($"Avg: {(average > 0 ? 1 / average : 0):F2}");
        // Frames of zero time are left out, as their rate would be infinite; the average above
        // still counts them.
        float[] times = [.. profiler.FrameTimes.Where(time => time > 0).Order()];
        // Times ascend, so a higher q means a slower frame. For 600 times, q95 takes index 599 *
        // 95 / 100 = 569.
        foreach (int q in times.Length > 0 ? Quantiles : [])
            text.AppendLine($"q{q}: {1 / times[(times.Length - 1) * q / 100]:F2}");
        return text.ToString();
    }

    private static async Task Report(string kind, Task<bool> sharing)
    {
        if (await sharing)
            Log.Info($"{kind} file shared successfully.");
        else
            Log.Error($"{kind} file does not exist!");
    }
}
