using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Draws each Euler angle between two limits, in degrees, each time it is enabled.</summary>
public sealed class RandomRotationOnEnable : RotationOnEnableBase
{
    public Vector3 FromEuler { get; set; }

    public Vector3 ToEuler { get; set; } = Vector3.One;

    protected override Vector3? DrawAngles() => GlobalRandom.Range(FromEuler, ToEuler);
}
