/*
 * Rebuilds the board from a GridData, or leaves it without restored tiles when that is null.
 * RestartGrid drives it: it clears the old board, lets FillGrid put back tiles, free slots, points
 * of interest and uncounted land, then adds the saved pickups and hands the data to the layers.
 * The order matters, because slots give way to tiles already present and the layers decide last
 * which slots may stay. Work is spread over frames by awaiting between steps, so other code can
 * run while the board is only partly filled. Listeners get one event before the filling and one
 * after it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// Makes the board ready for a level, empty or as it was saved, over some frames, while the loading screen follows the
/// progress. Saved tiles are restored without raising the placement events.
/// </summary>
public sealed partial class GridBehaviour
{
    /// <summary>
    /// Progress is 0.1 once the old board is cleared, climbs to at most 0.9 while tiles are
    /// restored, and reaches 1 only after the closing event.
    /// </summary>
    private const float CleanedShare = 0.1f;
    private const float FilledShare = 0.9f;
    private const int ManyTiles = 100;

    /// <param name="gridData">Null for a new level.</param>
    public async Task RestartGrid(GridData? gridData, GridModes targetGridMode, CancellationToken token)
    {
        _loadingProgress.Value = 0;
        StartGridPosition = HexCoord.Zero;
        ClearGrid();
        _mode.Value = targetGridMode;
        // Listeners hear this with the board cleared and the new mode set, but before
        // StartGridPosition is taken from the save.
        _onBeforeGridCreated.Raise(gridData);
        // The sleeping tiles of a layout were there before the level began.
        StartGridPosition = gridData?.Cells?.FirstOrDefault(static cell => cell?.HexState is not (HexStates.Disable or HexStates.Mystic))?.GridPos
            ?? StartGridPosition;
        Vector3 start = StartGridPosition.WorldPosition();
        // Both bounds begin as a box of side 1 centred on the start, so they are never empty, even
        // on a board without tiles.
        _gridBounds = _additionalBounds = new Bounds(start - new Vector3(0.5f), start + new Vector3(0.5f));
        _loadingProgress.Value = CleanedShare;
        if (gridData != null)
        {
            await FillGrid(gridData, token);
            RestoreMaxAreas(gridData);
            if (targetGridMode != GridModes.ReadOnly)
                UpdateAllBoundCells();
        }

        _loadingProgress.Value = FilledShare;
        ClearPickups();
        SpawnPickups(gridData?.PickupsData?.Pickups ?? []);
        await Wait.NextFrame(token);

        // Iterates over a copy, so a layer may add or remove layers while it fills itself.
        foreach (IGridLayer layer in _gridLayers.ToArray())
            layer.FillGrid(gridData);

        // The slots of a saved board were made while its layers were still empty.
        foreach (HexCoord refused in _boundHexes.Keys.Where(place => !IsGridPosUnlocked(place) || !CanSpawnBoundAtPoint(place)).ToArray())
            RemoveBoundHex(refused);
        // Runs after the refused slots are gone, so only the remaining ones are hidden.
        if (targetGridMode == GridModes.ReadOnly)
            HideBoundHexes(true);
        _onAfterGridCreated.Raise(gridData);
        CalculateAdditionalBoundsSize();
        _loadingProgress.Value = 1;
        await Wait.NextFrame(token);
    }

    private async Task FillGrid(GridData gridData, CancellationToken token)
    {
        List<GameHexData?> cells = gridData.Cells ?? [];
        // So many tiles show most of what the biome has, and that is made quicker all at once.
        if (cells.Count >= ManyTiles && _gameManager.Session.Value is { } session)
            _coversManager.ArtOf(session.Biome.Value)?.Prepare();

        // At least 1, since a configured 0 would make the remainder below divide by zero.
        int atOnce = Math.Max(1, Config.LoadingTilesSize);
        for (int i = 0; i < cells.Count; i++)
        {
            Restore(cells[i]);
            // Waits after the first tile and then after every atOnce tiles. With 250 cells and 100
            // at once it pauses at i = 0, 100 and 200, with progress 0.1, 0.42 and 0.74.
            if (i % atOnce != 0)
                continue;

            _loadingProgress.Value = float.Lerp(CleanedShare, FilledShare, (float)i / cells.Count);
            await Wait.NextFrame(token);
        }

        // Comes after the tiles so that a place holding one gets no slot. Each created slot takes
        // a frame of its own.
        foreach (BoundHexData? slot in gridData.Bounds ?? [])
        {
            if (slot == null || IsGameHexExists(slot.GridPos))
                continue;

            CreateBoundHex(slot.GridPos, slot.LifeTime, slot.Charge);
            await Wait.NextFrame(token);
        }

        foreach (PoiData? poi in gridData.Pois ?? [])
            Restore(poi);
        // Needs the tiles in place, because saved positions are looked up on the board and those
        // without a tile are dropped. The queue is only filled here; TellLandChanges empties it
        // once no tile is pending.
        foreach (GameHex hex in (gridData.UncountedLand ?? []).Select(GetGameHex).OfType<GameHex>())
            _untoldLand.Enqueue(hex);
        await Wait.NextFrame(token);
    }

    private void Restore(GameHexData? cell)
    {
        if (cell?.CoverData == null)
        {
            Log.Error($"The saved board has a place without a tile, {cell?.GridPos}, which is left empty.");
            return;
        }

        // Checked before anything is created, so a duplicate leaves no half-registered tile
        // behind.
        if (IsGameHexExists(cell.GridPos))
        {
            Log.Error($"The saved board has two tiles at {cell.GridPos}; the first one stays.");
            return;
        }

        GameHex hex = Create(cell, cell.CoverData);
        RegisterHexCell(hex, isMoving: false, notify: false);
        SavedPlace(hex);
    }

    private void Restore(PoiData? poi)
    {
        // A null entry or a kind not listed here is skipped silently, so a new kind of PoiData
        // needs its own case.
        switch (poi)
        {
            case CoverPoiData cover:
                CreateCoverPoiHex(cover.GridPos, cover.CoverType);
                break;
            case TilePoiData tile:
                CreateTilePoiHex(tile.GridPos, tile.Amount);
                break;
            case ScoreMultPoiData scoreMult:
                CreateScoreMultPoiHex(scoreMult.GridPos, scoreMult.Mult);
                break;
        }
    }

    /// <summary>
    /// The save holds the rotation in degrees, while the board counts it in sixths of a turn.
    /// </summary>
    private GameHex Create(GameHexData cell, CoverData tile) => CreateGameHex(
        cell.GridPos, new HexCoverData(tile), HexExt.EulerRotationToSextant(cell.RotDeg), cell.HexState, cell.VisibilityDistance);

    /// <summary>Restored tiles don't count for these, since areas may have been larger before something was erased.</summary>
    private void RestoreMaxAreas(GridData saved)
    {
        CollectMaxArea(CoverTypes.Field, saved.FieldMaxArea);
        CollectMaxArea(CoverTypes.Town, saved.TownMaxArea);
        // The save keeps the Plain record under the name of grass.
        CollectMaxArea(CoverTypes.Plain, saved.GrassMaxArea);
        CollectMaxArea(CoverTypes.Forest, saved.ForestMaxArea);
        CollectMaxArea(CoverTypes.Water, saved.WaterMaxArea);
        CollectMaxArea(CoverTypes.Mountain, saved.MountainMaxArea);
        CollectMaxArea(CoverTypes.Plantation, saved.PlantationMaxArea);
        CollectMaxArea(CoverTypes.Sand, saved.SandMaxArea);
        CollectMaxArea(CoverTypes.Swamp, saved.SwampMaxArea);
        CollectMaxArea(CoverTypes.Crystal, saved.CrystalMaxArea);
    }
}
