using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Model;

/// <summary>The tiles beside it, from which its pieces take their levels.</summary>
public sealed partial class GameHex
{
    private readonly ReactiveMap<int, GameHex> _neighbors = new();
    private readonly Dictionary<CoverElement, int> _likeNeighbors = [];

    /// <summary>By the side of the board that they lie at.</summary>
    public IReadOnlyReactiveMap<int, GameHex> Neighbors => _neighbors;

    public void AddNeighbor(int side, GameHex neighbour)
    {
        if (_neighbors.TryAdd(side, neighbour) || _neighbors[side] == neighbour)
            return;

        GameDebug.LogError($"Trying to add other existing neighbor {neighbour.GridPos} to {GridPos} at index: {side}");
    }

    public void RemoveNeighbor(GameHex neighbour)
    {
        foreach ((int side, GameHex there) in _neighbors)
        {
            if (there != neighbour)
                continue;

            _neighbors.Remove(side);
            if (Board.Config.CoverUpgradeType == CoverUpgradeTypes.NeighboursCount)
                UpdateElementLevelsByNeighborsCount();
            return;
        }
    }

    /// <summary>Whether its pieces may take levels from neighbours.</summary>
    public bool CanUpgrade() =>
        Board.Config.GetUpgradeMode() != UpgradeModes.None
        && HexCoverData is { TileType: CoverRarityTypes.Common or CoverRarityTypes.SuperPart } tile
        && tile.Elements.Any(element => Board.Config.UpgradableCovers.Contains(element.CoverType))
        && !Board.ReservedHexCoords.Contains(GridPos);

    /// <summary>The tile and its neighbours take their levels from each other.</summary>
    public void UpdateLevelsAround()
    {
        if (Board.Config.CoverUpgradeType != CoverUpgradeTypes.NeighboursCount)
            return;

        UpdateElementLevelsByNeighborsCount();
        foreach ((_, GameHex neighbour) in _neighbors)
            neighbour.UpdateElementLevelsByNeighborsCount();
    }

    /// <summary>Gives each piece the level for the number of like covers that face it across the tile's edges.</summary>
    public void UpdateElementLevelsByNeighborsCount()
    {
        if (!CanUpgrade() || HexCoverData is not { } tile)
            return;

        _likeNeighbors.Clear();
        foreach ((_, GameHex neighbour) in _neighbors)
        {
            if (FacingPiece(tile, neighbour) is { } element)
                _likeNeighbors[element] = _likeNeighbors.GetValueOrDefault(element) + 1;
        }

        foreach (CoverElement element in tile.Elements)
        {
            int level = Board.Config.GetCoverLevelByNeighborsCount(_likeNeighbors.GetValueOrDefault(element));
            SetSectorLevel(element, Math.Max(level, element.UpgradedLevel));
        }
    }

    /// <summary>
    /// The piece that meets its like across the edge to a neighbour; null where they differ or never take levels.
    /// </summary>
    private CoverElement? FacingPiece(HexCoverData tile, GameHex neighbour)
    {
        Vector2 here = OnGround(Object.Position), there = OnGround(neighbour.Object.Position);
        Vector2 way = there - here;
        Vector2 step = way.Length() < 1e-5f ? Vector2.Zero : Vector2.Normalize(way) * (HexCoord.Sqrt3 / 4);
        return Board.TryGetTriCellInPosition(here + step, out TriCell mine)
               && Board.TryGetTriCellInPosition(there - step, out TriCell theirs)
               && mine.CoverType == theirs.CoverType
               && Board.Config.UpgradableCovers.Contains(mine.CoverType)
            ? tile.GetElement(mine.HexSectorIndex)
            : null;

        static Vector2 OnGround(Vector3 point) => new(point.X, point.Z);
    }
}
