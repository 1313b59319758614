using R3;

namespace Oskavel.Engine.Streams;

/// <summary>A <see cref="ReactiveMap{TKey,TValue}"/> as a read-only view.</summary>
public interface IReadOnlyReactiveMap<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>
{
    Observable<KeyValuePair<TKey, TValue>> Added { get; }

    Observable<KeyValuePair<TKey, TValue>> Removed { get; }

    /// <summary>Also raised when a value was replaced by an equal one.</summary>
    Observable<MapReplacement<TKey, TValue>> Replaced { get; }

    /// <summary>Raised instead of a removal for each entry, also when the map was empty.</summary>
    Observable<Unit> Cleared { get; }

    /// <summary>The new count after each change of it.</summary>
    Observable<int> CountChanged { get; }

    /// <summary>The count, the current one first.</summary>
    ReadOnlyReactiveValue<int> ObservedCount { get; }
}

public readonly record struct MapReplacement<TKey, TValue>(TKey Key, TValue OldValue, TValue NewValue);
