using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// How near the player looks at the board and from which side. The zoom goes from 0, nearest, to 1; how far that is grows
/// with the board.
/// </summary>
public sealed class CameraController : ManagerBase<CameraControllerConfig>
{
    private readonly ReactiveValue<float> _zoom = new();
    private CoversManager? _coversManager;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    private GameCamera? _gameCamera;
    private ReadOnlyReactiveValue<float> _zoomSpeed = null!;
    private Routine? _smoothZoom;

    /// <summary>The zoom at which the present pinch began; null once it has been counted as a zoom.</summary>
    private float? _zoomStartValue;

    public ReadOnlyReactiveValue<float> Zoom => _zoom;

    /// <summary>How far the player has turned the view, in degrees.</summary>
    public ReactiveValue<float> RotationFactor { get; } = new();

    private GameCamera? GameCamera => _gameCamera ??= Object.GetInChildren<GameCamera>();

    public Camera? GetCamera() => GameCamera?.Camera;

    /// <summary>How high the camera is above the board.</summary>
    public ReadOnlyReactiveValue<float>? GetGameCameraYPos() => GameCamera?.GetCameraYPosReactiveProperty();

    /// <summary>False while a lesson asks for a zoom, which then isn't the player's own.</summary>
    public bool KeepsPlayersZoom { get; set; } = true;

    /// <summary>From how high the player has chosen to see the land of this level. Null while that is left to the game.</summary>
    public float? PlayersHeight
    {
        get => float.TryParse(_gameManager.Session.Value?.GetCustomData().GetValueOrDefault(GameKeys.Camera.Game.PlayersHeight), out float height) ? height : null;
        set => _gameManager.Session.Value?.SetCustomData(GameKeys.Camera.Game.PlayersHeight, $"{value}");
    }

    /// <summary>The height to which the camera is on its way, as <see cref="Cameras.GameCamera.HeightAtRest"/> counts it.</summary>
    public float HeightAtRest => GameCamera?.HeightAtRest ?? 0;

    /// <summary>How many times as far away the board is as at zoom 0.</summary>
    public float Remoteness => GameCamera?.Remoteness ?? 1;

    public void SetFov(float fov) => GameCamera?.SetFov(fov);

    public void SetSize(float size) => GameCamera?.SetSize(size);

    public void Shake(CamShakeSettings settings) => GameCamera?.Shake(settings);

    public void SetZoom(float zoomPercent)
    {
        _smoothZoom?.Dispose();
        ApplyZoom(zoomPercent);
    }

    /// <summary>Zooms as the player wants it.</summary>
    public void ChangeZoom(float zoomDelta)
    {
        SetZoom(_zoom.Value + zoomDelta);
        if (KeepsPlayersZoom)
            PlayersHeight = HeightAtRest;
    }

    /// <summary>Goes along with the focus to a height, or as near to it as the board allows.</summary>
    public void GlideTo(float height)
    {
        SetZoom(GameCamera?.ZoomAt(height) ?? 0);
        GameCamera?.IsGliding = true;
    }

    /// <summary>Zooms over a time, until another zoom replaces it.</summary>
    public void SetZoomSmooth(float targetZoom, float zoomDuration)
    {
        _smoothZoom?.Dispose();
        _smoothZoom = StartRoutine(ZoomOverTime(Math.Clamp(targetZoom, 0, 1), zoomDuration));
    }

    /// <summary>Shows a board that has just been built, at once.</summary>
    public void Open(float zoomPercent)
    {
        FitToBoard();
        SetZoom(zoomPercent);
        GameCamera?.Arrive();
    }

    public void RotateCamera(float rotationDelta) => RotationFactor.Value += rotationDelta;

    public void SetCameraRotation(float rotationAngle) => RotationFactor.Value = rotationAngle;

    public void ResetCameraRotation() => RotationFactor.Value = 0;

    protected override void OnWake()
    {
        base.OnWake();
        _coversManager = Runtime.Current.World.Find<CoversManager>();
        InputManager input = Runtime.Current.World.Require<InputManager>();
        _zoomSpeed = GameModel.GetFloatParam(GameKeys.Camera.Game.ZoomSpeed, Config.MultitouchZoomSpeed, createIfNotExists: true)!;
        GameCamera?.SetMaxFollowOffset(Config.ZoomOutMaxDist);

        _compositeDisposable.Add(_gridBehaviour.OnBoundsEncapsulated.Subscribe(_ => FitToBoard()));
        _compositeDisposable.Add(input.OnZoomDeltaAsObservable().Subscribe(zoom => HandleZoom(zoom.Delta, zoom.JustStarted)));
        _compositeDisposable.Add(input.OnCameraRotationAsObservable().Subscribe(SetCameraRotation));
        _compositeDisposable.Add(input.OnCameraRotationDeltaAsObservable().Subscribe(RotateCamera));
        _compositeDisposable.Add(_gameManager.OnSessionPreparingAsObservable().Subscribe(_ =>
        {
            ResetCameraRotation();
            SetZoom(0);
        }));
    }

    protected override void OnStart() => _compositeDisposable.Add(_gameManager.Session.Subscribe(ShowBackground));

    private void ApplyZoom(float zoomPercent)
    {
        _zoom.Value = Math.Clamp(zoomPercent, 0, 1);
        GameCamera?.Zoom(_zoom.Value);
    }

    private IEnumerator<Pause> ZoomOverTime(float target, float duration)
    {
        float start = _zoom.Value;
        for (float time = 0; time < duration; time += Runtime.Current.Clock.DeltaTime)
        {
            ApplyZoom(float.Lerp(start, target, time / duration));
            yield return Pause.Frame;
        }

        ApplyZoom(target);
    }

    /// <summary>A larger board can be seen from farther away. The view stays, so the same place is now a smaller zoom.</summary>
    private void FitToBoard()
    {
        float boardSize = _gridBehaviour.GetFullBounds.Size.Length() / 2;
        float height = Config.GetZoomBySize(boardSize + Config.ZoomAditionForBoundsValue);
        if (GameCamera != null)
            _zoom.Value = GameCamera.SetMaxFollowOffset(height);
    }

    private void HandleZoom(float delta, bool justStarted)
    {
        if (_gameManager.GameState.Value is not (GameStates.Game or GameStates.Spectator))
            return;

        if (justStarted)
            _zoomStartValue = _zoom.Value;
        ChangeZoom(_zoomSpeed.Value * delta);

        if (_zoomStartValue is { } start && MathF.Abs(start - _zoom.Value) > Config.ZoomDeltaToIncrementZoomsCount)
        {
            GameModel.CountUp(GameKeys.Camera.Game.ZoomsCount);
            _zoomStartValue = null;
        }

        if (justStarted && delta > 0)
            AnalyticsManager.Instance.TrackZoomOut("pinch-out");
        else if (justStarted && delta < 0)
            AnalyticsManager.Instance.TrackZoomIn("pinch-in");
    }

    private void ShowBackground(Session? session)
    {
        if (GetCamera() is not { } camera)
            return;

        BiomeConfig? biome = session == null ? null : _coversManager?.Config.GetBiomeConfig(session.Biome.Value);
        camera.Background = biome?.GetBackgroundColor(session!.LevelType) ?? Config.DefaultBackgroundColor;
    }
}
