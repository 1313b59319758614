using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Timing;

/// <summary>What an asynchronous flow waits for. It goes on inside the frame, on the main thread, in the order of waiting.</summary>
public sealed class FrameWaits : IFrameSystem
{
    private readonly Clock _clock;
    private readonly List<FrameWaiter> _waiters = [];
    private readonly List<FrameWaiter> _endOfFrame = [];

    internal FrameWaits(Clock clock) => _clock = clock;

    public Task NextFrame(CancellationToken token = default) => Frames(1, token);

    public Task Frames(int count, CancellationToken token = default)
    {
        int frame = _clock.Frame + Math.Max(1, count);
        return Add(_waiters, () => _clock.Frame >= frame, token);
    }

    public Task EndOfFrame(CancellationToken token = default) => Add(_endOfFrame, null, token);

    /// <summary>The condition is checked once a frame, for the first time on the next one.</summary>
    public Task Until(Func<bool> condition, CancellationToken token = default) => Add(_waiters, condition, token);

    /// <summary>Never completes synchronously, even for zero seconds.</summary>
    public Task Seconds(float seconds, bool realTime = false, CancellationToken token = default)
    {
        double due = _clock.Now(realTime) + seconds - 1e-6;
        return Add(_waiters, () => _clock.Now(realTime) >= due, token);
    }

    private Task Add(List<FrameWaiter> waiters, Func<bool>? condition, CancellationToken token)
    {
        var waiter = new FrameWaiter(condition, _clock.Frame, token);
        waiters.Add(waiter);
        return waiter.Task;
    }

    void IFrameSystem.Step() => Run(_waiters, onlyOlder: true);

    internal void EndFrame() => Run(_endOfFrame, onlyOlder: false);

    private void Run(List<FrameWaiter> waiters, bool onlyOlder)
    {
        // Resumed flows may wait again during the loop: those are appended beyond this frame's count.
        int count = waiters.Count;
        if (count == 0)
            return;

        for (int i = 0; i < count; i++)
        {
            FrameWaiter waiter = waiters[i];
            if (!waiter.Task.IsCompleted && (!onlyOlder || waiter.BornInFrame < _clock.Frame))
                waiter.Ask();
        }

        waiters.RemoveAll(static waiter => waiter.Task.IsCompleted);
    }

    private sealed class FrameWaiter(Func<bool>? condition, int frame, CancellationToken token) : Waiter(token)
    {
        public int BornInFrame { get; } = frame;

        public void Ask()
        {
            try
            {
                if (condition != null && !condition())
                    return;
            }
            catch (Exception error)
            {
                TryFail(error);
                return;
            }

            TryFinish();
        }
    }
}
