using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>Finds the area of a cover that lies on most tiles, of those that can still grow.</summary>
public sealed class GreatestAreaFinder(GridBehaviour gridBehaviour)
{
    /// <summary>The tiles of the area found last; empty if there was no open area.</summary>
    public HashSet<HexCoord> Result { get; private set; } = [];

    public HashSet<TriTile> ResultTris { get; private set; } = [];

    public void FindGreatestOpenAreaOfType(CoverTypes coverType)
    {
        AreaData? greatest = null;
        Result = [];
        foreach ((_, AreaData area) in gridBehaviour.Areas)
        {
            // An area can't lie on more tiles than it has triangles.
            if (area.CoverType != coverType || area.Size <= Result.Count || gridBehaviour.CheckClosedArea(area.TriTiles))
                continue;

            HashSet<HexCoord> hexes = [.. area.TriTiles.Select(triangle => triangle.GetHexCoord())];
            if (hexes.Count > Result.Count)
                (greatest, Result) = (area, hexes);
        }

        ResultTris = greatest == null ? [] : [.. greatest.TriTiles];
    }
}
