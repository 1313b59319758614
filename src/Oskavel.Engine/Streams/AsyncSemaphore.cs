namespace Oskavel.Engine.Streams;

/// <summary>
/// Lets in as many flows at a time as it has places; with one place it is a lock. A released place goes to the flow that has
/// waited longest, which goes on inside the call that releases it.
/// </summary>
public sealed class AsyncSemaphore(int places)
{
    private readonly Queue<Waiter> _waiters = new();

    public int FreePlaces { get; private set; } = places;

    /// <summary>Ends when a place is taken. A cancelled wait takes none.</summary>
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
