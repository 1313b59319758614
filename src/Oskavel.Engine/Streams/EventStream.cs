using R3;

namespace Oskavel.Engine.Streams;

/// <summary>
/// Events that are delivered inside the call that raises them, in the order of subscription. A subscriber may raise, subscribe
/// and unsubscribe from its callback: one that subscribes during an event receives the next one. Exceptions of subscribers
/// reach the caller after all subscribers have been called, and the subscriptions stay active.
/// </summary>
public sealed class EventStream<T> : Observable<T>, IDisposable
{
    private readonly List<Subscription?> _subscriptions = [];
    private int _rounds;
    private long _told;
    private bool _hasGaps;

    internal bool IsDisposed { get; private set; }

    public void Raise(T value)
    {
        using (new Notification())
            Tell(value);
    }

    /// <summary>Completes the subscribers, and later ones at once. Events raised afterwards are dropped.</summary>
    public void Dispose()
    {
        using (new Notification())
            Complete();
    }

    /// <summary>Raises inside a notification that the caller has begun, where no observer throws.</summary>
    internal void Tell(T value)
    {
        int count = _subscriptions.Count;
        long number = ++_told;
        _rounds++;
        for (int i = 0; i < count; i++)
        {
            if (_subscriptions[i] is { } subscription && (number == _told || !subscription.OnlyNewest))
                subscription.Observer.OnNext(value);
        }

        EndRound();
    }

    /// <summary>Disposes inside a notification that the caller has begun.</summary>
    internal void Complete()
    {
        IsDisposed = true;
        _rounds++;
        for (int i = 0; i < _subscriptions.Count; i++)
            _subscriptions[i]?.Observer.OnCompleted();
        EndRound();
    }

    /// <param name="onlyNewest">Leaves out an event when a subscriber before this one has answered it with another.</param>
    internal IDisposable Attach(Observer<T> observer, bool onlyNewest)
    {
        if (IsDisposed)
            return Disposable.Empty;

        var subscription = new Subscription(this, observer, onlyNewest);
        _subscriptions.Add(subscription);
        return subscription;
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (IsDisposed)
            observer.OnCompleted();
        return Attach(observer, onlyNewest: false);
    }

    private void EndRound()
    {
        if (--_rounds > 0 || !_hasGaps)
            return;

        _subscriptions.RemoveAll(static subscription => subscription is null);
        _hasGaps = false;
    }

    private void Remove(Subscription subscription)
    {
        int index = _subscriptions.IndexOf(subscription);
        if (index < 0)
            return;

        if (_rounds == 0)
        {
            _subscriptions.RemoveAt(index);
            return;
        }

        _subscriptions[index] = null; // Notifications in progress rely on the indices of the other subscriptions.
        _hasGaps = true;
    }

    private sealed class Subscription(EventStream<T> stream, Observer<T> observer, bool onlyNewest) : IDisposable
    {
        public Observer<T> Observer => observer;

        public bool OnlyNewest => onlyNewest;

        public void Dispose() => stream.Remove(this);
    }
}
