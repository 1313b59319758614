/*
 * Passes the turning of its buttons to the camera, and shows them only where rotation is enabled.
 */
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

public sealed class RotateButtonsUI : CameraControlUIBase
{
    public void RotationChange(float rotationStep) => _cameraController.RotateCamera(rotationStep);

    protected override ReadOnlyReactiveValue<bool> GetEnablingProperty() => _inputManager.RotationEnabled;
}
