using System.Diagnostics;
using Oskavel.Engine.App;
using static SDL.SDL3;

namespace Oskavel.Desktop.Window;

/// <summary>Keeps the frames at the rate that the game aims at, and measures how long each took.</summary>
internal sealed class FramePacer(Runtime runtime)
{
    // Caps the frame time, so that the game doesn't jump ahead after a long stall.
    private const double LongestFrame = 0.25;

    private double _last = Now - 1.0 / 60;
    private double _due;
    private DateTime _lastDate = runtime.Clock.UtcNow;

    private static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>Waits until the next frame is due, and returns the seconds since the last one.</summary>
    public float NextFrame()
    {
        if (runtime.Options.Frames != null)
            return 1f / 60;

        double period = 1.0 / runtime.TargetFrameRate;
        double now = Now;
        // Swapping buffers waits for the display. If that gives about the target rate, it is smoother than sleeping.
        if (now < _due - 0.15 * period)
        {
            SDL_DelayNS((ulong)((_due - now) * 1e9));
            now = Now;
            _due += period;
        }
        else
        {
            _due = now + period;
        }

        return TimePassed(now);
    }

    /// <summary>
    /// While the game loads behind a loading screen, many frames run for each one that is drawn. Returns the seconds since the
    /// last frame, or null when it is time to draw.
    /// </summary>
    public float? NextUnseenFrame()
    {
        double now = Now;
        return runtime.IsBuilding && runtime.Options.Frames == null && now < _due ? TimePassed(now) : null;
    }

    private float TimePassed(double now)
    {
        float passed = (float)Math.Min(now - _last, LongestFrame);
        _last = now;

        // The date advances even while the game is paused or the machine sleeps.
        DateTime date = DateTime.UtcNow;
        runtime.Clock.SetUtcNow(runtime.Clock.UtcNow + (date - _lastDate) - TimeSpan.FromSeconds(passed));
        _lastDate = date;
        return passed;
    }
}
