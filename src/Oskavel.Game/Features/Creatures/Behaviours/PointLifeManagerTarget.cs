/*
 * Gives a creature one fixed place to appear, which moves, turns and scales with the target's
 * object.
 */
using System.Numerics;

namespace Oskavel.Game.Features.Creatures.Behaviours;

public sealed class PointLifeManagerTarget : LifeManagerTarget
{
    /// <summary>In the space of its object.</summary>
    public Vector3 Point { get; init; }

    public override Vector3 GetSpawnPosition() => Vector3.Transform(Point, Object.ToWorld);
}
