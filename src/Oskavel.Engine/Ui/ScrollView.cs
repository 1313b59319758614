using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Events;

namespace Oskavel.Engine.Ui;

/// <summary>
/// A window onto a larger content that fingers and the wheel move. Code and tweens may move the content too, as far as its
/// ends. Switched off it is locked.
/// </summary>
public sealed partial class ScrollView : Component, IPressHandler, IDragHandler, IScrollHandler
{
    public UiNode Node => (UiNode)Object;

    /// <summary>What moves: a child of this node.</summary>
    public UiNode? Content { get; set; }

    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;

    /// <summary>The part of its speed that a thrown content still has after a second; 0 stops it at once.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>Seconds to come back from beyond an end; 0 disables overscrolling.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>The distance scrolled per wheel unit; a notch has ten.</summary>
    public float Sensitivity { get; set; } = 9f;

    /// <summary>How wide the content fades at an edge behind which there is more of it.</summary>
    public float EdgeSoftness { get; set; } = 24f;

    /// <summary>Where the window is on the content: (0, 0) at its bottom left, (1, 1) at its top right.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            if (!Content.Alive())
                return Vector2.One;
            Rect content = Node.RectOf(Content);
            Vector2 hidden = content.Size - Node.Size;
            return new Vector2(
                hidden.X > 0 ? (Node.Rect.X - content.X) / hidden.X : 1f,
                hidden.Y > 0 ? (Node.Rect.Y - content.Y) / hidden.Y : 1f);
        }
        set
        {
            if (!Content.Alive())
                return;
            Stop();
            Rect content = Node.RectOf(Content);
            Vector2 hidden = Vector2.Max(content.Size - Node.Size, Vector2.Zero);
            Content.AnchoredPosition += Node.Rect.Min - value * hidden - content.Min;
            Content.AnchoredPosition += Beyond(Content);
        }
    }

    /// <summary>Some part of a node, whatever its parent, lies within the window.</summary>
    public bool Shows(UiNode node) => Node.RectOf(node).Overlaps(Node.Rect);

    /// <summary>
    /// The offset that brings the content back between its ends. What is smaller than the window lies at its top left.
    /// </summary>
    private Vector2 Beyond(UiNode content)
    {
        Rect window = Node.Rect, moved = Node.RectOf(content);
        Vector2 before = window.Min - moved.Min, after = window.Max - moved.Max;
        var way = new Vector2(
            moved.Width <= window.Width ? before.X : MathF.Max(after.X, MathF.Min(0, before.X)),
            moved.Height <= window.Height ? after.Y : MathF.Max(after.Y, MathF.Min(0, before.Y)));
        return new Vector2(MathF.Abs(way.X) < 0.01f ? 0 : way.X, MathF.Abs(way.Y) < 0.01f ? 0 : way.Y) * Axes;
    }

    private Vector2 Axes => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);
}
