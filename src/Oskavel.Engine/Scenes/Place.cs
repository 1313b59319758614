using System.Numerics;

namespace Oskavel.Engine.Scenes;

/// <summary>Where something is, how it is turned and how large it is.</summary>
public readonly record struct Place(Vector3 Position, Quaternion Rotation, Vector3 Scale);
