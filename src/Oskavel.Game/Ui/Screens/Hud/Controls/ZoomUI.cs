/*
 * Passes zoom steps to the camera, and shows its buttons only where zooming is enabled. Zoom runs
 * from 0 to 1: at 1 a positive step is refused, at 0 any other.
 */
using System.Numerics;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

public sealed class ZoomUI : CameraControlUIBase
{
    public Vector3 GetUiPosition() => VisualRoot.Position;

    public void ZoomChange(float zoomStep) => _cameraController.ChangeZoom(zoomStep);

    /// <summary>Whether a step of this direction still changes the view.</summary>
    public Observable<bool> CanZoom(float zoomStep) => _cameraController.Zoom.Select(zoom => zoomStep > 0 ? zoom < 1 : zoom > 0);

    protected override ReadOnlyReactiveValue<bool> GetEnablingProperty() => _inputManager.ZoomEnabled;
}
