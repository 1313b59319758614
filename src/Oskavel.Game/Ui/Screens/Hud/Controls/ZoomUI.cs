using System.Numerics;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

public sealed class ZoomUI : CameraControlUIBase
{
    public Vector3 GetUiPosition() => VisualRoot.Position;

    public void ZoomChange(float zoomStep) => _cameraController.ChangeZoom(zoomStep);

    protected override ReadOnlyReactiveValue<bool> GetEnablingProperty() => _inputManager.ZoomEnabled;
}
