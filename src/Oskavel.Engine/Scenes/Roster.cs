/*
 * Holds components sorted by key in two parallel lists; removing a listed one empties its slot but
 * leaves the key, so binary search still works. A walk is BeginWalk, reads by index that skip
 * null, then EndWalk, and walks may nest. While one is open, additions wait in a side list and
 * slots stay put, so indexes remain valid. The last EndWalk closes gaps, then admits what waited.
 */
namespace Oskavel.Engine.Scenes;

/// <summary>
/// Components in the order of their keys. It can change during iteration: a removed component is skipped, an added one is
/// included in the next iteration.
/// </summary>
internal sealed class Roster
{
    private readonly List<long> _keys = [];
    private readonly List<Component?> _members = [];
    private readonly List<Component> _joining = [];
    private int _walks;
    private int _gaps;

    public void Add(Component component)
    {
        if (_walks > 0)
        {
            _joining.Add(component);
            return;
        }

        long key = component.OrderKey;
        if (_keys.Count == 0 || _keys[^1] < key)
        {
            _keys.Add(key);
            _members.Add(component);
            return;
        }

        int index = _keys.BinarySearch(key);
        if (index >= 0)
        {
            // Refilling an emptied slot under the same key uses up one gap.
            if (_members[index] == null)
                _gaps--;
            _members[index] = component;
            return;
        }

        // A failed search returns the complement of the first larger key's index: with keys 10,
        // 20, 30, key 25 gives -3, and ~-3 is 2.
        _keys.Insert(~index, key);
        _members.Insert(~index, component);
    }

    public void Remove(Component component)
    {
        if (_joining.Remove(component))
            return;

        int index = _keys.BinarySearch(component.OrderKey);
        if (index < 0 || _members[index] != component)
            return;

        _members[index] = null;
        _gaps++;
        if (_walks == 0)
            CloseGaps();
    }

    public int BeginWalk()
    {
        _walks++;
        return _members.Count;
    }

    public Component? this[int index] => _members[index];

    public void EndWalk()
    {
        if (--_walks > 0)
            return;

        CloseGaps();
        if (_joining.Count == 0)
            return;

        Component[] joining = [.. _joining];
        _joining.Clear();
        foreach (Component component in joining)
            Add(component);
    }

    private void CloseGaps()
    {
        // Compacts only when gaps exceed 32 and fill at least half the slots: of 100 slots, 40
        // gaps stay, 50 are closed.
        if (_gaps <= 32 || _gaps * 2 < _members.Count)
            return;

        int kept = 0;
        for (int i = 0; i < _members.Count; i++)
        {
            if (_members[i] is not { } member)
                continue;
            _members[kept] = member;
            _keys[kept++] = _keys[i];
        }

        _members.RemoveRange(kept, _members.Count - kept);
        _keys.RemoveRange(kept, _keys.Count - kept);
        _gaps = 0;
    }
}
