using R3;

namespace Oskavel.Engine.Streams;

/// <summary>A <see cref="ReactiveList{T}"/> as a read-only view.</summary>
public interface IReadOnlyReactiveList<T> : IReadOnlyList<T>
{
    Observable<ListItem<T>> Added { get; }

    Observable<ListItem<T>> Removed { get; }

    /// <summary>Also raised when an item was replaced by an equal one.</summary>
    Observable<ListReplacement<T>> Replaced { get; }

    /// <summary>Raised instead of a removal for each item, also when the list was empty.</summary>
    Observable<Unit> Cleared { get; }

    /// <summary>The new count after each change of it.</summary>
    Observable<int> CountChanged { get; }

    /// <summary>The count, the current one first.</summary>
    ReadOnlyReactiveValue<int> ObservedCount { get; }
}

public readonly record struct ListItem<T>(int Index, T Value);

public readonly record struct ListReplacement<T>(int Index, T OldValue, T NewValue);
