using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Turns its object steadily while it is enabled.</summary>
public sealed class RotateObject : Component
{
    private Quaternion? _initialLocalRotation;

    /// <summary>Degrees a second about each axis.</summary>
    public Vector3 Speed { get; set; }

    public RotationSpaces Space { get; set; }

    /// <summary>Each time it is enabled again, it begins from the rotation that it started with.</summary>
    public bool RestoreRotationOnEnable { get; init; }

    /// <summary>Also turns while the game is paused.</summary>
    public bool IsOnRealTime { get; init; }

    public bool IsPause { get; set; }

    protected override void OnStart() => _initialLocalRotation = RestoreRotationOnEnable ? Object.LocalRotation : null;

    protected override void OnEnable() => Object.LocalRotation = _initialLocalRotation ?? Object.LocalRotation;

    protected override void OnFrame()
    {
        if (IsPause || Speed == Vector3.Zero)
            return;

        Clock clock = Runtime.Current.Clock;
        Vector3 degrees = Speed * (IsOnRealTime ? clock.RealDeltaTime : clock.DeltaTime);
        Quaternion turn = Rotations.Euler(degrees.X, degrees.Y, degrees.Z);
        if (Space == RotationSpaces.Local)
            Object.LocalRotation = Quaternion.Normalize(Object.LocalRotation * turn);
        else
            Object.Rotation = Quaternion.Normalize(turn * Object.Rotation);
    }
}
