using System.Diagnostics;

namespace Oskavel.Engine.Timing;

/// <summary>The one clock: game time, which can be slowed or stopped, and real time, which goes on.</summary>
public sealed class Clock
{
    private DateTime _utcStart = DateTime.UtcNow;
    private double _time;
    private double _realTime;
    private float _scale = 1f;

    /// <summary>Frames played so far; the first is 1.</summary>
    public int Frame { get; private set; }

    /// <summary>Game time of this frame and since the last one, in seconds.</summary>
    public float Time => (float)_time;
    public float DeltaTime { get; private set; }

    public float RealTime => (float)_realTime;
    public float RealDeltaTime { get; private set; }

    /// <summary>Exact seconds since the start, for what must stay exact over a long day.</summary>
    public double ExactTime => _time;
    public double ExactRealTime => _realTime;

    /// <summary>The machine's own time, which also runs within a frame: for measuring speed, never for a rule of the game.</summary>
    public static double MachineMilliseconds => Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    /// <summary>The exact time of one of the two kinds.</summary>
    internal double Now(bool realTime) => realTime ? _realTime : _time;

    /// <summary>1 is normal; 0 stops game time but not frames.</summary>
    public float Scale
    {
        get => _scale;
        set => _scale = Math.Max(0f, value);
    }

    public DateTime UtcNow => _utcStart.AddSeconds(_realTime);

    /// <summary>Sets the date and time, from a test or from the system clock.</summary>
    public void SetUtcNow(DateTime now) => _utcStart = now.AddSeconds(-_realTime);

    internal void Advance(float seconds)
    {
        Frame++;
        RealDeltaTime = seconds;
        DeltaTime = seconds * Scale;
        _realTime += RealDeltaTime;
        _time += DeltaTime;
    }
}
