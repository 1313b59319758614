using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// Carries its object, usually a camera, behind a point that others move: at an offset that turns with the point, softly,
/// and with a shake on top. It moves after everything that it may follow.
/// </summary>
[Order(FrameOrder.Cameras)]
public sealed class CameraRig : Component
{
    private Vector3 _velocity;
    private Vector3 _place;
    private Quaternion _view = Quaternion.Identity;
    private bool _isPlaced;

    /// <summary>Null keeps the object where it was enabled; it may shake all the same.</summary>
    public SceneObject? Follows { get; set; }

    /// <summary>What the camera looks at; null keeps the direction.</summary>
    public SceneObject? LooksAt { get; set; }

    public Vector3 Offset { get; set; }

    /// <summary>Seconds, as <see cref="Smoothing"/> takes them; 0 keeps up with every step.</summary>
    public float SmoothTime { get; set; }

    /// <summary>How strongly it shakes: at 1 by up to half a degree and a tenth of a world unit.</summary>
    public float ShakeAmplitude { get; set; }

    /// <summary>Swings in a second.</summary>
    public float ShakeFrequency { get; set; } = 1f;

    /// <summary>Makes the next frame snap to the target position, without smoothing.</summary>
    public void Jump() => _isPlaced = false;

    protected override void OnEnable()
    {
        (_place, _view) = (Object.Position, Object.Rotation);
        Jump();
    }

    protected override void OnLateFrame()
    {
        Clock clock = Runtime.Current.Clock;
        if (Follows.Alive())
        {
            Vector3 goal = Follows.Position + Vector3.Transform(Offset, Follows.Rotation);
            _place = Smoothing.Step(_place, goal, ref _velocity, _isPlaced ? SmoothTime : 0, clock.DeltaTime);
            _isPlaced = true;
        }

        if (LooksAt.Alive())
            _view = Rotations.LookAlong(LooksAt.Position - _place);
        Shake(clock.Time * ShakeFrequency);
    }

    private void Shake(float place)
    {
        Vector3 swing = new Vector3(Noise.At(place, 0), Noise.At(place, 1), Noise.At(place, 2)) * (0.1f * ShakeAmplitude);
        Vector3 turn = new Vector3(Noise.At(place, 3), Noise.At(place, 4), Noise.At(place, 5)) * (0.5f * ShakeAmplitude);
        Object.SetPlace(_place + Vector3.Transform(swing, _view), _view * Rotations.Euler(turn));
    }
}
