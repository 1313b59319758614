using R3;

namespace Oskavel.Engine.Streams;

/// <summary>A <see cref="ReactiveValue{T}"/> as a read-only view: it can be read and subscribed to.</summary>
public abstract class ReadOnlyReactiveValue<T> : Observable<T>
{
    private readonly EventStream<T> _changes = new();
    private readonly IEqualityComparer<T> _comparer;
    private T _before;

    private protected ReadOnlyReactiveValue(T value, IEqualityComparer<T>? comparer)
    {
        Value = _before = value;
        _comparer = comparer ?? EqualityComparer<T>.Default;
    }

    public T Value { get; private set; }

    /// <summary>R3's extension method, also for files that use nothing else of R3.</summary>
    public IDisposable Subscribe(Action<T> onNext) => ObservableSubscribeExtensions.Subscribe(this, onNext);

    /// <summary>
    /// Every change as the pair of values before and after it, the first at the first change. One that another subscriber has
    /// replaced within the same call is told as well, after the newer one. So pair first, then select.
    /// </summary>
    public Observable<(T Previous, T Current)> Pairwise() => _changes.Select(this, static (current, value) => (value._before, current));

    /// <summary>Sets the value inside a notification that the caller has begun.</summary>
    internal void Change(T value)
    {
        if (_comparer.Equals(Value, value))
            return;

        T outerBefore = _before;
        _before = Value;
        Value = value;
        _changes.Tell(value);
        _before = outerBefore;
    }

    /// <summary>Completes the subscribers inside a notification that the caller has begun.</summary>
    internal void Complete() => _changes.Complete();

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        // Attached first, so that the subscriber also receives a change that it makes on receiving the current value.
        IDisposable subscription = _changes.Attach(observer, onlyNewest: true);
        try
        {
            using (new Notification())
            {
                observer.OnNext(Value);
                if (_changes.IsDisposed)
                    observer.OnCompleted();
            }
        }
        catch
        {
            subscription.Dispose();
            throw;
        }

        return subscription;
    }
}
