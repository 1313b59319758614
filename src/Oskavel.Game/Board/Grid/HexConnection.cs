using System.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>The edge between a tile that is being placed and one of its neighbours.</summary>
public sealed class HexConnection(
    GameHex myGameHex,
    TriEdge triEdge,
    TriCell myTriCell,
    GameHex neighbor,
    TriCell neighborTriCell,
    Vector3 worldPos,
    Quaternion lookRotation)
{
    public GameHex MyGameHex { get; } = myGameHex;
    public GameHex NeighborGameHex { get; } = neighbor;

    /// <summary>The tile's triangle at the edge, as it was when the connection was found.</summary>
    public TriCell MyTriCell { get; } = myTriCell;

    public TriCell NeighborTriCell { get; } = neighborTriCell;

    /// <summary>From the tile towards the neighbour.</summary>
    public Quaternion LookRotation { get; } = lookRotation;

    /// <summary>Half-way between the two centres, on the ground.</summary>
    public Vector3 WorldPos { get; } = worldPos;

    public TriEdge TriEdge { get; set; } = triEdge;

    public CoverTypes ConnectionType => MyTriCell.CoverType;

    public bool IsNeighbourHasSameCover => MyTriCell.CoverType == NeighborTriCell.CoverType;

    /// <summary>How many of the two tiles are unique ones.</summary>
    public int UniqHexCount() => (IsUnique(MyGameHex) ? 1 : 0) + (IsUnique(NeighborGameHex) ? 1 : 0);

    private static bool IsUnique(GameHex hex) => hex.HexCoverData?.TileType == CoverRarityTypes.Unique;
}
