using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.ClosedAreas;

/// <summary>
/// Tracks the larger areas, and pays a star for each tile of one that a placement has closed. It saves nothing: an area that is closed
/// when a level begins or goes on has been paid, or was not the player's work.
/// </summary>
public sealed class AreasManager : ToggleManagerBase<AreasManagerConfig>, ISessionAdditionalScoreProvider
{
    /// <summary>In triangles. The cost of the board's exact centre grows with the square of an area's size.</summary>
    private const int LargestWithExactCenter = 120;

    private readonly ReactiveMap<int, Area> _areas = new();
    private readonly HashSet<int> _closedIds = [];
    private readonly AreaTargetUiLogic _areaTargetUiLogic;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TargetsUI _targetsUI = null!;

    public AreasManager() => _areaTargetUiLogic = new AreaTargetUiLogic(this);

    /// <summary>By the board's area ids. An area that a tile touches is removed and added again.</summary>
    public IReadOnlyReactiveMap<int, Area> Areas => _areas;

    /// <summary>A point on the area, near its middle; zero for an unknown id.</summary>
    public Vector3 GetAreaWorldCenter(int areaId) => _gridBehaviour.GetAreaTrisWithId(areaId) switch
    {
        null or { Count: 0 } => Vector3.Zero,
        { Count: 2 } pair => MeanOf(pair).ConvertToVector3(),
        { Count: <= LargestWithExactCenter } triangles => _gridBehaviour.GetAreaCenter(triangles),
        var triangles => NearestTo(MeanOf(triangles), triangles).ConvertToVector3(),
    };

    public int GetAdditionalScore(GameHex tile) => _areas.Values.Where(static area => area.IsClosed.Value).Sum(static area => area.HexCount.Value);

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        if (_gameManager.CreateMode.Value == CreateModes.Creating)
            _gameManager.CancelGameHexManipulation(); // An area that the pending tile closes would count as paid.
        foreach ((int id, AreaData area) in _gridBehaviour.Areas)
            Track(id, area);
        RetireClosedAreas();

        _gridBehaviour.OnLandChanged.Subscribe(_ => PostprocessArea()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => _closedIds.Clear()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnAfterGridCreatedAsObservable().Subscribe(_ => RetireClosedAreas()).AddTo(_toggleCompositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(_ => RetireClosedAreas()).AddTo(_toggleCompositeDisposable); // Of a layout.
        _gridBehaviour.Areas.Added.Subscribe(added => Track(added.Key, added.Value)).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.Areas.Removed.Subscribe(removed => _areas.Remove(removed.Key)).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.Areas.Cleared.Subscribe(_ => _areas.Clear()).AddTo(_toggleCompositeDisposable);
        _targetsUI.AddLogicComponent(_areaTargetUiLogic);
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        _targetsUI.RemoveLogicComponent(_areaTargetUiLogic);
        _areas.Clear();
        _closedIds.Clear();
    }

    private static Vector2 MeanOf(HashSet<TriTile> triangles)
    {
        Vector2 sum = Vector2.Zero;
        foreach (TriTile triangle in triangles)
            sum += TriGridLayout.One.GetTriangleCenterPosition(triangle);
        return sum / triangles.Count;
    }

    private static Vector2 NearestTo(Vector2 point, HashSet<TriTile> triangles)
    {
        TriTile under = TriGridLayout.One.PickTri(point);
        return triangles.Contains(under)
            ? TriGridLayout.One.GetTriangleCenterPosition(under)
            : triangles.Select(TriGridLayout.One.GetTriangleCenterPosition).MinBy(center => Vector2.DistanceSquared(center, point));
    }

    private void Track(int id, AreaData data)
    {
        if (_closedIds.Contains(id) || data.Size < Config.GetMinAreaSize() || _areas.ContainsKey(id))
            return;

        var area = new Area(this, _gridBehaviour, id);
        area.UpdateProgress(data);
        _areas.Add(id, area);
    }

    private void PostprocessArea()
    {
        foreach (Area area in RetireClosedAreas())
            _gameManager.AddScoreInWorldPos(area.WorldPos, area.HexCount.Value);
    }

    /// <summary>Stops tracking the closed areas for as long as the board stays, and returns them.</summary>
    private List<Area> RetireClosedAreas()
    {
        List<Area> closed = [];
        foreach ((int id, Area area) in _areas.Where(static entry => entry.Value.IsClosed.Value).ToArray())
        {
            _closedIds.Add(id);
            _areas.Remove(id);
            closed.Add(area);
        }

        return closed;
    }
}
