using Oskavel.Engine.App;

namespace Oskavel.Engine.Timing;

/// <summary>What an asynchronous flow waits for. It goes on inside the frame, on the main thread, in the order of waiting.</summary>
public sealed class FrameWaits : IFrameSystem
{
    private readonly Clock _clock;
    private readonly List<Waiter> _waiters = [];
    private readonly List<Waiter> _endOfFrame = [];

    internal FrameWaits(Clock clock) => _clock = clock;

    public Task NextFrame(CancellationToken token = default) => Frames(1, token);

    public Task Frames(int count, CancellationToken token = default)
    {
        int frame = _clock.Frame + Math.Max(1, count);
        return Add(_waiters, () => _clock.Frame >= frame, token);
    }

    public Task EndOfFrame(CancellationToken token = default) => Add(_endOfFrame, null, token);

    /// <summary>Asked once a frame, for the first time on the next one.</summary>
    public Task Until(Func<bool> condition, CancellationToken token = default) => Add(_waiters, condition, token);

    /// <summary>Never ends inside the call, also with no time to wait.</summary>
    public Task Seconds(float seconds, bool realTime = false, CancellationToken token = default)
    {
        double due = (realTime ? _clock.ExactRealTime : _clock.ExactTime) + seconds - 1e-6;
        return Add(_waiters, () => (realTime ? _clock.ExactRealTime : _clock.ExactTime) >= due, token);
    }

    private Task Add(List<Waiter> waiters, Func<bool>? condition, CancellationToken token)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);

        var waiter = new Waiter(condition, _clock.Frame);
        waiters.Add(waiter);
        if (token.CanBeCanceled)
            waiter.WatchFor(token);
        return waiter.Task;
    }

    void IFrameSystem.Step() => Run(_waiters, onlyOlder: true);

    internal void EndFrame() => Run(_endOfFrame, onlyOlder: false);

    private void Run(List<Waiter> waiters, bool onlyOlder)
    {
        // Flows that go on may wait anew while the list is walked: those come behind the count of this frame.
        int count = waiters.Count;
        if (count == 0)
            return;

        for (int i = 0; i < count; i++)
        {
            Waiter waiter = waiters[i];
            if (!waiter.Task.IsCompleted && (!onlyOlder || waiter.BornInFrame < _clock.Frame))
                waiter.TryFinish();
        }

        waiters.RemoveAll(static waiter => waiter.Task.IsCompleted);
    }

    private sealed class Waiter(Func<bool>? condition, int frame) : TaskCompletionSource
    {
        private CancellationTokenRegistration _registration;

        public int BornInFrame { get; } = frame;

        public void WatchFor(CancellationToken token) =>
            _registration = token.UnsafeRegister(
                static (waiter, token) => ((Waiter)waiter!).TrySetCanceled(token), this);

        public void TryFinish()
        {
            try
            {
                if (condition != null && !condition())
                    return;
            }
            catch (Exception error)
            {
                _registration.Dispose();
                TrySetException(error);
                return;
            }

            _registration.Dispose();
            TrySetResult();
        }
    }
}
