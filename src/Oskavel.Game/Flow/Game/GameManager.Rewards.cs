using System.Numerics;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// What features give to the running level. It flies to its counter in points of one each: until a point arrives, its share is
/// booked as on its way. Positions are places on the board, or viewport positions.
/// </summary>
public sealed partial class GameManager
{
    private readonly List<HexCoverData> _tilesFlyingToHead = [];

    /// <summary>The given tiles that have not reached the hand yet, in the order that they will have at its front.</summary>
    public IReadOnlyList<HexCoverData> TilesFlyingToHead => _tilesFlyingToHead;

    /// <summary>Everything is added at once and nothing flies, for automated play.</summary>
    public bool SilentResourcesCollect { get; set; }

    /// <summary>The authored value, unless a lesson has replaced it. No reward is computed from it.</summary>
    public int ConnectionResultReward { get; private set; }

    public void SetConnectionResultReward(int reward) => ConnectionResultReward = reward;

    /// <summary>Stars that have arrived.</summary>
    public void AddScore(int score) => Land(SessionResourceTypes.Stars, score);

    public void AddKeys(int keysCount) => _session.Value?.ChangeResource(SessionResourceTypes.Keys, keysCount);

    /// <summary>Adds tiles at once, without a flight.</summary>
    public void GiveTiles(int count, string placement)
    {
        _session.Value?.ChangeMovingResource(SessionResourceTypes.Tiles, count);
        AddTiles(count, placement, withAnalytics: true);
    }

    /// <summary>Makes a tile the current one at once, and adds one to the tiles that are left.</summary>
    public void GiveTileToHead(HexCoverData? tile, string placement)
    {
        _tilesHand.AddTileToHead(tile);
        GiveTiles(1, placement);
    }

    /// <summary>Lands tiles that were booked as flying. For tiles that were not booked, call <see cref="GiveTiles"/>.</summary>
    public void AddTiles(int tileCount, string placement, bool withAnalytics)
    {
        Land(SessionResourceTypes.Tiles, tileCount);
        // Otherwise the next placement fills the hand, for which an empty one has no tile.
        if (!_shuffleAllEnabled.Value || _tilesHand.Tiles.Count == 0)
            RequestTilesFill();
        if (withAnalytics)
            AnalyticsManager.Instance.TrackGotTiles(tileCount, placement, 0);
    }

    /// <summary>Given tiles go before all others in the hand, one after the other, from the start index of the list down.</summary>
    public void AddTilesToHead(IReadOnlyList<HexCoverData> tilesToAdd, string placement, int startIndex, int amount, bool withAnalytics)
    {
        Land(SessionResourceTypes.Tiles, amount);
        for (int i = startIndex; i > startIndex - amount; i--)
            _tilesHand.AddTileToHead(tilesToAdd[i]);
        if (withAnalytics)
            AnalyticsManager.Instance.TrackGotTiles(tilesToAdd.Count, placement, 0);
    }

    public void AddScoreInWorldPos(Vector3 worldPos, int count) => GiveScore(count, () =>
        _movingPointsController.CreateMovingPoints(MovingPointTypes.Star, count, worldPos, AddScore, collectAllAction: null, count));

    public void AddScoreInVpPos(Vector2 vpPos, int count) => GiveScore(count, () =>
        _movingPointsController.CreateMovingPointsViewportPos(MovingPointTypes.Star, count, vpPos, AddScore, collectAllAction: null, count));

    public void AddTilesInWorldPos(Vector3 worldPos, int count, string placement, int connectionsCount)
    {
        _session.Value?.ChangeMovingResource(SessionResourceTypes.Tiles, count);
        BringTiles(count, placement, connectionsCount, (collect, collectAll) =>
            _movingPointsController.CreateMovingPoints(MovingPointTypes.Tile, count, worldPos, collect, collectAll, count));
    }

    public void AddTilesInViewportPos(Vector2 vpPos, int count, string placement)
    {
        _session.Value?.ChangeMovingResource(SessionResourceTypes.Tiles, count);
        LetTilesFly(vpPos, count, placement);
    }

    /// <summary>For tiles that are booked already.</summary>
    public void LetTilesFly(Vector2 vpPos, int count, string placement) =>
        BringTiles(count, placement, connectionsCount: 0, (collect, collectAll) =>
            _movingPointsController.CreateMovingPointsViewportPos(MovingPointTypes.Tile, count, vpPos, collect, collectAll, count));

    /// <summary>The list keeps its order before the tiles that the hand holds.</summary>
    public void AddTilesInWorldPosToHead(Vector3 worldPos, IReadOnlyList<HexCoverData> tilesToAdd, string placement) =>
        BringTilesToHead(tilesToAdd, placement, (collect, collectAll) =>
            _movingPointsController.CreateMovingPoints(MovingPointTypes.Tile, tilesToAdd.Count, worldPos, collect, collectAll, tilesToAdd.Count));

    /// <inheritdoc cref="AddTilesInWorldPosToHead"/>
    public void AddTilesInViewportPosToHead(Vector2 vpPos, IReadOnlyList<HexCoverData> tilesToAdd, string placement) =>
        BringTilesToHead(tilesToAdd, placement, (collect, collectAll) => _movingPointsController.CreateMovingPointsViewportPos(
            MovingPointTypes.Tile, tilesToAdd.Count, vpPos, collect, collectAll, tilesToAdd.Count));

    /// <summary>Books tiles for the front of the hand, and leaves their flight to the caller.</summary>
    /// <param name="letFly">Is given what to call with each arriving amount, and after the last. Not called in silent mode.</param>
    public void BringTilesToHead(IReadOnlyList<HexCoverData> tilesToAdd, string placement, Action<Action<int>, Action> letFly)
    {
        int count = tilesToAdd.Count, next = count - 1;
        if (SilentResourcesCollect)
        {
            AddTilesToHead(tilesToAdd, placement, next, count, withAnalytics: true);
            return;
        }

        _session.Value?.ChangeMovingResource(SessionResourceTypes.Tiles, count);
        _tilesFlyingToHead.InsertRange(0, tilesToAdd);
        letFly(Collect, CollectAll);

        void Collect(int arrived)
        {
            arrived = Math.Min(arrived, next + 1);
            for (int i = next; i > next - arrived; i--)
                _tilesFlyingToHead.Remove(tilesToAdd[i]);
            AddTilesToHead(tilesToAdd, placement, next, arrived, withAnalytics: false);
            next -= arrived;
        }

        void CollectAll() => AnalyticsManager.Instance.TrackGotTiles(count, placement, 0);
    }

    public void AddKeysInViewportPos(Vector2 vpPos, int count)
    {
        if (SilentResourcesCollect)
        {
            AddKeys(count);
            return;
        }

        _session.Value?.ChangeMovingResource(SessionResourceTypes.Keys, count);
        _movingPointsController.CreateMovingPointsViewportPos(
            MovingPointTypes.Key, count, vpPos, arrived => Land(SessionResourceTypes.Keys, arrived), collectAllAction: null, count);
    }

    private void GiveScore(int count, Action letFly)
    {
        if (SilentResourcesCollect)
        {
            AddScore(count);
            return;
        }

        _session.Value?.ChangeMovingResource(SessionResourceTypes.Stars, count);
        letFly();
    }

    private void BringTiles(int count, string placement, int connectionsCount, Action<Action<int>, Action> letFly)
    {
        if (SilentResourcesCollect)
        {
            AddTiles(count, placement, withAnalytics: true);
            return;
        }

        letFly(
            arrived => AddTiles(arrived, placement, withAnalytics: false),
            () => AnalyticsManager.Instance.TrackGotTiles(count, placement, connectionsCount));
    }

    private void Land(SessionResourceTypes resource, int amount)
    {
        _session.Value?.ChangeMovingResource(resource, -amount);
        _session.Value?.ChangeResource(resource, amount);
    }
}
