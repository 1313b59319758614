using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Regions.Layouts;

/// <summary>Drafts a layout for authors: a field of sectors, with one region grown from the middle of each until the field is full.</summary>
public sealed class RegionsCreator
{
    private readonly HashSet<HexCoord> _free = [];

    /// <summary>Indexed by region id.</summary>
    private readonly List<List<HexCoord>> _regions = [];

    private RegionsCreator()
    {
    }

    /// <summary>Returns the hexes of each region, sector row by sector row; no regions for an empty seed.</summary>
    /// <param name="fieldSize">In sectors.</param>
    /// <param name="cellSize">The hexes of one sector.</param>
    /// <param name="startSize">The block of hexes from which a region grows.</param>
    public static List<HashSet<Vec2Int>> GenerateRegions(Vec2Int fieldSize, Vec2Int cellSize, Vec2Int startSize)
    {
        var creator = new RegionsCreator();
        creator.Sow(fieldSize, cellSize, startSize);
        creator.GrowAll();
        return [.. creator._regions.Select(static region => region.Select(static hex => new Vec2Int(hex.Q, hex.R)).ToHashSet())];
    }

    private static IEnumerable<HexCoord> Block(HexCoord corner, Vec2Int size)
    {
        for (int y = 0; y < size.Y; y++)
        {
            for (int x = 0; x < size.X; x++)
                yield return corner + new HexCoord(x, y);
        }
    }

    private void Sow(Vec2Int fieldSize, Vec2Int cellSize, Vec2Int startSize)
    {
        var origin = new HexCoord(-fieldSize.X * cellSize.X / 2, -fieldSize.Y * cellSize.Y / 2);
        List<HexCoord> corners =
            [.. Block(HexCoord.Zero, fieldSize).Select(sector => origin + new HexCoord(sector.Q * cellSize.X, sector.R * cellSize.Y))];
        _free.UnionWith(corners.SelectMany(corner => Block(corner, cellSize)));

        var toSeed = new HexCoord(cellSize.X / 2 - startSize.X / 2, cellSize.Y / 2 - startSize.Y / 2);
        foreach (HexCoord corner in corners)
        {
            List<HexCoord> seed = [.. Block(corner + toSeed, startSize)];
            _free.ExceptWith(seed);
            if (seed.Count > 0)
                _regions.Add(seed);
        }
    }

    private void GrowAll()
    {
        bool hasGrown;
        do
        {
            hasGrown = false;
            for (int id = 0; id < _regions.Count; id++)
                hasGrown |= TryGrow(id);
        }
        while (hasGrown);
    }

    /// <summary>Adds one hex beside the region's most enclosed border hex, which keeps regions compact.</summary>
    private bool TryGrow(int id)
    {
        List<HexCoord> border = _regions[id].FindAll(hex => CountOccupied(hex) < 6);
        if (border.Count == 0)
            return false;

        HexCoord from = border.MaxBy(CountOccupied);
        HexCoord added = Enumerable.Range(0, 6).Select(from.Neighbor).First(IsFree);
        _free.Remove(added);
        _regions[id].Add(added);
        return true;
    }

    /// <summary>The neighbours that lie outside the field or in a region.</summary>
    private int CountOccupied(HexCoord hex) => 6 - HexCoord.SingleRing(hex, 1).Count(IsFree);

    private bool IsFree(HexCoord hex) => _free.Contains(hex);
}
