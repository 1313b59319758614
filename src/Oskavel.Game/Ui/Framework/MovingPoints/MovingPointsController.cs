using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>
/// Brings what the player earns to its counter, in points that each carry a share. It changes no amount itself: the caller
/// books it as on its way first, and moves it to the real amount as the shares arrive.
/// </summary>
/// <remarks>
/// When the program pauses or quits, and when a level ends or is left, all shares are paid at once, each exactly once, and the
/// visible points fly on empty. A save lands nothing: an amount that the caller has not booked is missing from it.
/// </remarks>
/// <example>
/// <code>
/// session.ChangeMovingResource(resource, amount);
/// _movingPointsController.CreateMovingPointsViewportPos(
///     MovingPointTypes.Tile, amount, startViewportPos,
///     share =&gt; { session.ChangeMovingResource(resource, -share); session.ChangeResource(resource, share); },
///     collectAllAction: null, pointsCount: 10);
/// </code>
/// </example>
public sealed partial class MovingPointsController : ManagerBase<MovingPointsControllerConfig>
{
    private readonly List<MovingPointsTargetInfo> _movingPointsTargetsList = [];

    /// <summary>Those that still have something to pay.</summary>
    private readonly List<MovingPoint> _flying = [];

    private UIManager _uiManager = null!;
    private Camera _uiCamera = null!;
    private Camera? _gameCamera;
    private VibrationsManager? _vibrationsManager;
    private double _lastHapticTime = double.NegativeInfinity;

    /// <summary>Where points fly that have no counter.</summary>
    public required SceneObject MovingPointsTargetRect { get; init; }

    public MovingPointTypes ConvertSessionResourceToMovingPoints(SessionResourceTypes resourceType) =>
        Config.ConvertSessionResource(resourceType);

    /// <summary>Null for a type that doesn't show in the skin in use.</summary>
    public RewardCollectParams? GetCollectParams(MovingPointTypes type)
    {
        bool isClassic = _uiManager.Config.GetUISetType() == UISetTypes.Classic;
        return (isClassic ? Config.TypesCollectParams : Config.TypesCollectParamsContemporary).Find(look => look.Type == type);
    }

    /// <summary>The counter that was registered first, of those that are seen.</summary>
    public Vector3 GetTargetPos(MovingPointTypes pointType)
    {
        MovingPointsTargetInfo? target = _movingPointsTargetsList.Find(target => target.MovingPointType == pointType);
        return (target?.Transform ?? MovingPointsTargetRect).Position;
    }

    public void AddMovingPointsTarget(MovingPointsTargetInfo target)
    {
        if (!_movingPointsTargetsList.Contains(target))
            _movingPointsTargetsList.Add(target);
    }

    public void RemoveMovingPointTarget(MovingPointsTargetInfo targetToRemove) => _movingPointsTargetsList.Remove(targetToRemove);

    /// <summary>Pays all shares that are on their way.</summary>
    public void LandAll()
    {
        foreach (MovingPoint point in _flying.ToArray())
        {
            _flying.Remove(point);
            point.Land();
        }
    }

    /// <summary>Pays all shares that are on their way, and removes the points from the screen.</summary>
    public void Clear()
    {
        LandAll();
        foreach (SceneObject point in Object.Children.Where(child => child != MovingPointsTargetRect).ToArray())
            point.Destroy();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _vibrationsManager = Runtime.Current.World.Find<VibrationsManager>();
        Runtime.Current.Events.Paused += LandOnPause;
        Runtime.Current.Events.Quitting += LandAll;
        ReportMissing(Config.TypesCollectParams, nameof(Config.TypesCollectParams));
        ReportMissing(Config.TypesCollectParamsContemporary, nameof(Config.TypesCollectParamsContemporary));
    }

    protected override void OnStart()
    {
        _uiManager = Runtime.Current.World.Require<UIManager>();
        _uiCamera = _uiManager.Camera;
        _gameCamera = Runtime.Current.World.Find<CameraController>()?.GetCamera();
        Runtime.Current.World.Find<GameManager>()?.OnBeforeGameStateChangedAsObservable()
            .Where(static state => state != GameStates.Game)
            .Subscribe(_ => LandAll())
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        Runtime.Current.Events.Paused -= LandOnPause;
        Runtime.Current.Events.Quitting -= LandAll;
        LandAll();
        base.OnDestroy();
    }

    private void LandOnPause(bool isPaused)
    {
        if (isPaused)
            LandAll();
    }

    private static void ReportMissing(List<RewardCollectParams> looks, string list)
    {
        foreach (MovingPointTypes type in Enum.GetValues<MovingPointTypes>().Except(looks.Select(look => look.Type)))
            Log.Error($"{nameof(MovingPointsControllerConfig)}.{list} has nothing for {type}: what flies as {type} is lost.");
    }
}
