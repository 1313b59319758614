using R3;

namespace Oskavel.Engine.Streams;

/// <summary>The streams of a reactive list or map: the change is published first, then the new count.</summary>
internal sealed class CollectionStreams<TItem, TReplacement> : IDisposable
{
    public readonly EventStream<TItem> Added = new();
    public readonly EventStream<TItem> Removed = new();
    public readonly EventStream<TReplacement> Replaced = new();
    public readonly EventStream<Unit> Cleared = new();
    public readonly ReactiveValue<int> Count = new();
    private int _latestCount;

    public void Tell<TEvent>(EventStream<TEvent> stream, TEvent whatHappened, int count)
    {
        _latestCount = count;
        using (new Notification())
        {
            stream.Tell(whatHappened);
            Count.Change(_latestCount); // A subscriber may have changed the collection, and published a newer count, by now.
        }
    }

    public void Dispose()
    {
        using (new Notification())
        {
            Added.Complete();
            Removed.Complete();
            Replaced.Complete();
            Cleared.Complete();
            Count.Complete();
        }
    }
}
