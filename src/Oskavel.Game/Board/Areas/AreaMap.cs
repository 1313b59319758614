using System.Runtime.CompilerServices;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Areas;

/// <summary>
/// The triangles of all tiles, and the areas that they form. Two triangles are connected when they belong to one piece of a
/// tile, or face each other across the edge between two tiles with the same cover. Connected triangles form one area; a single
/// triangle is not an area.
/// </summary>
/// <remarks>
/// However large an area is, a tile costs only what it changes: where areas join, the smaller one is moved into the larger,
/// and where one may have come apart, <see cref="AreaSplit"/> looks only at the smaller pieces.
/// </remarks>
internal sealed class AreaMap
{
    private readonly OrderedMap<TriTile, TriCell> _cells = new();
    private readonly ReactiveMap<int, AreaData> _areas = new();

    public IReadOnlyDictionary<TriTile, TriCell> Cells => _cells;

    /// <summary>
    /// The areas by their ids. Whatever a tile touches, grown or not, is published as removed and added again once it is fully
    /// updated: a tile beside an area may have closed it.
    /// </summary>
    public ReactiveMap<int, AreaData> Areas => _areas;

    public bool TryGetCell(TriTile triangle, out TriCell cell) => _cells.TryGetValue(triangle, out cell);

    /// <summary>Adds the places of all tiles that have a cover, in the order of their triangles.</summary>
    public void CollectPlaces(CoverTypes cover, List<HexCoord> places)
    {
        foreach ((_, TriCell cell) in _cells)
        {
            // The six triangles of a tile follow each other.
            if (cell.CoverType == cover && (places.Count == 0 || places[^1] != cell.HexGridPos))
                places.Add(cell.HexGridPos);
        }
    }

    /// <summary>Whether all three neighbours of a triangle belong to tiles.</summary>
    public bool IsClosed(TriTile triangle)
    {
        foreach (TriTile neighbour in triangle.GetNeighbours())
        {
            if (!_cells.ContainsKey(neighbour))
                return false;
        }

        return true;
    }

    /// <summary>Shows a tile, as far as it is turned now, in place of what was there.</summary>
    public void Write(HexCoord hex, HexCoverData tile)
    {
        List<AreaData> touched = AreasAround(hex);
        InlineArray6<TriCell> cells = default;
        for (int side = 0; side < 6; side++)
            cells[side] = TriCell.Of(hex, tile, side);

        if (!IsWritten(cells))
        {
            TakeOut(hex, touched);
            if (!_cells.ContainsKey(cells[0].TriGridPos))
                ChangeOpenSidesAround(hex, -1);
            foreach (TriCell cell in cells)
                _cells[cell.TriGridPos] = cell;
            JoinAround(hex);
        }

        AddAreasOf(hex, touched);
        Tell(touched);
    }

    /// <summary>Removes a tile. Every area that it touched goes on under another id.</summary>
    public void Erase(HexCoord hex)
    {
        List<AreaData> touched = AreasAround(hex);
        TakeOut(hex, touched);
        if (_cells.ContainsKey(hex.GetTriGridPos(0)))
            ChangeOpenSidesAround(hex, 1);
        foreach (TriTile triangle in hex.GetTriangles())
            _cells.Remove(triangle);

        Forget(touched);
        foreach (AreaData area in touched)
            area.Id = 0;
        Tell(touched);
    }

    public void Clear()
    {
        _cells.Clear();
        _areas.Clear();
    }

    private bool IsWritten(in InlineArray6<TriCell> cells)
    {
        foreach (TriCell cell in cells)
        {
            if (!_cells.TryGetValue(cell.TriGridPos, out TriCell there)
                || there with { Area = null, Connections = cell.Connections } != cell
                || !there.Connections.SequenceEqual(cell.Connections))
                return false;
        }

        return true;
    }

    /// <summary>The areas beyond the six sides.</summary>
    private List<AreaData> AreasAround(HexCoord hex)
    {
        List<AreaData> areas = [];
        for (int side = 0; side < 6; side++)
            AddAreaAt(hex.GetOuterNeighborTriGridPos(side), areas);
        return areas;
    }

    private void AddAreasOf(HexCoord hex, List<AreaData> areas)
    {
        foreach (TriTile triangle in hex.GetTriangles())
            AddAreaAt(triangle, areas);
    }

    private void AddAreaAt(TriTile triangle, List<AreaData> areas)
    {
        if (_cells.TryGetValue(triangle, out TriCell cell) && cell.Area != null && !areas.Contains(cell.Area))
            areas.Add(cell.Area);
    }

    /// <summary>Frees the triangles of a hex from their areas, and splits what was connected only through them.</summary>
    private void TakeOut(HexCoord hex, List<AreaData> touched)
    {
        List<AreaData> left = [];
        AddAreasOf(hex, left);
        foreach (TriTile triangle in hex.GetTriangles())
        {
            if (_cells.ContainsKey(triangle))
                Move(triangle, null);
        }

        foreach (AreaData area in left)
        {
            List<TriTile> besideGap = [];
            for (int side = 0; side < 6; side++)
            {
                TriTile outside = hex.GetOuterNeighborTriGridPos(side);
                if (_cells.TryGetValue(outside, out TriCell cell) && cell.Area == area)
                    besideGap.Add(outside);
            }

            foreach (List<TriTile> piece in AreaSplit.FindPieces(this, area, besideGap))
                Separate(piece, touched);
            if (area.Size == 1)
                Move(area.TriTiles.Single(), null);
            if (!touched.Contains(area))
                touched.Add(area);
        }
    }

    private void Separate(List<TriTile> piece, List<AreaData> touched)
    {
        AreaData? area = piece.Count > 1 ? new AreaData(_cells[piece[0]].CoverType) : null;
        foreach (TriTile triangle in piece)
            Move(triangle, area);
        if (area != null)
            touched.Add(area);
    }

    private void JoinAround(HexCoord hex)
    {
        // Across the edges first: an area that is there already keeps its id.
        InlineArray6<TriTile> triangles = hex.GetTriangles();
        for (int side = 0; side < 6; side++)
        {
            TriTile outside = hex.GetOuterNeighborTriGridPos(side);
            if (_cells.TryGetValue(outside, out TriCell there) && there.CoverType == _cells[triangles[side]].CoverType)
                Join(triangles[side], outside);
        }

        foreach (TriTile triangle in triangles)
        {
            foreach (TriTile connected in _cells[triangle].Connections)
                Join(triangle, connected);
        }
    }

    private void Join(TriTile one, TriTile other)
    {
        TriCell cell = _cells[one];
        AreaData area = (cell.Area, _cells[other].Area) switch
        {
            (null, null) => new AreaData(cell.CoverType),
            ({ } mine, null) => mine,
            (null, { } theirs) => theirs,
            var (mine, theirs) => Merge(mine, theirs),
        };
        Move(one, area);
        Move(other, area);
    }

    /// <summary>The area that was larger before is kept.</summary>
    private AreaData Merge(AreaData one, AreaData other)
    {
        if (one == other)
            return one;

        (AreaData kept, AreaData merged) = other.ToldSize > one.ToldSize ? (other, one) : (one, other);
        foreach (TriTile triangle in merged.TriTiles.ToArray())
            Move(triangle, kept);
        return kept;
    }

    private void Move(TriTile triangle, AreaData? area)
    {
        TriCell cell = _cells[triangle];
        if (cell.Area == area)
            return;

        int production = cell.CoverRarityType == CoverRarityTypes.Production ? 1 : 0;
        cell.Area?.TriTiles.Remove(triangle);
        cell.Area?.ProductionSize -= production;
        area?.TriTiles.Add(triangle);
        area?.ProductionSize += production;

        int open = IsClosed(triangle) ? 0 : 1;
        cell.Area?.OpenSides -= open;
        area?.OpenSides += open;

        cell.Area?.RemoveSector(cell.HexGridPos, cell.HexSectorIndex);
        area?.AddSector(cell.HexGridPos, cell.HexSectorIndex);
        _cells[triangle] = cell with { Area = area };
    }

    private void ChangeOpenSidesAround(HexCoord hex, int change)
    {
        for (int side = 0; side < 6; side++)
        {
            if (_cells.TryGetValue(hex.GetOuterNeighborTriGridPos(side), out TriCell cell))
                cell.Area?.OpenSides += change;
        }
    }

    private void Tell(List<AreaData> touched)
    {
        Forget(touched);
        foreach (AreaData area in touched)
        {
            if (area.Size == 0 || _areas.ContainsKey(area.Id))
                continue;

            if (area.Id == 0)
                area.Id = GenerateNewAreaId();
            area.ToldSize = area.Size;
            _areas.Add(area.Id, area);
        }
    }

    private void Forget(List<AreaData> touched)
    {
        foreach (AreaData area in touched)
            _areas.Remove(area.Id);
    }

    private int GenerateNewAreaId()
    {
        int id = GlobalRandom.Range(int.MinValue, int.MaxValue);
        while (id == 0 || _areas.ContainsKey(id))
            id++;
        return id;
    }
}
