using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>
/// Lets the sails of a mill turn faster for a while after a tap. They are a part of the mesh beside it, and the shader turns them at
/// their usual speed.
/// </summary>
public sealed class WindMillInteractiveRotation : Component, IInteractable
{
    private const string ExtraTurn = "_ExtraTurn";
    private const float LeastSpeed = 0.5f;

    private MeshRenderer _mill = null!;
    private IDisposable? _boost;
    private float _extraSpeed;
    private float _targetSpeed;
    private float _velocity;
    private float _extraTurn;

    /// <summary>What a tap adds to the speed, in degrees a second.</summary>
    public float SpeedBust { get; init; } = 300;

    /// <summary>Seconds from the last tap until it slows down again.</summary>
    public int BustTime { get; init; } = 2;

    public float SmoothTime { get; init; } = 0.5f;

    public void Interact()
    {
        _boost?.Dispose();
        _targetSpeed = SpeedBust;
        _boost = Runtime.Current.Timers.After(BustTime, () => _targetSpeed = 0);
    }

    protected override void OnWake() => _mill = Object.Require<MeshRenderer>();

    protected override void OnFrame()
    {
        if (_targetSpeed == 0 && _extraSpeed < LeastSpeed)
            return;

        float deltaTime = Runtime.Current.Clock.DeltaTime;
        _extraSpeed = Smoothing.Step(_extraSpeed, _targetSpeed, ref _velocity, SmoothTime, deltaTime);
        Turn((_extraTurn + _extraSpeed * deltaTime) % 360);
    }

    protected override void OnDisable()
    {
        _boost?.Dispose();
        _extraSpeed = _targetSpeed = _velocity = 0;
        if (_extraTurn != 0)
            Turn(0);
    }

    private void Turn(float degrees)
    {
        _extraTurn = degrees;
        _mill.SetValue(ExtraTurn, degrees * Rotations.DegreesToRadians);
    }
}
