using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// Matching is decided on triangles, six to a tile. Connected triangles of one cover form an area, also while a tile is only
/// tried somewhere.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly AreaMap _land = new();
    private readonly AreaLight _areaLight = AreaLight.Current;
    private GameHex? _highlightSource;
    private bool _isHighlightStale;

    /// <summary>The tiles that are lit, or were when the light was last on.</summary>
    private List<GameHex> _highlighted = [];
    private List<GameHex> _nextHighlighted = [];

    public IReadOnlyDictionary<TriTile, TriCell> TriCells => _land.Cells;

    public IReadOnlyReactiveMap<int, AreaData> Areas => _land.Areas;

    /// <summary>What <see cref="CalculateSingleCoverMatch"/> found last.</summary>
    public HashSet<TriTile> CollectedTriCells { get; } = [];

    public bool TryGetTriCell(TriTile triTile, out TriCell triCell) => _land.TryGetCell(triTile, out triCell);

    /// <summary>The triangle under a point of the ground, given by its x and z.</summary>
    public bool TryGetTriCellInPosition(Vector2 pos, out TriCell triCell) =>
        TryGetTriCell(TriGridLayout.One.PickTri(pos), out triCell);

    public HashSet<TriTile>? GetAreaTrisWithId(int areaId) => _land.Areas.TryGetValue(areaId, out AreaData? area) ? area.TriTiles : null;

    /// <summary>The area behind a side of a tile, counted before the tile is turned; null for a triangle that is connected to nothing.</summary>
    public AreaData? GetArea(GameHex hex, int sectorIndex) =>
        TryGetTriCell(hex.GridPos.GetTriGridPos(sectorIndex + hex.SextantRotation.Value), out TriCell cell) ? cell.Area : null;

    /// <summary>Shows the tile of a place, after a feature has changed it, in the triangles there.</summary>
    public void UpdateTriInGridPos(HexCoord gridPos)
    {
        if (GetGameHex(gridPos)?.HexCoverData is { } tile)
            UpdateTriGrid(gridPos, tile);
        else
            CleanTriGrid(gridPos);
    }

    public void UpdateTriGrid(HexCoord gridPos, HexCoverData coverData)
    {
        _land.Write(gridPos, coverData);
        CalculateBoundCoverTypes(gridPos);
        if (Config.GetUpgradeMode() == UpgradeModes.Instant)
            UpgradeTiles(gridPos);
        _onHexGridUpdated.Raise(gridPos);
    }

    public void CleanTriGrid(HexCoord gridPos)
    {
        _land.Erase(gridPos);
        CalculateBoundCoverTypes(gridPos);
    }

    /// <summary>Collects what would be connected to a triangle if it had a cover, nearest branches first.</summary>
    /// <param name="checkedTris">Triangles that the search leaves out. It adds those that it is done with.</param>
    public void CollectTri(
        CoverTypes collectCoverType, TriTile triPos, HashSet<TriTile> collectedTris, HashSet<TriTile> checkedTris) =>
        AreaSearch.Collect(_land, collectCoverType, triPos, collectedTris, checkedTris);

    /// <summary>Whether no tile could make the area grow: all that borders on it is taken.</summary>
    public bool CheckClosedArea(HashSet<TriTile> triTiles)
    {
        foreach (TriTile triangle in triTiles)
        {
            if (!IsTriIsClosed(triangle))
                return false;
        }

        return true;
    }

    public bool IsTriIsClosed(TriTile triTile) => _land.IsClosed(triTile);

    /// <summary>
    /// The size of the area of a triangle, whose triangles stay in <see cref="CollectedTriCells"/>; 0 for one that is connected
    /// to nothing.
    /// </summary>
    public int CalculateSingleCoverMatch(TriTile startTriTile, out bool isClosed)
    {
        CollectedTriCells.Clear();
        isClosed = false;
        if (!TryGetTriCell(startTriTile, out TriCell start))
            return 0;

        if (start.Area != null)
            CollectedTriCells.UnionWith(start.Area.TriTiles);
        isClosed = start.Area?.IsClosed ?? IsTriIsClosed(startTriTile);
        return CollectedTriCells.Count;
    }

    /// <summary>
    /// Lights up the areas that a tile belongs to, as far as the settings want that, and no others. The tiles change at the end of
    /// the frame: while the player moves or turns a tile beside a large area, most of that stays lit and needs no work.
    /// </summary>
    public void HighlightHex(GameHex? cell) => (_highlightSource, _isHighlightStale) = (cell, true);

    public void ClearAllHighlight() => HighlightHex(null);

    /// <summary>Shows developers the areas for some seconds: a needle in every triangle, of one colour for each area.</summary>
    public void AreasDebug()
    {
        const float Duration = 5;
        foreach ((int id, AreaData area) in Areas)
        {
            foreach (TriTile triangle in area.TriTiles)
            {
                Vector3 center = TriGridLayout.One.GetTriangleCenterPosition(triangle).ConvertToVector3();
                DebugLines.Draw(center, center + Vector3.UnitY, ColorExt.GetNextColor(id), Duration);
            }
        }
    }

    /// <summary>The triangle at the first side of a piece.</summary>
    private static TriTile StartOf(CoverElement element, GameHex hex) =>
        hex.GridPos.GetTriGridPos(element.StartIndex + hex.HexCoverData!.SextantRotation);

    private bool IsHighlightWanted(AreaData area) => Config.GetCoverHighlightMode switch
    {
        CoverHighlightMode.All => true,
        CoverHighlightMode.Production => area.ProductionSize > 0,
        _ => false,
    } && area.HexCount > 1;

    private void UpdateHighlight()
    {
        if (!_isHighlightStale)
            return;

        _isHighlightStale = false;
        if (_areaLight.IsOn)
            Darken();
        if (_highlightSource.Alive() && _highlightSource.HexCoverData is { } tile)
        {
            foreach (CoverElement element in tile.Elements)
            {
                if (TryGetTriCell(StartOf(element, _highlightSource), out TriCell start) && start.Area is { } area && IsHighlightWanted(area))
                    Highlight(area);
            }
        }

        if (_nextHighlighted.Count == 0)
            return;

        // What was lit before and is no longer has kept its lit look until now.
        _areaLight.IsOn = true;
        foreach (GameHex hex in _highlighted)
        {
            if (hex.Alive() && hex.GetSectorsHighlight().Value == 0)
                (hex.HexVisual as GameHexVisual)?.UpdateHighlight(0);
        }

        (_highlighted, _nextHighlighted) = (_nextHighlighted, _highlighted);
        _nextHighlighted.Clear();
    }

    private void Darken()
    {
        _areaLight.IsOn = false; // First, so that covers may keep their lit look.
        foreach (GameHex hex in _highlighted)
        {
            if (hex.Alive())
                hex.ClearSectorHighLight();
        }
    }

    private void Highlight(AreaData area)
    {
        foreach ((HexCoord place, byte sectors) in area.SectorsOfTiles)
        {
            if (GetGameHex(place) is not { } hex)
                continue;

            byte others = hex.GetSectorsHighlight().Value;
            if (others == 0)
                _nextHighlighted.Add(hex);
            hex.HighlightSectors((byte)(others | sectors));
        }
    }
}
