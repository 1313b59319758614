using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>How fast the view zooms and is dragged. The sliders always start at their left ends.</summary>
public sealed class CameraControllerDevMenuContent : DevMenuContent
{
    public override void AddContent()
    {
        AddSlider("Zoom Speed", 0, 1, GameKeys.Camera.Game.ZoomSpeed);
        AddSlider("Drag Speed", 1, 5, GameKeys.Camera.Game.SwipeSpeedMult);
    }

    private void AddSlider(string label, float min, float max, string key) => _devMenu.CreateFloatSlider(
        label, min, min, max, value => GameModel.SetFloatParam(key, value, createIfNotExists: true), invokeOnCreate: false, "Camera");
}
