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

    /// <summary>
    /// For whoever shows or keeps the state: never tells an older value after a newer one. Behind other operators than
    /// <see cref="Select{TResult}"/>, such as Where, a subscriber also receives the values that the state only passes through.
    /// </summary>
    public IDisposable Subscribe(Action<T> onNext) => ObservableSubscribeExtensions.Subscribe(this, value =>
    {
        if (_comparer.Equals(value, Value)) // Otherwise another subscriber has set it again, and all have received that.
            onNext(value);
    });

    /// <summary>Another view of the state, which follows it as it is now.</summary>
    public Observable<TResult> Select<TResult>(Func<T, TResult> selector) => ObservableExtensions.Select(this, _ => selector(Value));

    /// <summary>
    /// Every change as the pair of values before and after it, the first at the first change. R3's operator of this name
    /// pairs what arrived one after the other, which is something else when a subscriber has set the value again.
    /// So pair first, then select.
    /// </summary>
    public Observable<(T Previous, T Current)> Pairwise() =>
        this.Skip(1).Select(this, static (current, value) => (value._before, current));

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
        IDisposable subscription = _changes.Attach(observer);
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
