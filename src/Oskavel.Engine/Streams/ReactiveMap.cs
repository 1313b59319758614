using R3;

namespace Oskavel.Engine.Streams;

/// <summary>
/// An ordered table that publishes its changes, each inside the call that makes it and after the table has changed. Subscribers
/// may change it again. Disposal completes them; the table itself stays usable.
/// </summary>
public sealed class ReactiveMap<TKey, TValue> : OrderedMap<TKey, TValue>, IReadOnlyReactiveMap<TKey, TValue>, IDisposable
    where TKey : notnull
{
    private readonly CollectionStreams<KeyValuePair<TKey, TValue>, MapReplacement<TKey, TValue>> _streams = new();

    public Observable<KeyValuePair<TKey, TValue>> Added => _streams.Added;

    public Observable<KeyValuePair<TKey, TValue>> Removed => _streams.Removed;

    public Observable<MapReplacement<TKey, TValue>> Replaced => _streams.Replaced;

    public Observable<Unit> Cleared => _streams.Cleared;

    public Observable<int> CountChanged => _streams.Count.Skip(1);

    public ReadOnlyReactiveValue<int> ObservedCount => _streams.Count;

    public void Dispose() => _streams.Dispose();

    private protected override void OnAdded(TKey key, TValue value) => _streams.Tell(_streams.Added, new(key, value), Count);

    private protected override void OnRemoved(TKey key, TValue value) => _streams.Tell(_streams.Removed, new(key, value), Count);

    private protected override void OnReplaced(TKey key, TValue oldValue, TValue newValue) =>
        _streams.Tell(_streams.Replaced, new(key, oldValue, newValue), Count);

    private protected override void OnCleared() => _streams.Tell(_streams.Cleared, Unit.Default, Count);
}
