using System.Collections;

namespace Oskavel.Engine.Streams;

/// <summary>
/// A set that enumerates in the order in which its members were added, with the guarantees of
/// <see cref="OrderedMap{TKey,TValue}"/>.
/// </summary>
public sealed class OrderedSet<T> : ICollection<T>, IReadOnlyCollection<T>
    where T : notnull
{
    private readonly OrderedMap<T, ValueTuple> _members = new();

    public int Count => _members.Count;

    bool ICollection<T>.IsReadOnly => false;

    /// <summary>False when it was a member already; it then keeps its place.</summary>
    public bool Add(T member) => _members.TryAdd(member, default);

    public bool Remove(T member) => _members.Remove(member);

    public bool Contains(T member) => _members.ContainsKey(member);

    public void Clear() => _members.Clear();

    public void CopyTo(T[] array, int arrayIndex)
    {
        foreach (T member in this)
            array[arrayIndex++] = member;
    }

    public Enumerator GetEnumerator() => new(_members.GetEnumerator());

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _members.Keys.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _members.Keys.GetEnumerator();

    void ICollection<T>.Add(T member) => Add(member);

    public struct Enumerator
    {
        private OrderedMap<T, ValueTuple>.Enumerator _pairs;

        internal Enumerator(OrderedMap<T, ValueTuple>.Enumerator pairs) => _pairs = pairs;

        public readonly T Current => _pairs.Current.Key;

        public bool MoveNext() => _pairs.MoveNext();
    }
}
