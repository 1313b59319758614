/*
 * Runs an action once and returns the wall-clock time it took, in fractional milliseconds.
 */
using System.Diagnostics;

namespace Oskavel.Bench.Bounds;

internal static class Timing
{
    public static double Milliseconds(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
