using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// The view of the board while it is played: between a near and a far offset from the point that the player looks at, and
/// softly from one to the other.
/// </summary>
public sealed class GameCamera : Component
{
    /// <summary>How softly the view goes where the game takes it, as <see cref="Smoothing"/> takes it.</summary>
    public const float GlideTime = 0.5f;

    private const float ZoomTime = 0.2f;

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

    /// <summary>The game takes the view to its height. The player's own zoom is quicker.</summary>
    public bool IsGliding { get; set; }

    /// <summary>How high it is above the point that it follows.</summary>
    public ReadOnlyReactiveValue<float> GetCameraYPosReactiveProperty() => _cameraYPos;

    /// <summary>The height to which it is on its way, as <see cref="MinFollowOffset"/> counts it.</summary>
    public float HeightAtRest => _targetOffset.Y;

    /// <summary>The view's <see cref="CameraView.LensShift"/> while nothing more than the usual HUD lies over the board.</summary>
    public Vector2 LensShiftAtRest { get; set; }

    /// <summary>How many times as high it is now as at zoom 0.</summary>
    public float Remoteness => Rig.Offset.Y / (MinFollowOffset.Y * Distance());

    /// <summary>Where the camera stands for a height at rest of 1, from the point that it follows.</summary>
    private Vector3 Eye => MinFollowOffset / MinFollowOffset.Y * Distance();

    /// <summary>What the window shows from its lower to its upper edge, at a distance of 1.</summary>
    private float Slope => 2 * MathF.Tan(View.FieldOfView / 2 * Rotations.DegreesToRadians);

    public void SetFov(float fov) => View.FieldOfView = fov;

    public void SetSize(float size) => View.OrthographicSize = size;

    public void Zoom(float zoomPercent)
    {
        _targetOffset = Vector3.Lerp(MinFollowOffset, MaxFollowOffset, Math.Clamp(zoomPercent, 0, 1));
        IsGliding = false;
    }

    /// <summary>Returns the zoom at which it has this height at rest; less than 0 or more than 1 is out of reach.</summary>
    public float ZoomAt(float height) => (height - MinFollowOffset.Y) / MathF.Max(1, MaxFollowOffset.Y - MinFollowOffset.Y);

    /// <summary>Returns the height at rest at which a tile is so wide, as a part of the window's shorter side.</summary>
    public float HeightForTiles(float width)
    {
        Screen screen = Runtime.Current.Screen;
        float shorterSide = Slope * Eye.Length() * Math.Min(screen.Width, screen.Height) / screen.Height;
        return HexCoord.Sqrt3 / (width * shorterSide);
    }

    /// <summary>Returns the point on the ground that is seen at a point of the window, for a height at rest of 1.</summary>
    /// <returns>From the point that it follows, as x and z while the player looks north.</returns>
    public Vector2 GroundAt(Vector2 viewport)
    {
        Screen screen = Runtime.Current.Screen;
        Vector2 slope = (viewport - new Vector2(0.5f) - LensShiftAtRest) * new Vector2((float)screen.Width / screen.Height, 1) * Slope;
        Vector3 way = Vector3.Transform(new Vector3(slope, 1), Rotations.LookAlong(-Eye));
        Vector3 point = Eye - way * (Eye.Y / way.Y);
        return new Vector2(point.X, point.Z);
    }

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
        float smoothTime = IsGliding ? GlideTime : ZoomTime;
        Rig.Offset = Smoothing.Step(Rig.Offset, _targetOffset * Distance(), ref _velocity, smoothTime, Runtime.Current.Clock.DeltaTime);
        _cameraYPos.Value = Rig.Offset.Y;
    }

    /// <summary>1 in a wide window. In an upright one it stands farther away, so that tiles are about as large, and enough fit across.</summary>
    public static float Distance()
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
