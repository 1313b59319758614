namespace Oskavel.Engine.App;

/// <summary>
/// Keeps async flows on the main thread. A task completed there continues inside the completing call; a task completed by a
/// worker thread continues at the start of the next frame.
/// </summary>
internal sealed class MainThread : SynchronizationContext
{
    private readonly Lock _lock = new();
    private List<(SendOrPostCallback Callback, object? State)> _posted = [];
    private List<(SendOrPostCallback Callback, object? State)> _running = [];

    public override void Post(SendOrPostCallback callback, object? state)
    {
        lock (_lock)
            _posted.Add((callback, state));
    }

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (Current != this)
            throw new InvalidOperationException("A worker thread posts to the main thread; it never waits for it.");
        callback(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    public void RunPosted()
    {
        lock (_lock)
        {
            if (_posted.Count == 0)
                return;
            (_posted, _running) = (_running, _posted);
        }

        foreach ((SendOrPostCallback callback, object? state) in _running)
        {
            try
            {
                callback(state);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }

        _running.Clear();
    }
}
