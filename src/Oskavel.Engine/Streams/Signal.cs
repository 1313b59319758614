namespace Oskavel.Engine.Streams;

/// <summary>
/// Flows wait here until it is raised. They go on inside that call, in the order in which they began to wait; one that waits
/// again waits for the next time.
/// </summary>
public sealed class Signal
{
    private List<Waiter> _waiters = [];

    public Task WaitAsync(CancellationToken token = default)
    {
        _waiters.RemoveAll(static waiter => waiter.Task.IsCompleted);
        var waiter = new Waiter(token);
        _waiters.Add(waiter);
        return waiter.Task;
    }

    public void Raise()
    {
        List<Waiter> waiters = _waiters;
        _waiters = [];
        foreach (Waiter waiter in waiters)
            waiter.TryFinish();
    }
}
