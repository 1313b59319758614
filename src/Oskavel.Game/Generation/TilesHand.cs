/*
 * Holds the upcoming tiles and mirrors the head of the list in CurrentTile: AddTileToHead
 * refreshes that mirror at once, while after RemoveCoverData it keeps its value until
 * UpdateCurrentTile is called.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Generation;

/// <summary>The next tiles, the current one first.</summary>
public sealed class TilesHand : Component
{
    private readonly ReactiveList<HexCoverData> _tiles = new();
    private readonly ReactiveValue<HexCoverData?> _currentTile = new();

    public IReadOnlyReactiveList<HexCoverData> Tiles => _tiles;

    /// <summary>None when the hand is empty.</summary>
    public ReadOnlyReactiveValue<HexCoverData?> CurrentTile => _currentTile;

    public HexCoverData? GetCurrentTile() => _tiles.Count > 0 ? _tiles[0] : null;

    public void AddTileToHead(HexCoverData tile)
    {
        _tiles.Insert(0, tile);
        UpdateCurrentTile();
    }

    /// <summary>
    /// Takes out the first tile with this id. An id that is not in the hand leaves the list
    /// unchanged and is logged as an error.
    /// </summary>
    public void RemoveCoverData(int id)
    {
        if (_tiles.FirstOrDefault(tile => tile.UniqId == id) is not { } found || !_tiles.Remove(found))
            GameDebug.LogError($"Can't remove tile from hand: {id}");
    }

    public void UpdateCurrentTile() => _currentTile.Value = GetCurrentTile();
}
