using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

public partial class UiNode
{
    /// <summary>The canvas that shows it; none while none is switched on above it.</summary>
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

    /// <summary>Drawn that much smaller about its middle, as under a finger; its place and what it takes of touches stay.</summary>
    internal float Squeeze
    {
        get;
        set => SetLook(ref field, value);
    } = 1f;

    /// <summary>Drawn with that much of its opacity, as what can't be used now.</summary>
    internal float Faintness
    {
        get;
        set => SetLook(ref field, value);
    } = 1f;

    /// <summary>What it shows has changed.</summary>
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
