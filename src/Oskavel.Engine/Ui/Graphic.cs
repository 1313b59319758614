using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>Something that a node shows. It can be touched where its node is, also when it is invisible.</summary>
public abstract class Graphic : Component
{
    /// <summary>How it was drawn last; see <see cref="Painter"/>.</summary>
    internal Sharpness Sharpness;

    public UiNode Node => (UiNode)Object;

    public Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    /// <summary>The opacity of <see cref="Color"/> alone.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Null for the plain interface shader.</summary>
    public Material? Material
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Touches end here instead of reaching what lies beneath.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Adds what it looks like, in the node's own space.</summary>
    public abstract void Paint(Painter painter);

    /// <summary>Whether a touch lands on it.</summary>
    /// <param name="point">Where the ray meets the node's plane, in its own space.</param>
    /// <param name="ray">From the camera through the finger.</param>
    public virtual bool IsHit(Vector2 point, in Ray ray) => Node.Rect.Contains(point);

    protected void Set<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
            Redraw();
    }

    /// <summary>To be called after every change of what <see cref="Paint"/> draws.</summary>
    protected void Redraw() => (Object as UiNode)?.Redraw();

    protected override void OnEnable() => Redraw();
    protected override void OnDisable() => Redraw();
}
