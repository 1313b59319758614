using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>Makes a counter the place to which points of a type fly, as long as it is seen.</summary>
public sealed class MovingPointsTarget : Component
{
    private MovingPointsController? _movingPointsController;
    private MovingPointsTargetInfo _movingPointsTargetInfo = null!;

    public MovingPointTypes MovingPointType { get; init; }

    public UiNode GetRect() => (UiNode)Object;

    protected override void OnWake()
    {
        _movingPointsController = Runtime.Current.World.Find<MovingPointsController>();
        _movingPointsTargetInfo = new MovingPointsTargetInfo(MovingPointType, Object);
    }

    protected override void OnEnable() => _movingPointsController?.AddMovingPointsTarget(_movingPointsTargetInfo);

    protected override void OnDisable() => _movingPointsController?.RemoveMovingPointTarget(_movingPointsTargetInfo);
}
