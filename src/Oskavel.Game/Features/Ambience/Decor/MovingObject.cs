using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>Goes round its points in a loop while it is enabled.</summary>
public sealed class MovingObject : PointFollower
{
    public IReadOnlyList<SceneObject> Points { get; set; } = [];

    protected override int PointCount => Points.Count;

    protected override Vector3 GetPoint(int index) => Points[index].Position;

    protected override void OnEnable() => StartMoving();
}
