using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

public partial class UiNode
{
    /// <summary>The canvas that shows it; null while there is no enabled canvas above it.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? at = this; at != null; at = at.Parent)
            {
                if (at is UiNode { OwnCanvas: { } canvas })
                    return canvas;
            }

            return null;
        }
    }

    internal Canvas? OwnCanvas { get; set; }

    /// <summary>Shrinks the drawn node about its middle, as while pressed; its transform and its hit area don't change.</summary>
    internal float Squeeze
    {
        get;
        set => SetLook(ref field, value);
    } = 1f;

    /// <summary>Multiplies the drawn opacity, as for a disabled control.</summary>
    internal float Faintness
    {
        get;
        set => SetLook(ref field, value);
    } = 1f;

    /// <summary>Marks its canvas for repainting.</summary>
    internal void Redraw()
    {
        if (IsActive)
            Canvas?.Redraw();
    }

    protected override void ChildrenChanged()
    {
        LayoutChanged();
        Redraw();
    }

    protected override void Moved() => Redraw();

    private void SetLook(ref float field, float value)
    {
        if (field == value)
            return;
        field = value;
        Redraw();
    }
}
