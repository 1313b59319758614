using Oskavel.Engine.Streams;
using R3;

// Not the namespace of its folder: the compiler looks through the namespaces around a piece of code before it turns to the
// file's using directives. So all of Oskavel finds this CombineLatest, and not the one of R3.
namespace Oskavel;

/// <summary>
/// Combines the latest values of several streams as they are now, as soon as each has one. R3's own operator keeps what it
/// received last, which is the older value when a subscriber has set it again.
/// </summary>
/// <remarks>
/// A <see cref="ReadOnlyReactiveValue{T}"/> is read at each combination. Any other stream counts with the newest value that it
/// has published.
/// </remarks>
public static class LatestOfSeveral
{
    public static Observable<TResult> CombineLatest<T1, T2, TResult>(
        this Observable<T1> source1, Observable<T2> source2, Func<T1, T2, TResult> combine) =>
        Observable.Create<TResult>(observer =>
        {
            LatestOf<T1> latest1 = new(source1);
            LatestOf<T2> latest2 = new(source2);
            return Combine(observer, [latest1, latest2], () => combine(latest1.Value, latest2.Value));
        });

    public static Observable<TResult> CombineLatest<T1, T2, T3, TResult>(
        this Observable<T1> source1, Observable<T2> source2, Observable<T3> source3, Func<T1, T2, T3, TResult> combine) =>
        Observable.Create<TResult>(observer =>
        {
            LatestOf<T1> latest1 = new(source1);
            LatestOf<T2> latest2 = new(source2);
            LatestOf<T3> latest3 = new(source3);
            return Combine(
                observer, [latest1, latest2, latest3], () => combine(latest1.Value, latest2.Value, latest3.Value));
        });

    public static Observable<TResult> CombineLatest<T1, T2, T3, T4, TResult>(
        this Observable<T1> source1,
        Observable<T2> source2,
        Observable<T3> source3,
        Observable<T4> source4,
        Func<T1, T2, T3, T4, TResult> combine) =>
        Observable.Create<TResult>(observer =>
        {
            LatestOf<T1> latest1 = new(source1);
            LatestOf<T2> latest2 = new(source2);
            LatestOf<T3> latest3 = new(source3);
            LatestOf<T4> latest4 = new(source4);
            return Combine(
                observer,
                [latest1, latest2, latest3, latest4],
                () => combine(latest1.Value, latest2.Value, latest3.Value, latest4.Value));
        });

    private static CompositeDisposable Combine<TResult>(
        Observer<TResult> observer, ILatest[] sources, Func<TResult> combine)
    {
        var subscriptions = new CompositeDisposable();
        int running = sources.Length;
        try
        {
            foreach (ILatest source in sources)
                source.Subscribe(Changed, observer.OnErrorResume, result => Completed(source, result)).AddTo(subscriptions);
        }
        catch
        {
            subscriptions.Dispose();
            throw;
        }

        return subscriptions;

        void Changed()
        {
            foreach (ILatest source in sources)
            {
                if (!source.HasValue)
                    return;
            }

            observer.OnNext(combine());
        }

        void Completed(ILatest source, Result result)
        {
            running--;
            if (running == 0 || !source.HasValue || result.IsFailure)
                observer.OnCompleted(result);
        }
    }

    private interface ILatest
    {
        bool HasValue { get; }

        IDisposable Subscribe(Action changed, Action<Exception> failed, Action<Result> completed);
    }

    private sealed class LatestOf<T>(Observable<T> source) : ILatest
    {
        private T _told = default!;
        private long _toldAt;

        public bool HasValue { get; private set; }
        public T Value => source is ReadOnlyReactiveValue<T> value ? value.Value : _told;

        public IDisposable Subscribe(Action changed, Action<Exception> failed, Action<Result> completed) => source.Subscribe(
            value =>
            {
                if (Notification.Number < _toldAt)
                    return;

                _toldAt = Notification.Number;
                _told = value;
                HasValue = true;
                changed();
            },
            failed,
            completed);
    }
}
