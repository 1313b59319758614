using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.Boosters;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// Calculates what the edges between tiles pay. One pays when both sides show the same cover, or when one of them goes with
/// every cover; the tile's own side decides in which resource.
/// </summary>
public sealed class ConnectionRewardCalculator(GameManager gameManager, GridBehaviour gridBehaviour, BoosterManager boosterManager)
{
    private GameManagerConfig Config => gameManager.Config;

    /// <summary>Null for an edge that pays nothing.</summary>
    public HexConnectionRewardData? CalculateConnectionReward(HexConnection? connection) =>
        Price(connection, withBonusOnly: false);

    /// <summary>What boosters alone add to an edge.</summary>
    public HexConnectionRewardData? CalculateBonusConnectionReward(HexConnection? connection) =>
        Price(connection, withBonusOnly: true);

    /// <summary>What the tile that is being placed would earn where it stands now; null without such a tile.</summary>
    public List<HexConnectionRewardData>? CalculateConnectionsReward() =>
        gridBehaviour.ConnectionResult.Value is { } preview
            ? [.. preview.HexConnections.Select(CalculateConnectionReward).OfType<HexConnectionRewardData>()]
            : null;

    /// <summary>Whether the two sides go together.</summary>
    public bool IsPaying(HexConnection connection) =>
        connection.IsNeighbourHasSameCover
        || Config.IsCoverMatchWithAllTypes(connection.NeighborTriCell.CoverType)
        || Config.IsCoverMatchWithAllTypes(connection.ConnectionType);

    private HexConnectionRewardData? Price(HexConnection? connection, bool withBonusOnly)
    {
        if (connection == null
            || !IsPaying(connection)
            || Config.GetResourceTypeForCoverMatching(connection.ConnectionType) is not { } resource)
            return null;

        int count = boosterManager.GetBonusValue<StarRewardBoosterHandler>(connection.ConnectionType);
        if (!withBonusOnly)
            count += 1 + boosterManager.CheckForSuperTileRewardBonus(connection);
        for (int unique = connection.UniqHexCount(); unique > 0; unique--)
            count *= Config.GetRewardMultForRarity(CoverRarityTypes.Unique);
        return new HexConnectionRewardData(connection, count, resource);
    }
}
