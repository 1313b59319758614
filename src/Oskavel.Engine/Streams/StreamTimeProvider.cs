/*
 * Gives R3 its timestamps and timers from the current Runtime's clock and Timers, in game or real
 * time. A Timer wraps at most one running entry of Timers, replaced by each Change, and invokes
 * its callback inside a Notification. Dates always follow real time, whichever kind was chosen.
 */
using Oskavel.Engine.App;

namespace Oskavel.Engine.Streams;

/// <summary>The clock of the game that runs on the calling thread, in the form in which R3 reads time.</summary>
internal sealed class StreamTimeProvider(bool isRealTime) : TimeProvider
{
    /// <summary>Coarse enough to swallow the rounding errors of summed frame times.</summary>
    public override long TimestampFrequency => 100_000;

    public override DateTimeOffset GetUtcNow() => Runtime.Current.Clock.UtcNow;

    /// <summary>
    /// Rounded to whole ticks: 1.5 seconds give 150000.
    /// </summary>
    public override long GetTimestamp() => (long)Math.Round(Runtime.Current.Clock.Now(isRealTime) * TimestampFrequency);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(() => callback(state), isRealTime);
        timer.Change(dueTime, period);
        return timer;
    }

    private sealed class Timer(Action action, bool isRealTime) : ITimer
    {
        private IDisposable? _running;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // The old schedule must end first, or both would call back. An infinite due time then
            // leaves the timer stopped.
            Dispose();
            if (dueTime == period && period > TimeSpan.Zero)
                Repeat(period);
            else if (dueTime != Timeout.InfiniteTimeSpan)
                _running = Runtime.Current.Timers.After((float)dueTime.TotalSeconds, () => TellFirst(period), isRealTime);
            return true;
        }

        public void Dispose() => _running?.Dispose();

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void TellFirst(TimeSpan period)
        {
            // Repeats before telling, so that a callback that changes or disposes the timer acts
            // on the new schedule. Due 1 and period 3 tell at about 1, 4 and 7 seconds.
            if (period > TimeSpan.Zero)
                Repeat(period);
            Tell();
        }

        private void Repeat(TimeSpan period) =>
            _running = Runtime.Current.Timers.Every((float)period.TotalSeconds, Tell, isRealTime);

        private void Tell()
        {
            using (new Notification())
                action();
        }
    }
}
