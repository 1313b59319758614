using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>Where the points of a type fly. Compared by reference.</summary>
public sealed class MovingPointsTargetInfo(MovingPointTypes movingPointType, SceneObject transform)
{
    public MovingPointTypes MovingPointType { get; } = movingPointType;

    public SceneObject Transform { get; } = transform;
}
