/*
 * Couples a position and rotation with an optional parent object.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

public readonly record struct PositionRotationParent(SceneObject? Parent, Vector3 Position, Quaternion Rotation);
