/*
 * Works out which sides of the current tile touch a neighbour and publishes them as one
 * ConnectionResult. ShowConnectionReward builds that result from the tile's neighbours, and
 * RenewForecast repeats it when something else alters the tile's worth. PostProcessConnections
 * later acts on the result last published instead of computing it again, so it must run before
 * ClearConnectionRewards sets it to null.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Board.Grid;

/// <summary>How the current tile meets its neighbours: shown while it is turned, and paid when it is placed.</summary>
public sealed partial class GridBehaviour
{
    private readonly ReactiveValue<ConnectionResult?> _connectionResult = new();
    private readonly ReactiveList<RewardMultiplier> _rewardMultipliers = new();

    /// <summary>Null while no tile is being placed.</summary>
    public ReactiveValue<ConnectionResult?> ConnectionResult => _connectionResult;

    /// <summary>Multipliers that are shown together with the connections, and go with them.</summary>
    public IReadOnlyReactiveList<RewardMultiplier> RewardMultipliers => _rewardMultipliers;

    public void ClearConnectionRewards()
    {
        _connectionResult.Value = null;
        _rewardMultipliers.Clear();
    }

    /// <summary>For what changes the worth of a pending tile without moving it.</summary>
    private void RenewForecast()
    {
        // A pending tile that is not registered on the board is left out.
        if (Pending is { IsRegistered: true })
            ShowConnectionReward();
    }

    private void ShowConnectionReward()
    {
        if (Current is not { } hex)
            return;

        List<HexConnection> connections = [];
        foreach ((int side, GameHex neighbour) in hex.Neighbors)
        {
            if (FindConnection(hex, side, neighbour) is { } connection)
                connections.Add(connection);
        }

        // Published even when the list is empty, so a tile that touches nothing still has a
        // result, unlike the null that means no tile.
        _connectionResult.Value = new ConnectionResult(hex.GridPos, connections);
    }

    private HexConnection? FindConnection(GameHex hex, int side, GameHex neighbour)
    {
        // The two triangles lie on either side of the same hex edge, one in this tile and one in
        // the neighbour. If either has no cell, or they share no edge, there is no connection.
        TriTile mine = hex.GridPos.GetTriGridPos(side), theirs = hex.GridPos.GetOuterNeighborTriGridPos(side);
        if (!TryGetTriCell(mine, out TriCell myCell)
            || !TryGetTriCell(theirs, out TriCell neighborCell)
            || !GridExt.CommonEdge(mine, theirs, out TriEdge edge))
            return null;

        // The point halfway between the two centres, so hexes at x = 0 and x = 2 give x = 1; the
        // rotation looks from this tile towards the neighbour.
        Vector3 middle = (hex.WorldPos + neighbour.WorldPos) / 2;
        Quaternion look = Rotations.LookAlong(neighbour.WorldPos - hex.WorldPos);
        return new HexConnection(hex, edge, myCell, neighbour, neighborCell, middle, look);
    }

    private void PostProcessConnections()
    {
        if (_connectionResult.Value is not { } result)
            return;

        // Raised before the loop, so listeners get the result before it changes any levels.
        _onConnectionResults.Raise(result);
        foreach (HexConnection connection in result.HexConnections)
        {
            if (_gameManager.Config.AutoUpgradeHexEnabled)
                ChangeLevelsAt(connection);
            if (connection.IsNeighbourHasSameCover && Config.ShakeEnable)
                connection.NeighborGameHex.Shake();
        }
    }

    private void ChangeLevelsAt(HexConnection connection)
    {
        bool isMatching = connection.IsNeighbourHasSameCover;
        // A match raises the touching pieces on both tiles by one level, and a mismatch lowers
        // both by one.
        int change = isMatching ? 1 : -1;
        ChangeLevel(connection.MyTriCell, change);
        // Only the neighbour's answer decides about the effect: it is false when no tile is there
        // or its piece has no higher level, though the level change has been requested by then if
        // the tile exists.
        if (!ChangeLevel(connection.NeighborTriCell, change))
            return;

        ITemplate<PoolableFx>? effect = isMatching ? _gameManager.Config.CellUpgradeFx : _gameManager.Config.CellDegradeFxPoolable;
        if (effect != null)
        {
            Vector3 point = connection.NeighborGameHex.GetSectorCenter(connection.NeighborTriCell.HexSectorIndex);
            Pool.Instance.CreateObject(effect, Object, point, Quaternion.Identity);
        }
    }
}
