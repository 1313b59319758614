using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Board.Areas;

/// <summary>Finds the area of a cover that lies on most tiles, of those that can still grow.</summary>
public sealed class GreatestAreaFinder(GridBehaviour gridBehaviour)
{
    /// <summary>The tiles of the area found last; empty if there was no open area.</summary>
    public HashSet<HexCoord> Result { get; private set; } = [];

    public HashSet<TriTile> ResultTris { get; private set; } = [];

    public void FindGreatestOpenAreaOfType(CoverTypes coverType)
    {
        AreaData? greatest = null;
        foreach ((_, AreaData area) in gridBehaviour.Areas)
        {
            if (area.CoverType == coverType && !area.IsClosed && area.HexCount > (greatest?.HexCount ?? 0))
                greatest = area;
        }

        ResultTris = greatest == null ? [] : [.. greatest.TriTiles];
        Result = [.. ResultTris.Select(static triangle => triangle.GetHexCoord())];
    }
}
