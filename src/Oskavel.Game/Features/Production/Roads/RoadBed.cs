using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Features.Production.Roads;

/// <summary>
/// Fits a road to the land: rounds its bends, lets it climb to the yards of productions, and keeps trees and houses off it.
/// It destroys the road when a tile under it goes.
/// </summary>
public sealed class RoadBed : Component
{
    private const int StepsPerBend = 4;
    private const float AboveGround = 0.014f;

    // A little more than the distance to a tile's side, so that the road is up before crops and hills begin.
    private const float YardReach = 0.9f;

    // Trees get more room, because their crowns would hide the cart.
    private const float RoomInForest = 0.27f, RoomElsewhere = 0.17f;

    private readonly CompositeDisposable _subscriptions = new();
    private GameHex[] _tiles = [];
    private Vector3[] _course = [];

    /// <summary>Takes a path through the centres of triangles, and returns the points that the road runs through.</summary>
    public List<Vector3> Lay(List<Vector3> path, GridBehaviour board)
    {
        _tiles = [.. path.Select(point => board.GetGameHex(HexCoordExt.GridPosFromWorld(point))).OfType<GameHex>().Distinct()];
        _course = [.. Rounded(path).Select(point => point with { Y = HeightAt(point) + AboveGround })];
        foreach (GameHex tile in _tiles)
        {
            // Each of these draws the tile anew, with all its props. The last one also delivers at once.
            Observable.Merge(
                    tile.OnHexCoverDataUpdatedAsObservable().AsUnitObservable(),
                    tile.OnHexCoverDataLevelUpdatedAsObservable().AsUnitObservable(),
                    tile.HexState.Skip(1).AsUnitObservable(),
                    tile.IsVisible.AsUnitObservable())
                .Subscribe(_ => Clear(tile)).AddTo(_subscriptions);
            tile.OnBeforeHexDestroyAsObservable().Subscribe(_ => Object.Destroy()).AddTo(_subscriptions);
        }

        return [.. _course];
    }

    protected override void OnDestroy()
    {
        _subscriptions.Dispose();
        foreach (Cover cover in _tiles.SelectMany(CoversOf))
            cover.Get<Clearing>()?.Restore(this);
    }

    private static IReadOnlyList<Cover> CoversOf(GameHex tile) => (tile.HexVisual as HexVisual)?.Covers ?? [];

    /// <summary>A curve around each centre, from the middle of the edge before it to the middle of the edge after it.</summary>
    private static IEnumerable<Vector3> Rounded(List<Vector3> path)
    {
        yield return path[0];
        for (int i = 1; i + 1 < path.Count; i++)
        {
            Vector3 from = (path[i - 1] + path[i]) / 2, to = (path[i] + path[i + 1]) / 2;
            for (float part = 0; part < 1; part += 1f / StepsPerBend)
                yield return Vector3.Lerp(Vector3.Lerp(from, path[i], part), Vector3.Lerp(path[i], to, part), part);
        }

        yield return (path[^2] + path[^1]) / 2;
        // The last centre lies among the buildings.
        yield return Vector3.Lerp(path[^1], path[^2], 0.12f);
    }

    private float HeightAt(Vector3 point) => _tiles
        .Where(tile => Vector3.Distance(tile.Object.Position, point) < YardReach)
        .SelectMany(CoversOf).OfType<CoverProductionSimple>()
        .Select(production => production.YardHeight).FirstOrDefault();

    private void Clear(GameHex tile)
    {
        foreach (Cover cover in CoversOf(tile))
        {
            float room = cover.CoverType == CoverTypes.Forest ? RoomInForest : RoomElsewhere;
            cover.Get<Clearing>()?.Clear(this, foot =>
            {
                Vector3 place = tile.Object.Position + Vector3.Transform(foot.ConvertToVector3(), tile.Object.Rotation * cover.Object.LocalRotation);
                return _course.Any(point => Vector3.Distance(point with { Y = place.Y }, place) < room);
            });
        }
    }
}
