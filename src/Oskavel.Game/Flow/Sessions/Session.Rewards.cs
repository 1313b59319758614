/*
 * Turns the grid's connection results into a preview and then into flying points. Init subscribes
 * ShowReward to the current result and PayReward to the results that are paid out. The preview
 * lives in two reactive values, a total and a map by edge, which ProcessNewConnections brings up
 * to date edge by edge. Payment reads neither of them: it asks the calculator again and sends each
 * point through the session's moving amounts.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>Shows what a tile would earn while it is being placed, and pays it when it is.</summary>
public sealed partial class Session
{
    private readonly ReactiveValue<int> _curReward = new();
    private readonly ReactiveMap<TriEdge, HexConnectionRewardData?> _curConnectionRewardDict = new();
    private readonly List<ISessionAdditionalScoreProvider> _additionalScoreProviders;

    /// <summary>All that the tile that is being placed would earn. What a building pays once it is finished comes later, and is left out.</summary>
    public ReadOnlyReactiveValue<int> CurrentReward => _curReward;

    /// <summary>The share of each edge to a neighbour; null for one that pays nothing.</summary>
    public IReadOnlyReactiveMap<TriEdge, HexConnectionRewardData?> CurConnectionRewardDict => _curConnectionRewardDict;

    private void ShowReward(ConnectionResult? result)
    {
        if (result == null || _gridBehaviour.CurrentGameHex.Value is not { } tile)
        {
            _curReward.Value = 0;
            _curConnectionRewardDict.Clear();
            return;
        }

        // Without an answer from the calculator the last preview stays as it is, unlike above,
        // where it is emptied.
        if (ConnectionRewardCalculator.CalculateConnectionsReward() is not { } rewards)
            return;

        _curReward.Value = rewards.Sum(reward => reward.RewardCount)
            + _additionalScoreProviders.Sum(provider => provider.GetAdditionalScore(tile));
        ProcessNewConnections(result.HexConnections);
    }

    /// <summary>Updates only the edges that have changed, so that what is drawn on the others stays.</summary>
    private void ProcessNewConnections(IReadOnlyList<HexConnection> connections)
    {
        // New edges wait here until changed and vanished ones have been dealt with, so they enter
        // the map last.
        List<HexConnection> newConnections = [];
        foreach (HexConnection connection in connections)
        {
            if (!_curConnectionRewardDict.TryGetValue(connection.TriEdge, out HexConnectionRewardData? shown))
            {
                newConnections.Add(connection);
            }
            else if (CoversOf(shown?.HexConnection) != CoversOf(connection)
                || shown?.RewardCount != ConnectionRewardCalculator.CalculateConnectionReward(connection)?.RewardCount)
            {
                _curConnectionRewardDict.Remove(connection.TriEdge);
                Show(connection);
            }
        }

        HashSet<TriEdge> edges = [.. connections.Select(connection => connection.TriEdge)];
        // Copied to an array first, because the loop removes from the map whose keys it reads.
        foreach (TriEdge gone in _curConnectionRewardDict.Keys.Where(edge => !edges.Contains(edge)).ToArray())
            _curConnectionRewardDict.Remove(gone);
        foreach (HexConnection connection in newConnections)
            Show(connection);
    }

    /// <summary>
    /// An edge held with null has no covers, which differs from any real pair, so it is worked out
    /// again at each update.
    /// </summary>
    private static (CoverTypes Mine, CoverTypes Theirs)? CoversOf(HexConnection? connection) =>
        connection == null ? null : (connection.ConnectionType, connection.NeighborTriCell.CoverType);

    private void Show(HexConnection connection) =>
        _curConnectionRewardDict[connection.TriEdge] = ConnectionRewardCalculator.CalculateConnectionReward(connection);

    /// <summary>
    /// The providers' additional score is part of the preview total only; nothing here pays it.
    /// </summary>
    private void PayReward(ConnectionResult result)
    {
        foreach (HexConnection connection in result.HexConnections)
        {
            if (ConnectionRewardCalculator.CalculateConnectionReward(connection) is not { } reward)
                continue;

            // One flight per point: a count of 3 starts three flights of 1, and a count of 0
            // starts none.
            for (int i = 0; i < reward.RewardCount; i++)
                LetFly(reward);
        }
    }

    private void LetFly(HexConnectionRewardData reward)
    {
        SessionResourceTypes resource = reward.SessionResourceType;
        // Raised before the flight starts, so GetResourceCount includes the point at once.
        ChangeMovingResource(resource, 1);
        _movingPointsController.CreateMovingPoints(
            _movingPointsController.ConvertSessionResourceToMovingPoints(resource),
            amount: 1,
            reward.HexConnection.WorldPos,
            arrived =>
            {
                // Lowered before the real amount rises, so that whoever reacts to the arrival
                // doesn't count the point twice. With 10 there and 1 flying, the total goes from
                // 11 to 10 and back to 11.
                ChangeMovingResource(resource, -arrived);
                ChangeResource(resource, arrived);
            },
            collectAllAction: null,
            pointsCount: 1);
    }
}
