using Oskavel.Engine.App;

namespace Oskavel.Engine.Streams;

/// <summary>
/// One waiting flow. Each has a task of its own, because a shared one wakes only its first waiter inside the call that
/// completes it. Ending a wait twice is harmless.
/// </summary>
/// <remarks>
/// A cancelled token wakes the flows that wait for it last one first. So the first one woken goes through all waits of the game
/// and ends those whose token is cancelled in the order in which they began. Waits under a linked token source end when that
/// source is notified of the cancellation.
/// </remarks>
internal class Waiter
{
    private readonly TaskCompletionSource _source = new();
    private readonly CancellationToken _token;
    private readonly CancellableWaits? _waits;
    private readonly LinkedListNode<Waiter>? _place;
    private readonly CancellationTokenRegistration _registration;

    public Waiter(CancellationToken token)
    {
        if (!token.CanBeCanceled)
            return;

        if (token.IsCancellationRequested)
        {
            _source.SetCanceled(token);
            return;
        }

        _token = token;
        _waits = Runtime.Current.Static<CancellableWaits>();
        lock (_waits)
            _place = _waits.AddLast(this);
        _registration = token.UnsafeRegister(static waits => CancelInOrder((CancellableWaits)waits!), _waits);
    }

    public Task Task => _source.Task;

    /// <summary>The flow continues inside this call. Returns false if the wait had already ended.</summary>
    public bool TryFinish()
    {
        Leave();
        return _source.TrySetResult();
    }

    public bool TryFail(Exception error)
    {
        Leave();
        return _source.TrySetException(error);
    }

    private static void CancelInOrder(CancellableWaits waits)
    {
        Waiter[] cancelled;
        lock (waits)
            cancelled = [.. waits.Where(static waiter => waiter._token.IsCancellationRequested)];
        foreach (Waiter waiter in cancelled)
        {
            waiter.Leave();
            waiter._source.TrySetCanceled(waiter._token);
        }
    }

    private void Leave()
    {
        if (_place == null)
            return;

        _registration.Unregister();
        lock (_waits!)
        {
            if (_place.List != null)
                _waits.Remove(_place);
        }
    }

    /// <summary>Locked, because a token may be cancelled by a timer of another thread.</summary>
    private sealed class CancellableWaits : LinkedList<Waiter>;
}
