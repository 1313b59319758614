namespace Oskavel.Desktop.Drawing;

/// <summary>Allocates ranges of a buffer, first fit, and merges a freed range with its free neighbours.</summary>
internal sealed class RangeAllocator(int size)
{
    private readonly List<(int Start, int Count)> _free = [(0, size)];

    public int Size { get; private set; } = size;

    /// <summary>Returns the start of the range, or -1 when no free range is long enough.</summary>
    public int Take(int count)
    {
        for (int i = 0; i < _free.Count; i++)
        {
            (int start, int free) = _free[i];
            if (free < count)
                continue;

            if (free == count)
                _free.RemoveAt(i);
            else
                _free[i] = (start + count, free - count);
            return start;
        }

        return -1;
    }

    public void GiveBack(int start, int count)
    {
        if (count == 0)
            return;

        int at = 0;
        while (at < _free.Count && _free[at].Start < start)
            at++;
        _free.Insert(at, (start, count));
        JoinWithNext(at);
        if (at > 0)
            JoinWithNext(at - 1);
    }

    public void Grow(int size)
    {
        int added = size - Size;
        Size = size;
        GiveBack(size - added, added);
    }

    private void JoinWithNext(int index)
    {
        if (index + 1 >= _free.Count || _free[index].Start + _free[index].Count != _free[index + 1].Start)
            return;
        _free[index] = (_free[index].Start, _free[index].Count + _free[index + 1].Count);
        _free.RemoveAt(index + 1);
    }
}
