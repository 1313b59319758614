/*
 * Joins a hash table to a doubly linked chain of the same entry objects: the table finds an entry
 * by key, the chain holds the order. Each change updates both and only then calls its hook, so an
 * override meets a consistent map and may change it again. An enumerator holds just its current
 * entry and follows the links as they are at each step. Removed entries therefore keep a way back
 * into the chain.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Oskavel.Engine.Streams;

/// <summary>
/// A dictionary that enumerates in insertion order; a replaced value keeps its position. Lookup, add and remove take constant
/// time.
/// </summary>
/// <remarks>
/// It may be changed during enumeration: added entries are visited, removed ones are not. Enumerating the pairs with
/// <c>foreach</c> allocates nothing.
/// </remarks>
public class OrderedMap<TKey, TValue> : IDictionary<TKey, TValue>, IReadOnlyDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly Dictionary<TKey, Entry> _entries = [];
    /// <summary>
    /// A sentinel before the first entry, absent from the table. It gives each real entry a
    /// predecessor, so unlinking needs no case for the head, and it is never marked as removed, so
    /// a walk backwards ends here at the latest.
    /// </summary>
    private readonly Entry _start = new(default!, default!, null);
    private Entry _last;

    public OrderedMap() => _last = _start;

    public int Count => _entries.Count;

    public IEnumerable<TKey> Keys => this.Select(static pair => pair.Key);

    public IEnumerable<TValue> Values => this.Select(static pair => pair.Value);

    /// <summary>
    /// A copy made at each call, unlike the public Keys, which read the map while they are
    /// enumerated.
    /// </summary>
    ICollection<TKey> IDictionary<TKey, TValue>.Keys => [.. Keys];

    ICollection<TValue> IDictionary<TKey, TValue>.Values => [.. Values];

    bool ICollection<KeyValuePair<TKey, TValue>>.IsReadOnly => false;

    public TValue this[TKey key]
    {
        get => _entries[key].Value;
        set
        {
            if (!_entries.TryGetValue(key, out Entry? entry))
            {
                Add(key, value);
                return;
            }

            TValue oldValue = entry.Value;
            entry.Value = value;
            // Passes the stored key, which may be another instance than the equal one given by the
            // caller.
            OnReplaced(entry.Key, oldValue, value);
        }
    }

    public void Add(TKey key, TValue value)
    {
        var entry = new Entry(key, value, _last);
        // Throws on a duplicate key, so it must come before the chain is touched.
        _entries.Add(key, entry);
        _last.Next = entry;
        _last = entry;
        OnAdded(key, value);
    }

    public bool Remove(TKey key)
    {
        if (!_entries.Remove(key, out Entry? entry))
            return false;

        Entry previous = entry.Previous!;
        previous.Next = entry.Next;
        if (entry.Next is null)
            _last = previous;
        else
            entry.Next.Previous = previous;
        // The entry keeps its own Previous, because an enumerator may still stand on it.
        entry.IsRemoved = true;
        OnRemoved(entry.Key, entry.Value);
        return true;
    }

    public void Clear()
    {
        for (Entry? entry = _start.Next; entry is not null; entry = entry.Next)
        {
            entry.IsRemoved = true;
            // Takes an enumerator on a cleared entry back to the start in one step, from where it
            // visits whatever is added later.
            entry.Previous = _start;
        }

        _entries.Clear();
        _start.Next = null;
        _last = _start;
        OnCleared();
    }

    public bool ContainsKey(TKey key) => _entries.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        bool found = _entries.TryGetValue(key, out Entry? entry);
        value = found ? entry!.Value : default;
        return found;
    }

    public Enumerator GetEnumerator() => new(_start);

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator()
    {
        foreach (KeyValuePair<TKey, TValue> pair in this)
            yield return pair;
    }

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<KeyValuePair<TKey, TValue>>)this).GetEnumerator();

    void ICollection<KeyValuePair<TKey, TValue>>.Add(KeyValuePair<TKey, TValue> pair) => Add(pair.Key, pair.Value);

    bool ICollection<KeyValuePair<TKey, TValue>>.Contains(KeyValuePair<TKey, TValue> pair) =>
        TryGetValue(pair.Key, out TValue? value) && EqualityComparer<TValue>.Default.Equals(value, pair.Value);

    /// <summary>
    /// Removes only when the value matches too, by default equality.
    /// </summary>
    bool ICollection<KeyValuePair<TKey, TValue>>.Remove(KeyValuePair<TKey, TValue> pair) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)this).Contains(pair) && Remove(pair.Key);

    void ICollection<KeyValuePair<TKey, TValue>>.CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex)
    {
        foreach (KeyValuePair<TKey, TValue> pair in this)
            array[arrayIndex++] = pair;
    }

    private protected virtual void OnAdded(TKey key, TValue value)
    {
    }

    private protected virtual void OnRemoved(TKey key, TValue value)
    {
    }

    private protected virtual void OnReplaced(TKey key, TValue oldValue, TValue newValue)
    {
    }

    private protected virtual void OnCleared()
    {
    }

    public struct Enumerator
    {
        private Entry _entry;

        internal Enumerator(Entry start) => _entry = start;

        public readonly KeyValuePair<TKey, TValue> Current => new(_entry.Key, _entry.Value);

        /// <summary>
        /// With A, B, C and the enumerator on B, removing B and then A leads it back over A to the
        /// sentinel, whose Next is now C. At the end it stays on the last entry, so a later call
        /// can still find one added since.
        /// </summary>
        public bool MoveNext()
        {
            // From a removed entry, continue after the nearest earlier entry that is still present.
            while (_entry.IsRemoved)
                _entry = _entry.Previous!;
            if (_entry.Next is null)
                return false;

            _entry = _entry.Next;
            return true;
        }
    }

    internal sealed class Entry(TKey key, TValue value, Entry? previous)
    {
        public readonly TKey Key = key;
        public TValue Value = value;
        public Entry? Previous = previous;
        public Entry? Next;
        public bool IsRemoved;
    }
}
