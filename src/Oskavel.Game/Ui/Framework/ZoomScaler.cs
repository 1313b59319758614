using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Scales its node with the board's camera and lifts it by as much, so that it keeps its place above a thing on the board.</summary>
public sealed class ZoomScaler : Component
{
    private CameraController? _cameraController;
    private IDisposable? _following;

    /// <summary>The scale for each zoom, from 0 (near) to 1 (far).</summary>
    public Curve ScaleFromZoom { get; init; } = Curve.Straight((0, 1), (1, 1));

    /// <summary>True reads the curve at the camera's height in place of its zoom.</summary>
    public bool UsesHeight { get; init; }

    /// <summary>How far the node stands above its parent's place at scale 1.</summary>
    public float MaxLift { get; init; } = 120;

    protected override void OnWake() => _cameraController = Runtime.Current.World.Find<CameraController>();

    protected override void OnEnable() =>
        _following = (UsesHeight ? _cameraController?.GetGameCameraYPos() : _cameraController?.Zoom)?.Subscribe(Apply);

    protected override void OnDisable() => _following?.Dispose();

    private void Apply(float zoom)
    {
        float scale = ScaleFromZoom.At(zoom);
        Object.LocalScale = new Vector3(scale);
        ((UiNode)Object).AnchoredPosition = new Vector2(0, scale * MaxLift);
    }
}
