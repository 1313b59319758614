using System.Numerics;

namespace Oskavel.Engine.Ui;

/// <summary>The usual places of a node in its parent, in one call each.</summary>
public static class Placing
{
    /// <summary>Fills the parent but for its margins.</summary>
    public static UiNode Fill(this UiNode node, Insets margins = default)
    {
        node.AnchorMin = Vector2.Zero;
        node.AnchorMax = Vector2.One;
        node.OffsetMin = new Vector2(margins.Left, margins.Bottom);
        node.OffsetMax = -new Vector2(margins.Right, margins.Top);
        return node;
    }

    /// <summary>Lies at a place of the parent, by the same point of its own; the offset goes right and up from there.</summary>
    public static UiNode At(this UiNode node, Align place, Vector2 size, Vector2 offset = default)
    {
        node.AnchorMin = node.AnchorMax = node.Pivot = place.Fraction();
        node.SizeDelta = size;
        node.AnchoredPosition = offset;
        return node;
    }

    /// <summary>A strip along the parent's upper edge, that far below it.</summary>
    public static UiNode AlongTop(this UiNode node, float height, float below = 0, float sides = 0) =>
        Along(node, 1f, height, -below, sides);

    /// <summary>A strip along the parent's lower edge, that far above it.</summary>
    public static UiNode AlongBottom(this UiNode node, float height, float above = 0, float sides = 0) =>
        Along(node, 0f, height, above, sides);

    private static UiNode Along(UiNode node, float edge, float height, float offset, float sides)
    {
        node.AnchorMin = new Vector2(0, edge);
        node.AnchorMax = new Vector2(1, edge);
        node.Pivot = new Vector2(0.5f, edge);
        node.SizeDelta = new Vector2(-2 * sides, height);
        node.AnchoredPosition = new Vector2(0, offset);
        return node;
    }
}
