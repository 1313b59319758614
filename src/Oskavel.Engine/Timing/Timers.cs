using Oskavel.Engine.App;

namespace Oskavel.Engine.Timing;

/// <summary>
/// Calls back after a time: always on a later frame, never inside the call that asks. Runs on game time, or on real
/// time where asked, until it is disposed.
/// </summary>
public sealed class Timers : IFrameSystem
{
    private readonly Clock _clock;
    private readonly PriorityQueue<Timer, (double Due, long Number)> _game = new();
    private readonly PriorityQueue<Timer, (double Due, long Number)> _real = new();
    private long _number;

    internal Timers(Clock clock) => _clock = clock;

    public IDisposable After(float seconds, Action action, bool realTime = false) =>
        Start(seconds, float.NaN, action, realTime);

    /// <summary>First after one period, then after each.</summary>
    public IDisposable Every(float period, Action action, bool realTime = false) =>
        Start(period, period, action, realTime);

    /// <summary>First after a delay, then after each period.</summary>
    public IDisposable Every(float period, float firstDelay, Action action) => Start(firstDelay, period, action, realTime: false);

    private Timer Start(float delay, float period, Action action, bool realTime)
    {
        var timer = new Timer(action, period, _clock.Frame);
        // NaN counts as 0 too: it would sort first in the queue and never be due.
        (realTime ? _real : _game).Enqueue(timer, (_clock.Now(realTime) + (delay > 0f ? delay : 0f), _number++));
        return timer;
    }

    void IFrameSystem.Step()
    {
        Run(_game, _clock.ExactTime);
        Run(_real, _clock.ExactRealTime);
    }

    private void Run(PriorityQueue<Timer, (double Due, long Number)> queue, double now)
    {
        // A rounding error of the summed frame times must not cost a whole frame.
        const double Nearly = 1e-6;
        List<(Timer Timer, double Due)>? early = null;

        while (queue.TryPeek(out Timer? timer, out (double Due, long Number) key) && key.Due <= now + Nearly)
        {
            queue.Dequeue();
            if (timer.Action == null)
                continue;

            if (timer.BornInFrame == _clock.Frame)
            {
                (early ??= []).Add((timer, key.Due));
                continue;
            }

            Action action = timer.Action;
            if (float.IsNaN(timer.Period))
                timer.Dispose();
            else if (timer.Period > 0)
                queue.Enqueue(timer, (key.Due + timer.Period, _number++));
            else
            {
                timer.BornInFrame = _clock.Frame;
                queue.Enqueue(timer, (key.Due, _number++));
            }

            Guard.Call(action);
        }

        if (early == null)
            return;
        foreach ((Timer timer, double due) in early)
            queue.Enqueue(timer, (due, _number++));
    }

    private sealed class Timer(Action action, float period, int frame) : IDisposable
    {
        public Action? Action { get; private set; } = action;
        public float Period { get; } = period;
        public int BornInFrame { get; set; } = frame;

        public void Dispose() => Action = null;
    }
}
