namespace Oskavel.Desktop;

/// <summary>
/// Runs work on a thread of its own whose only purpose is that the runtime compiles its code. It begins at once where that takes no time
/// from the window, and else with <see cref="Begin"/>. Disposing cancels it and waits.
/// </summary>
internal sealed class WarmUp : IDisposable
{
    private readonly CancellationTokenSource _cancellation = new();
    private readonly Action<CancellationToken> _work;
    private Task? _running;

    public WarmUp(Action<CancellationToken> work)
    {
        _work = work;
        if (Environment.ProcessorCount > 2)
            Begin();
    }

    /// <summary>A single core would do everything twice.</summary>
    public static bool IsWorthwhile => Environment.ProcessorCount > 1;

    public void Begin() => _running ??= Task.Factory.StartNew(() => _work(_cancellation.Token), TaskCreationOptions.LongRunning);

    public void Dispose()
    {
        _cancellation.Cancel();
        if (_running != null)
            Task.WaitAny(_running); // Doesn't throw: the real game runs the same code, and reports its faults.
        _cancellation.Dispose();
    }
}
