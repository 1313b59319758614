using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Core.Reactive;

public static class ReactiveExt
{
    /// <summary>
    /// Raises an event for passive subscribers. Their exceptions are logged, and stop neither the caller nor the other
    /// subscribers.
    /// </summary>
    public static void Announce<T>(this EventStream<T> stream, T value)
    {
        try
        {
            stream.Raise(value);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>
    /// The values that a key gets from now on, and the default when it is removed. Clearing the map publishes nothing, and the
    /// stream never completes.
    /// </summary>
    public static Observable<TValue?> ObserveKeyValue<TKey, TValue>(
        this IReadOnlyReactiveMap<TKey, TValue> reactiveDict, TKey observeKey)
    {
        return Observable.Merge(
                reactiveDict.Added.Where(pair => IsObserved(pair.Key)).Select(static pair => (TValue?)pair.Value),
                reactiveDict.Removed.Where(pair => IsObserved(pair.Key)).Select(static _ => default(TValue)),
                reactiveDict.Replaced.Where(pair => IsObserved(pair.Key)).Select(static pair => (TValue?)pair.NewValue))
            .Concat(Observable.Never<TValue?>());

        bool IsObserved(TKey key) => EqualityComparer<TKey>.Default.Equals(key, observeKey);
    }
}
