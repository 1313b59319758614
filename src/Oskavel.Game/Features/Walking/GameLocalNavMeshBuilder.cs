using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Features.Walking;

/// <summary>
/// Keeps one walking surface for each cover on the board. A surface is built when it is first requested, and updated on a worker
/// once its cover has not changed for a moment.
/// </summary>
public sealed class GameLocalNavMeshBuilder : ManagerBase<NavMeshSurfacesConfig>
{
    private const float SpawnReach = 0.9f;

    private readonly Dictionary<CoverTypes, WalkingSurface> _surfaces = [];
    private readonly List<CoverGround> _grounds = [];
    private readonly Dictionary<CoverTypes, IDisposable> _rebuildTimers = [];
    [Peer] private GridBehaviour _grid = null!;
    private bool _isBoardCreated;

    /// <summary>The <see cref="WalkingAgent.Kind"/> of those who walk on a cover. Logs an error for a cover without a binding.</summary>
    public bool GetAgentTypeID(CoverTypes coverType, out int id)
    {
        if (Config.GetBinding(coverType) is { } binding)
        {
            id = KindOf(binding);
            return true;
        }

        GameDebug.LogError($"Can't find key for NavMeshSurface: {coverType}");
        id = 0;
        return false;
    }

    /// <summary>Finds the nearest point of a cover's surface, within about half a tile.</summary>
    public bool GetRandomSpawnPosOnNavMeshSurface(CoverTypes coverType, Vector3 areaPosition, out Vector3 point)
    {
        point = Vector3.Zero;
        return _surfaces.TryGetValue(coverType, out WalkingSurface? surface)
            && WalkingSurfaces.Current.TryFindNearest(areaPosition, SpawnReach, surface.Kind, out point);
    }

    public bool TryToBuildCompletePath(CoverTypes coverType, Vector3 from, Vector3 to) =>
        _surfaces.TryGetValue(coverType, out WalkingSurface? surface)
        && WalkingSurfaces.Current.GetPathStatus(from, to, surface.Kind) == WalkPathStatus.Complete;

    public void UpdateSurface(IReadOnlyList<CoverTypes> coverTypes)
    {
        foreach (CoverTypes coverType in coverTypes)
            UpdateSurface(coverType);
    }

    /// <summary>Requests an update. Each request restarts the cover's delay; a cover without a binding is ignored.</summary>
    public void UpdateSurface(CoverTypes coverType)
    {
        if (Config.GetBinding(coverType) is not { } binding)
            return;

        _rebuildTimers.GetValueOrDefault(coverType)?.Dispose();
        if (!_surfaces.TryGetValue(coverType, out WalkingSurface? surface))
            surface = _surfaces[coverType] = CreateSurface(binding);
        _rebuildTimers[coverType] = Runtime.Current.Timers.After(Config.RebuildDelay, surface.Update);
    }

    /// <summary>Completes the updates that are running. They take two frames, which on a slow machine is longer than a caller has waited.</summary>
    public void FinishUpdates()
    {
        foreach (WalkingSurface surface in _surfaces.Values.Where(static surface => surface.IsUpdating))
            surface.Build();
    }

    /// <summary>Cancels the updates that are pending.</summary>
    public void ClearDisposables()
    {
        foreach (IDisposable timer in _rebuildTimers.Values)
            timer.Dispose();
        _rebuildTimers.Clear();
    }

    /// <summary>Removes every surface, with its pending update.</summary>
    public void ClearAll()
    {
        ClearDisposables();
        foreach (WalkingSurface surface in _surfaces.Values)
        {
            surface.Clear();
            surface.Object.Destroy();
        }

        _surfaces.Clear();
        _grounds.Clear();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _grid.OnAfterGridCreatedAsObservable().Subscribe(_ => CreateSurfacesOfBoard()).AddTo(_compositeDisposable);
        _grid.OnBeforeGridClearingAsObservable().Subscribe(_ =>
        {
            _isBoardCreated = false;
            ClearAll();
        }).AddTo(_compositeDisposable);
        _grid.OnHexGridUpdatedAsObservable().Subscribe(FollowTile).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        ClearDisposables();
        base.OnDestroy();
    }

    private static int KindOf(LayerBinding binding) => WalkingSurfaces.Current.Define(new WalkerKind(binding.AgentTypeID, binding.Radius));

    private void CreateSurfacesOfBoard()
    {
        _isBoardCreated = true;
        UpdateSurface([.. _grid.CoverTypesTotalStats.Where(static sectors => sectors.Value > 0).Select(static sectors => sectors.Key)]);
    }

    /// <summary>Called for the tiles that the player places or erases, and for those that a feature puts down or rewrites.</summary>
    private void FollowTile(HexCoord place)
    {
        foreach (CoverGround ground in _grounds)
        {
            if (ground.Read(place))
                UpdateSurface(ground.CoverType);
        }

        if (_isBoardCreated && _grid.GetGameHex(place) is { MovingState.Value: HexCellMovingStates.Placed, HexCoverData: { } tile })
            UpdateSurface(tile.GetCoverTypes());
    }

    private WalkingSurface CreateSurface(LayerBinding binding)
    {
        var ground = new CoverGround(_grid, binding);
        _grounds.Add(ground);
        WalkingSurface surface = Object.AddChild(new SceneObject($"{binding.CoverType}_Surface")).Add<WalkingSurface>();
        surface.Kind = KindOf(binding);
        surface.MinArea = Config.MinRegionArea;
        surface.Source = ground.GetFaces;
        surface.Build();
        return surface;
    }
}
