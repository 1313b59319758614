using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// The view of the board while it is played: between a near and a far offset from the point that the player looks at, and
/// softly from one to the other.
/// </summary>
public sealed class GameCamera : Component
{
    private const float SmoothTime = 0.2f;

    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly ReactiveValue<float> _cameraYPos = new();
    private Vector3 _targetOffset;
    private Vector3 _velocity;
    private IDisposable? _shakeDisposable;

    public Camera Camera { get; set; } = null!;
    public CameraRig Rig { get; set; } = null!;
    public CameraView View { get; set; } = null!;

    /// <summary>The offset at zoom 0.</summary>
    public Vector3 MinFollowOffset { get; set; } = new(0, 15, -15);

    /// <summary>The offset at zoom 1.</summary>
    public Vector3 MaxFollowOffset { get; set; } = new(0, 25, -25);

    /// <summary>How high it is above the point that it follows.</summary>
    public ReadOnlyReactiveValue<float> GetCameraYPosReactiveProperty() => _cameraYPos;

    /// <summary>The height above that point to which it is on its way.</summary>
    public float HeightAtRest => _targetOffset.Y * Distance();

    /// <summary>How many times as high it is now as at zoom 0.</summary>
    public float Remoteness => Rig.Offset.Y / (MinFollowOffset.Y * Distance());

    public void SetFov(float fov) => View.FieldOfView = fov;

    public void SetSize(float size) => View.OrthographicSize = size;

    public void Zoom(float zoomPercent) =>
        _targetOffset = Vector3.Lerp(MinFollowOffset, MaxFollowOffset, Math.Clamp(zoomPercent, 0, 1));

    /// <summary>Ends a glide at once.</summary>
    public void Arrive() => (Rig.Offset, _velocity) = (_targetOffset * Distance(), Vector3.Zero);

    /// <summary>Moves the far end to another height.</summary>
    /// <returns>The zoom that now stands for the present place: the view itself stays.</returns>
    public float SetMaxFollowOffset(float maxZoom)
    {
        MaxFollowOffset = new Vector3(0, maxZoom, -maxZoom);
        float range = maxZoom - MinFollowOffset.Y;
        return range <= 0 ? 0 : Math.Clamp((_targetOffset.Y - MinFollowOffset.Y) / range, 0, 1);
    }

    public void Shake(CamShakeSettings settings)
    {
        StopShake();
        Rig.ShakeAmplitude = settings.Amplitude;
        Rig.ShakeFrequency = settings.Frequency;
        _shakeDisposable = Runtime.Current.Timers.After(settings.Duration, StopShake);
    }

    protected override void OnWake()
    {
        _targetOffset = MinFollowOffset;
        Arrive();
        _compositeDisposable.Add(Runtime.Current.World.Require<GameManager>().GameState
            .Where(static state => state is GameStates.Game or GameStates.MainMenu)
            .Subscribe(_ => StopShake()));
    }

    protected override void OnFrame()
    {
        Rig.Offset = Smoothing.Step(Rig.Offset, _targetOffset * Distance(), ref _velocity, SmoothTime, Runtime.Current.Clock.DeltaTime);
        _cameraYPos.Value = Rig.Offset.Y;
    }

    /// <summary>In an upright window it stands farther away, so that tiles are about as large as in a wide one, and enough fit across.</summary>
    private static float Distance()
    {
        Screen screen = Runtime.Current.Screen;
        return MathF.Pow(MathF.Max(1, (float)screen.Height / screen.Width), 0.8f);
    }

    protected override void OnDestroy()
    {
        StopShake();
        _compositeDisposable.Dispose();
    }

    private void StopShake()
    {
        _shakeDisposable?.Dispose();
        Rig.ShakeAmplitude = 0;
    }
}
