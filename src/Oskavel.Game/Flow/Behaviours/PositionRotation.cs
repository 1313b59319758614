/*
 * Pairs a position with a rotation, compared by value.
 */
using System.Numerics;

namespace Oskavel.Game.Flow.Behaviours;

public readonly record struct PositionRotation(Vector3 Position, Quaternion Rotation);
