using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>A veil over its node with a hole over another one, which it follows. Touches pass through the hole.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class Dimming : Graphic
{
    private int _seenPlace;
    private Rect _seenRect;

    /// <summary>The node that stays bright and can be touched; null for a veil without a hole.</summary>
    public UiNode? Hole
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How far the bright part reaches beyond that node.</summary>
    public float Margin
    {
        get;
        set => Set(ref field, value);
    } = 8f;

    /// <summary>Of the hole's corners.</summary>
    public float Radius
    {
        get;
        set => Set(ref field, value);
    } = 16f;

    /// <summary>The left and the bottom edge of the node belong to the hole, the right and the top one do not.</summary>
    public override bool IsHit(Vector2 point, in Ray ray) =>
        base.IsHit(point, ray) && !(Hole.Alive() && Hole.TryHit(ray, out Vector2 inside) && Hole.Rect.Contains(inside));

    public override void Paint(Painter painter)
    {
        Rect veil = Node.Rect;
        if (Color.A <= 0)
            return;
        if (!Hole.Alive())
        {
            painter.Rectangle(veil, Color);
            return;
        }

        Rect hole = painter.Snap(Node.RectOf(Hole).Grow(Margin)).Intersect(veil);
        painter.Rectangle(Rect.FromCorners(veil.Min, new Vector2(veil.XMax, hole.Y)), Color);
        painter.Rectangle(Rect.FromCorners(new Vector2(veil.X, hole.YMax), veil.Max), Color);
        painter.Rectangle(Rect.FromCorners(new Vector2(veil.X, hole.Y), new Vector2(hole.X, hole.YMax)), Color);
        painter.Rectangle(Rect.FromCorners(new Vector2(hole.XMax, hole.Y), new Vector2(veil.XMax, hole.YMax)), Color);
        if (hole is { Width: > 0, Height: > 0 })
            Sprites.Panel(new PanelShape { Radius = Radius, IsHole = true }).Paint(painter, hole, Color);
    }

    protected override void OnLateFrame()
    {
        if (!Hole.Alive())
            return;
        _ = Hole.ToWorld; // Reading the matrix makes the next move change PlaceVersion.
        if (_seenPlace == Hole.PlaceVersion && _seenRect == Hole.Rect)
            return;
        (_seenPlace, _seenRect) = (Hole.PlaceVersion, Hole.Rect);
        Redraw();
    }
}
