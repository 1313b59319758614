using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Ambience.Decor;
using R3;

namespace Oskavel.Game.Features.Production.Roads;

/// <summary>
/// Lays a road with a cart from each production that is placed to the nearest town, over forests and plains. Roads are
/// decoration: they are never laid anew, and they are not saved.
/// </summary>
public sealed class RoadsManager : ToggleManagerBase<RoadsManagerConfig>
{
    private const int MostWaves = 300;
    private const float PathHeight = 0.1f;

    private readonly List<Road> _roads = [];
    [Peer] private GridBehaviour _gridBehaviour = null!;

    /// <summary>The centres of the triangles on the shortest way from a town back to a tile; empty when there is no way.</summary>
    public List<Vector3> GetPath(HexCoord gridPos)
    {
        List<TriTile>? shortest = Enumerable.Range(0, 6)
            .Select(side => GridExt.GetPathToTargetTri(gridPos.GetTriGridPos(side), IsValidFinalCoverType, IsValidTri, MostWaves))
            .OfType<List<TriTile>>()
            .MinBy(path => path.Count);
        return [.. (shortest ?? []).Select(triangle => TriGridLayout.One.GetTriangleCenterPosition(triangle).ConvertToVector3() with { Y = PathHeight })];
    }

    /// <summary>A production that touches a town gets no road.</summary>
    public void CreateRoad(GameHex hex)
    {
        List<Vector3> path = GetPath(hex.GridPos);
        if (path.Count <= 2)
            return;

        Road road = Config.Road.Create(Object);
        _roads.Add(road);
        road.Init(road.Object.Add(new RoadBed()).Lay(path, _gridBehaviour));
    }

    public void ClearRoads()
    {
        foreach (Road road in _roads)
            road.Object.Destroy();
        _roads.Clear();
    }

    public bool IsValidTri(TriTile triangle) => CoverAt(triangle) is CoverTypes.Forest or CoverTypes.Plain;

    public bool IsValidFinalCoverType(TriTile triangle) => CoverAt(triangle) == CoverTypes.Town;

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gridBehaviour.OnAfterGameHexPlaced
            .Where(hex => hex.HexCoverData?.TileType == CoverRarityTypes.Production)
            .Subscribe(CreateRoad).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => ClearRoads()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnBeforeGridCreatedAsObservable().Subscribe(_ => ClearRoads()).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        ClearRoads();
        base.OnManagerDisabled();
    }

    private CoverTypes CoverAt(TriTile triangle) => _gridBehaviour.TryGetTriCell(triangle, out TriCell cell) ? cell.CoverType : CoverTypes.None;
}
