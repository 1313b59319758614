using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using R3;

namespace Oskavel.Game.Board.Grid;

/// <summary>What lies on the board to be picked up. Collecting one collects all that lie on the same place.</summary>
public sealed partial class GridBehaviour
{
    private readonly ReactiveMap<HexCoord, List<PickUp>> _activePickUps = new();
    private readonly EventStream<PickUp> _onPickupAdded = new();
    private readonly EventStream<PickUp> _onPickupRemoved = new();

    /// <summary>By place, in the order in which they came. A place where all were taken keeps its empty list.</summary>
    public IReadOnlyReactiveMap<HexCoord, List<PickUp>> ActivePickups => _activePickUps;

    /// <summary>The pickups of all places, in the order of <see cref="ActivePickups"/>.</summary>
    public IEnumerable<PickUp> Pickups => _activePickUps.Values.SelectMany(static here => here);

    public Observable<PickUp> OnPickupAddedAsObservable() => _onPickupAdded;

    public Observable<PickUp> OnPickupRemovedAsObservable() => _onPickupRemoved;

    /// <param name="rewardAmount">In stars.</param>
    /// <param name="exactLocation">Otherwise it lands somewhere near the point, maybe on a neighbouring place.</param>
    public void SpawnScorePickUp(Vector3 worldPos, CoverTypes coverType, int rewardAmount, int bornGameTime, bool exactLocation)
    {
        Vector3 place = exactLocation ? worldPos : Near(worldPos);
        SpawnPickUp(place, PickUpTypes.Score, bornGameTime, HexCoordExt.GridPosFromWorld(place), pickUp =>
            (pickUp as ScorePickUp)?.InitScorePickup(coverType, rewardAmount));
    }

    /// <summary>Each tile is a pickup of its own.</summary>
    /// <param name="exactLocation">Otherwise they land somewhere near the point, and bounce away from there.</param>
    public void SpawnTilePickUp(Vector3 worldPos, int amount, int bornGameTime, bool exactLocation)
    {
        Vector3 place = exactLocation ? worldPos : Near(worldPos);
        for (int i = 0; i < amount; i++)
        {
            SpawnPickUp(place, PickUpTypes.Tile, bornGameTime, HexCoordExt.GridPosFromWorld(place), pickUp =>
                (pickUp as TilePickUp)?.InitTilePickup(1, bounce: !exactLocation));
        }
    }

    public void SpawnUpgradePickUp(Vector3 worldPos, HexCoord gridPos, int bornGameTime) =>
        SpawnPickUp(worldPos, PickUpTypes.Upgrade, bornGameTime, gridPos, static pickUp => (pickUp as UpgradePickUp)?.InitUpgradePickup());

    /// <summary>Takes a pickup that has paid off the board, and lets the others on its place pay in their turn.</summary>
    public void CollectPickup(PickUp pickup)
    {
        if (!_activePickUps.TryGetValue(pickup.GridPos, out List<PickUp>? here))
            return;

        if (here.Remove(pickup))
            _onPickupRemoved.Raise(pickup);
        AnalyticsManager.Instance.TrackPickUpCollected(pickup.GetPickupType());
        pickup.Object.Destroy();
        if (here.Count > 0)
            here[0].Interact();
    }

    private Vector3 Near(Vector3 worldPos)
    {
        Vector2 away = GlobalRandom.InsideUnitDisc() * Config.PickupSpawnRadius;
        return worldPos + new Vector3(away.X, 0, away.Y);
    }

    private void SpawnPickUp(
        Vector3 worldPos, PickUpTypes pickUpType, int bornGameTime, HexCoord gridPos, Action<PickUp> setValue)
    {
        if (Config.GetPickupPrefab(pickUpType) is not { } template)
            return;

        PickUp pickUp = template.Create(Object, pickUp => pickUp.Object.Position = worldPos);
        pickUp.Init(_gameManager, this, bornGameTime, gridPos);
        setValue(pickUp);
        if (!_activePickUps.TryGetValue(gridPos, out List<PickUp>? here))
            _activePickUps[gridPos] = here = [];
        here.Add(pickUp);
        _onPickupAdded.Raise(pickUp);
    }

    private void SpawnPickups(IEnumerable<PickupData?> pickupDatas)
    {
        foreach (PickupData? saved in pickupDatas)
        {
            Vector3 place = saved == null ? default : new Vector3(saved.PosX, 0, saved.PosY);
            switch (saved)
            {
                case ScorePickupData score:
                    SpawnScorePickUp(place, score.CoverType, score.RewardAmount, score.TimeCreated, exactLocation: true);
                    break;
                case TilePickupData tile:
                    SpawnTilePickUp(place, tile.Amount, tile.TimeCreated, exactLocation: true);
                    break;
                case UpgradePickupData upgrade:
                    SpawnUpgradePickUp(place, upgrade.GridPos.ToHexCoord(), upgrade.TimeCreated);
                    break;
            }
        }
    }

    private void ClearPickups()
    {
        foreach (PickUp pickUp in Pickups.ToArray())
        {
            _onPickupRemoved.Raise(pickUp);
            pickUp.Object.Destroy();
        }

        _activePickUps.Clear();
    }
}
