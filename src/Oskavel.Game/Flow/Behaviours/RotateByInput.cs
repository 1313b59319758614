/*
 * Adds up drags into a pair of clamped angles, across in X and up in Y, and turns the object by
 * them. OnStart takes the reference direction and only then subscribes, so a drag never meets an
 * unset direction.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Lets the player look around by dragging: its object turns away from the direction that it had at start.</summary>
public sealed class RotateByInput : Component
{
    [Peer] private InputManager _inputManager = null!;
    private IDisposable? _subscription;
    private Vector3 _initialDirection;
    private Vector2 _targetRotation;

    /// <summary>Degrees for each centimetre of a drag, across and up.</summary>
    public Vector2 LookSpeedMult { get; set; } = new(5, 5);

    public FloatRange VerticalClamp { get; set; } = (-80, 80);

    public FloatRange HorizontalClamp { get; set; } = (-180, 180);

    public bool EnableInput { get; set; }

    protected override void OnStart()
    {
        _initialDirection = Object.Forward;
        _subscription = _inputManager.OnDragMainScreenAsObservable().Subscribe(Turn);
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Turn(Vector2 pixels)
    {
        // Drags made while input is off are dropped, and turning later resumes from the angles
        // kept.
        if (!EnableInput)
            return;

        // With a speed of 5, a drag of 2 centimetres across adds 10 degrees.
        _targetRotation = Vector2.Clamp(
            _targetRotation + pixels * MathExt.ScreenPointsToRealScreenLength(1) * LookSpeedMult,
            new Vector2(HorizontalClamp.Min, VerticalClamp.Min),
            new Vector2(HorizontalClamp.Max, VerticalClamp.Max));
        // Turning the starting direction afresh keeps rounding errors from piling up.
        Object.Rotation = Rotations.LookAlong(Vector3.Transform(_initialDirection, Rotations.Euler(-_targetRotation.Y, _targetRotation.X, 0)));
    }
}
