using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>Cuts off what lies below its node but outside its rectangle, for the eye and for touches.</summary>
public sealed class Mask : Component
{
    protected override void OnEnable() => ((UiNode)Object).Redraw();
    protected override void OnDisable() => ((UiNode)Object).Redraw();
}
