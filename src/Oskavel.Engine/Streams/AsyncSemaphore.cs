namespace Oskavel.Engine.Streams;

/// <summary>
/// An async semaphore for flows; with one place it is a lock. A released place goes to the flow that has waited longest, which
/// continues inside the releasing call.
/// </summary>
public sealed class AsyncSemaphore(int places)
{
    private readonly Queue<Waiter> _waiters = new();

    public int FreePlaces { get; private set; } = places;

    /// <summary>Completes when a place is acquired. A cancelled wait acquires nothing.</summary>
    public Task WaitAsync(CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);

        if (FreePlaces > 0)
        {
            FreePlaces--;
            return Task.CompletedTask;
        }

        var waiter = new Waiter(token);
        _waiters.Enqueue(waiter);
        return waiter.Task;
    }

    public void Release()
    {
        while (_waiters.TryDequeue(out Waiter? waiter))
        {
            if (waiter.TryFinish())
                return;
        }

        FreePlaces++;
    }
}
