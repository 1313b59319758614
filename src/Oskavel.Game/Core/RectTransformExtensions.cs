using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Core;

public static class RectTransformExtensions
{
    /// <summary>Covers the parent, whatever size that takes later.</summary>
    public static void StretchToParentSize(this UiNode target)
    {
        target.AnchorMin = Vector2.Zero;
        target.AnchorMax = Vector2.One;
        target.Pivot = new Vector2(0.5f);
        target.SizeDelta = Vector2.Zero;
        target.AnchoredPosition = Vector2.Zero;
        target.LocalScale = Vector3.One;
        target.LayOut();
    }

    public static void SetAndStretchToParentSize(this UiNode target, UiNode parent)
    {
        target.SetParent(parent);
        target.StretchToParentSize();
    }

    /// <summary>From its bottom left corner in the world, with its size there.</summary>
    public static Rect GetWorldRect(this UiNode target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        Vector3 scale = target.WorldScale;
        return new Rect(corners[0].X, corners[0].Y, target.Rect.Width * scale.X, target.Rect.Height * scale.Y);
    }

    /// <summary>Anchors it at the parent's top left corner, in the size that it has.</summary>
    public static void SetTopAnchor(this UiNode target)
    {
        Vector2 size = target.Size;
        target.AnchorMin = target.AnchorMax = target.Pivot = Vector2.UnitY;
        target.SizeDelta = size;
    }
}
