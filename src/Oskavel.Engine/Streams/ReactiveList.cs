using System.Collections.ObjectModel;
using R3;

namespace Oskavel.Engine.Streams;

/// <summary>
/// A list that publishes its changes, each inside the call that makes it and after the list has changed. Subscribers may change
/// it again. Disposal completes them; the list itself stays usable.
/// </summary>
public sealed class ReactiveList<T> : Collection<T>, IReadOnlyReactiveList<T>, IDisposable
{
    private readonly CollectionStreams<ListItem<T>, ListReplacement<T>> _streams = new();

    public Observable<ListItem<T>> Added => _streams.Added;

    public Observable<ListItem<T>> Removed => _streams.Removed;

    public Observable<ListReplacement<T>> Replaced => _streams.Replaced;

    public Observable<Unit> Cleared => _streams.Cleared;

    public Observable<int> CountChanged => _streams.Count.Skip(1);

    public ReadOnlyReactiveValue<int> ObservedCount => _streams.Count;

    /// <summary>Enumerates without allocating. As with any list, changing it meanwhile is an error.</summary>
    public new List<T>.Enumerator GetEnumerator() => ((List<T>)Items).GetEnumerator();

    public void Dispose() => _streams.Dispose();

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        _streams.Tell(_streams.Added, new ListItem<T>(index, item), Count);
    }

    protected override void SetItem(int index, T item)
    {
        var replacement = new ListReplacement<T>(index, this[index], item);
        base.SetItem(index, item);
        _streams.Tell(_streams.Replaced, replacement, Count);
    }

    protected override void RemoveItem(int index)
    {
        var removed = new ListItem<T>(index, this[index]);
        base.RemoveItem(index);
        _streams.Tell(_streams.Removed, removed, Count);
    }

    protected override void ClearItems()
    {
        base.ClearItems();
        _streams.Tell(_streams.Cleared, Unit.Default, Count);
    }
}
