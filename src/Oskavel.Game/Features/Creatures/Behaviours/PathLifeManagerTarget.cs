using System.Numerics;

namespace Oskavel.Game.Features.Creatures.Behaviours;

public sealed class PathLifeManagerTarget : LifeManagerTarget
{
    /// <summary>In the space of its object.</summary>
    public IReadOnlyList<Vector3> MovingPoints { get; init; } = [];

    /// <summary>A point of the path, in the world.</summary>
    public Vector3 GetPoint(int index) => Vector3.Transform(MovingPoints[index], Object.ToWorld);

    public override Vector3 GetSpawnPosition() => MovingPoints.Count > 0 ? GetPoint(0) : base.GetSpawnPosition();
}
