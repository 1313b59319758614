using System.Diagnostics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.App;

namespace Oskavel.Bench;

/// <summary>Waits with a limit, so that a benchmark whose game is stuck fails instead of running for ever.</summary>
internal static class Stepping
{
    private static readonly TimeSpan MostTimeToWait = TimeSpan.FromMinutes(2);

    /// <summary>Plays frames of so many seconds until the condition holds.</summary>
    public static void StepUntil(
        this Runtime runtime, Func<bool> condition, float seconds = 1f / 60, [CallerArgumentExpression(nameof(condition))] string awaited = "") =>
        RepeatUntil(condition, () => runtime.Step(seconds), awaited);

    /// <summary>The limit is real time, because loading waits for worker threads.</summary>
    public static void RepeatUntil(Func<bool> condition, Action act, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        long start = Stopwatch.GetTimestamp();
        while (!condition())
        {
            if (Stopwatch.GetElapsedTime(start) > MostTimeToWait)
                throw new TimeoutException($"Waited {MostTimeToWait} in vain for: {awaited}");
            act();
        }
    }
}
