using System.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Grid;

/// <summary>What features ask of the tiles, slots and triangles. None of it changes the board.</summary>
public sealed partial class GridBehaviour
{
    private readonly List<HexCoord> _placesWithCover = [];

    /// <summary>The placed tiles.</summary>
    public int GetPlacedTilesCount() => Current == null ? _gameHexes.Count : _gameHexes.Count - 1;

    public int GetActiveGameHexesCount() => _gameHexes.Values.Count(hex => hex.HexState.Value == HexStates.Active);

    /// <summary>The place of a random tile; the origin on an empty board.</summary>
    public HexCoord GetRandomHexPos() => _gameHexes.Keys.ToList().RandomElement();

    /// <summary>A random place with a cover, each as likely however much of it lies there; false if no place has it.</summary>
    /// <param name="reservedPoses">Places that are not wanted.</param>
    public bool GetRandomPosByCover(CoverTypes coverType, IReadOnlyList<HexCoord> reservedPoses, out HexCoord spawnPos)
    {
        _placesWithCover.Clear();
        _land.CollectPlaces(coverType, _placesWithCover);
        for (int i = 0; i < reservedPoses.Count; i++)
            _placesWithCover.Remove(reservedPoses[i]);
        spawnPos = _placesWithCover.RandomElement();
        return _placesWithCover.Count > 0;
    }

    /// <summary>The point of a random free slot; the origin without one.</summary>
    public Vector3 GetRandomBoundCellPosition() => _boundHexes.Keys.ToList().RandomElement().WorldPosition();

    /// <summary>True where no tile is to be seen.</summary>
    public bool IsGridPosIsEmpty(HexCoord gridPos) =>
        !IsGameHexExists(gridPos) && _gameHexesHideStates.GetValueOrDefault(gridPos)?.Value != true;

    public bool HasWhereToPlaceTile() =>
        _boundHexes.Values.Any(slot => slot.State is BoundHex.States.Active or BoundHex.States.ActivePlus);

    /// <summary>The free slot beside the largest area of a cover that can be joined; the origin when none lies beside such an area.</summary>
    public HexCoord GetTheBiggestAreaBoundBoundHexPos(CoverTypes coverType)
    {
        HexCoord found = HexCoord.Zero;
        int largest = int.MinValue;
        foreach ((HexCoord slot, BoundHex bound) in _boundHexes)
        {
            for (int side = 0; side < 6 && bound.State != BoundHex.States.Disabled; side++)
            {
                if (TryGetTriCell(slot.GetOuterNeighborTriGridPos(side), out TriCell cell)
                    && cell.CoverType == coverType && cell.AreaSize > largest)
                    (found, largest) = (slot, cell.AreaSize);
            }
        }

        return found;
    }

    /// <summary>The tiles that the triangles belong to.</summary>
    public int CalculateHexCount(HashSet<TriTile> triTiles)
    {
        HashSet<HexCoord> hexes = [];
        foreach (TriTile triangle in triTiles)
        {
            if (TryGetTriCell(triangle, out TriCell cell))
                hexes.Add(cell.HexGridPos);
        }

        return hexes.Count;
    }

    /// <summary>Whether the current tile has one of the triangles.</summary>
    public bool ContainsCurrentHex(HashSet<TriTile> triTiles)
    {
        if (Current is not { } current)
            return false;

        foreach (TriTile triangle in current.GridPos.GetTriangles())
        {
            if (triTiles.Contains(triangle))
                return true;
        }

        return false;
    }

    /// <summary>The middle of the triangle that is nearest to all the others, on the ground.</summary>
    public Vector3 GetAreaCenter(HashSet<TriTile> area)
    {
        Vector2[] centers = [.. area.Select(triangle => TriGridLayout.One.GetTriangleCenterPosition(triangle))];
        var distances = new float[centers.Length];
        for (int i = 0; i < centers.Length; i++)
        {
            for (int j = i + 1; j < centers.Length; j++)
            {
                float distance = Vector2.Distance(centers[i], centers[j]);
                distances[i] += distance;
                distances[j] += distance;
            }
        }

        return centers.Length == 0 ? Vector3.Zero : centers[distances.IndexOf(distances.Min())].ConvertToVector3();
    }
}
