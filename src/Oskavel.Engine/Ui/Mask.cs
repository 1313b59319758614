using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>Clips the descendants of its node to its rectangle, for drawing and for hit tests.</summary>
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
