using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>Where the points of a type fly. Each record counts as itself, whatever it holds.</summary>
public sealed class MovingPointsTargetInfo(MovingPointTypes movingPointType, SceneObject transform)
{
    public MovingPointTypes MovingPointType { get; } = movingPointType;

    public SceneObject Transform { get; } = transform;
}
