using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Makes its node a background that wraps what is seen of its content, and moves that to its middle.</summary>
public sealed class AutoResizeBackgroundToChildren : Component
{
    public UiNode? Content { get; init; }

    /// <summary>Added to the size of what is seen.</summary>
    public Vector2 Padding { get; init; } = new(40);

    public void RecalculateLayout()
    {
        if (Content == null)
            return;

        UiNode[] children = [.. Content.Children.OfType<UiNode>().Where(child => child.IsActive)];
        if (children.Length == 0)
            return;

        Rect[] places = [.. children.Select(Content.RectOf)];
        var around = Rect.FromCorners(
            new Vector2(places.Min(place => place.X), places.Min(place => place.Y)),
            new Vector2(places.Max(place => place.XMax), places.Max(place => place.YMax)));
        ((UiNode)Object).SizeDelta = around.Size + Padding;
        foreach (UiNode child in children)
            child.AnchoredPosition -= around.Center;
        Content.AnchoredPosition = Vector2.Zero;
    }
}
