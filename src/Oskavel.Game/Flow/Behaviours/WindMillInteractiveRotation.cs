using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Turns the sails of a mill, and faster for a while after a tap.</summary>
public sealed class WindMillInteractiveRotation : Component, IInteractable
{
    private IDisposable? _boost;
    private float _currentSpeed;
    private float _targetSpeed;
    private float _velocity;

    /// <summary>It turns about its own x axis.</summary>
    public required SceneObject ObjectToRotate { get; init; }

    /// <summary>In degrees a second.</summary>
    public float RotationSpeed { get; set; } = 1;

    /// <summary>What a tap adds to the speed.</summary>
    public float SpeedBust { get; set; } = 1;

    /// <summary>Seconds from the last tap until it slows down again.</summary>
    public int BustTime { get; set; } = 1;

    public float SmoothTime { get; set; } = 0.5f;

    public void Interact()
    {
        _boost?.Dispose();
        _targetSpeed = RotationSpeed + SpeedBust;
        _boost = Runtime.Current.Timers.After(BustTime, () => _targetSpeed = RotationSpeed);
    }

    protected override void OnWake() => _currentSpeed = _targetSpeed = RotationSpeed;

    protected override void OnFrame()
    {
        float deltaTime = Runtime.Current.Clock.DeltaTime;
        _currentSpeed = Smoothing.Step(_currentSpeed, _targetSpeed, ref _velocity, SmoothTime, deltaTime);
        ObjectToRotate.LocalRotation = Quaternion.Normalize(ObjectToRotate.LocalRotation * Rotations.Euler(_currentSpeed * deltaTime, 0, 0));
    }

    protected override void OnDestroy() => _boost?.Dispose();
}
