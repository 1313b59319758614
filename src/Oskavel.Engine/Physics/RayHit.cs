/*
 * Describes where a ray met a collider; the default value's null collider marks a miss.
 */
using System.Numerics;

namespace Oskavel.Engine.Physics;

public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);
