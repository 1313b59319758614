using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>The root of a cell's items on the screen. It shrinks as the camera rises.</summary>
public sealed class BoardEffectsHexUi : Component
{
    private IDisposable? _following;

    public required UiNode Container { get; init; }

    /// <summary>The scale for each height that the camera has in a wide window.</summary>
    public Curve ScaleFromZoom { get; init; } = Curve.Straight((0, 1), (1, 1));

    protected override void OnEnable() => _following = Runtime.Current.World.Find<CameraController>()?.GetGameCameraYPos()?.Subscribe(OnCameraYPosUpdate);

    protected override void OnDisable() => _following?.Dispose();

    private void OnCameraYPosUpdate(float height) => Object.LocalScale = new Vector3(ScaleFromZoom.At(height / GameCamera.Distance()));
}
