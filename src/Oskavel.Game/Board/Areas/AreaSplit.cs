using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Areas;

/// <summary>
/// Finds the pieces into which an area has come apart where something was taken out of it. From every triangle beside the gap
/// a search spreads, all of them step by step together. Searches that meet are one. A search that comes to its end while
/// others still run has found a piece; the last one needn't end, so the largest piece is hardly walked through.
/// </summary>
internal sealed class AreaSplit
{
    private readonly AreaMap _map;
    private readonly AreaData _area;
    private readonly Dictionary<TriTile, int> _searchOf = [];
    private readonly Queue<TriTile> _front = new();

    /// <summary>For each search the one that it has joined, or itself.</summary>
    private readonly int[] _joined;

    /// <summary>For each search that has joined no other, how many triangles it has reached but not left.</summary>
    private readonly int[] _waiting;

    private int _running;

    private AreaSplit(AreaMap map, AreaData area, List<TriTile> besideGap)
    {
        _map = map;
        _area = area;
        _running = besideGap.Count;
        _joined = [.. Enumerable.Range(0, besideGap.Count)];
        _waiting = new int[besideGap.Count];
        for (int search = 0; search < besideGap.Count; search++)
            Reach(besideGap[search], search);
    }

    /// <summary>All pieces but one, with which the area can go on.</summary>
    public static List<List<TriTile>> FindPieces(AreaMap map, AreaData area, List<TriTile> besideGap) =>
        besideGap.Count < 2 ? [] : new AreaSplit(map, area, besideGap).Run();

    private List<List<TriTile>> Run()
    {
        List<List<TriTile>> pieces = [];
        while (_running > 1)
        {
            TriTile triangle = _front.Dequeue();
            int search = _searchOf[triangle];
            _map.TryGetCell(triangle, out TriCell cell);
            if (_map.TryGetCell(cell.Facing, out TriCell there) && there.Area == _area)
                Reach(there.TriGridPos, search);
            foreach (TriTile connected in cell.Connections)
                Reach(connected, search);

            search = LeaderOf(search);
            if (--_waiting[search] > 0)
                continue;
            _running--;
            pieces.Add([.. from reached in _searchOf where LeaderOf(reached.Value) == search select reached.Key]);
        }

        return pieces;
    }

    private void Reach(TriTile triangle, int search)
    {
        int leader = LeaderOf(search);
        if (_searchOf.TryAdd(triangle, search))
        {
            _waiting[leader]++;
            _front.Enqueue(triangle);
            return;
        }

        int met = LeaderOf(_searchOf[triangle]);
        if (met == leader)
            return;
        _joined[met] = leader;
        _waiting[leader] += _waiting[met];
        _running--;
    }

    private int LeaderOf(int search)
    {
        while (_joined[search] != search)
            search = _joined[search];
        return search;
    }
}
