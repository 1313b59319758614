using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Takes one of a list of rotations each time it is enabled.</summary>
public sealed class RandomPredefinedRotationOnEnable : RotationOnEnableBase
{
    /// <summary>Euler angles in degrees.</summary>
    public IReadOnlyList<Vector3> Rotations { get; set; } = [];

    protected override Vector3? DrawAngles() => Rotations.Count == 0 ? null : Rotations[GlobalRandom.Range(0, Rotations.Count)];
}
