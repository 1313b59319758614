using System.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>Finds numbered things by where they lie on the ground. Only cells with something in them take room.</summary>
internal sealed class PlaneGrid(float cellSize)
{
    private readonly Dictionary<long, int> _firsts = [];
    private readonly List<(int Item, int Next)> _entries = [];

    public void Add(int item, Vector2 min, Vector2 max)
    {
        for (int x = Cell(min.X); x <= Cell(max.X); x++)
        {
            for (int y = Cell(min.Y); y <= Cell(max.Y); y++)
            {
                long key = Key(x, y);
                _entries.Add((item, _firsts.GetValueOrDefault(key, -1)));
                _firsts[key] = _entries.Count - 1;
            }
        }
    }

    /// <summary>Enumerates all things near a box; large ones may appear more than once.</summary>
    public Walk Near(Vector2 min, Vector2 max) => new(this, Cell(min.X), Cell(min.Y), Cell(max.X), Cell(max.Y));

    private int Cell(float place) => (int)MathF.Floor(place / cellSize);

    /// <summary>One number for a pair. A plain one would hash to x ^ y, which is the same for many neighbours.</summary>
    public static long Key(int x, int y) => ((long)x << 32 | (uint)y) * unchecked((long)0x9E3779B97F4A7C15);

    public struct Walk(PlaneGrid grid, int minX, int minY, int maxX, int maxY)
    {
        private int _x = minX;
        private int _y = minY - 1;
        private int _entry = -1;

        public readonly int Current => grid._entries[_entry].Item;

        public readonly Walk GetEnumerator() => this;

        public bool MoveNext()
        {
            if (_entry >= 0)
                _entry = grid._entries[_entry].Next;
            while (_entry < 0)
            {
                if (++_y > maxY)
                {
                    _y = minY;
                    if (++_x > maxX)
                        return false;
                }

                if (_x > maxX)
                    return false;
                _entry = grid._firsts.GetValueOrDefault(Key(_x, _y), -1);
            }

            return true;
        }
    }
}
