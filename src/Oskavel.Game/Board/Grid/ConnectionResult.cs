using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// How a tile meets its neighbours where it stands now: a connection for each of them, whether their covers match or not.
/// </summary>
public sealed class ConnectionResult(HexCoord originHexCoord, IReadOnlyList<HexConnection> hexConnections)
{
    public HexCoord OriginHexCoord { get; } = originHexCoord;
    public IReadOnlyList<HexConnection> HexConnections { get; } = hexConnections;

    public int MatchingCount => HexConnections.Count(connection => connection.IsNeighbourHasSameCover);
}
