namespace Oskavel.Desktop;

/// <summary>Runs work on a thread of its own whose only purpose is that the runtime compiles its code. Disposing cancels it and waits.</summary>
internal sealed class WarmUp : IDisposable
{
    private readonly CancellationTokenSource _cancellation = new();
    private readonly Task _work;

    public WarmUp(Action<CancellationToken> work) => _work = Task.Factory.StartNew(() => work(_cancellation.Token), TaskCreationOptions.LongRunning);

    /// <summary>With fewer cores it would take its time from the window.</summary>
    public static bool IsWorthwhile => Environment.ProcessorCount > 2;

    public void Dispose()
    {
        _cancellation.Cancel();
        Task.WaitAny(_work); // Doesn't throw: the real game runs the same code, and reports its faults.
        _cancellation.Dispose();
    }
}
