using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>Cuts off what lies below its node but outside its rectangle, for the eye and for touches.</summary>
public sealed class Mask : Component
{
    /// <summary>How far from each side the content fades out.</summary>
    public Insets Softness
    {
        get;
        set
        {
            if (Replace(ref field, value))
                Redraw();
        }
    }

    protected override void OnEnable() => Redraw();
    protected override void OnDisable() => Redraw();

    private void Redraw() => (Object as UiNode)?.Redraw();
}
