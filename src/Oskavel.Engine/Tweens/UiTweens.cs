/*
 * Builds tweens of interface values from a target, a getter and a setter, and moves nothing during
 * the call itself. The tween reads its start value right before it first moves, so a delayed one
 * picks up changes made in the meantime. The lambdas are static and get the target as an argument,
 * so they capture nothing.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tweens;

/// <summary>Tweens of interface nodes and graphics.</summary>
public static class UiTweens
{
    /// <summary>
    /// Writes both axes at each step, which overwrites what an x or y tween earlier in play order
    /// has just set.
    /// </summary>
    public static Tween AnchoredMoveTo(this UiNode node, Vector2 position, float duration) =>
        Tween.Of(node, static n => n.AnchoredPosition, static (n, position) => n.AnchoredPosition = position, position, duration);

    /// <summary>Tweens only x, so that other code can set y.</summary>
    public static Tween AnchoredMoveXTo(this UiNode node, float x, float duration) => Tween.Of(
        node, static n => n.AnchoredPosition.X, static (n, x) => n.AnchoredPosition = n.AnchoredPosition with { X = x }, x, duration);

    /// <summary>
    /// Each write reads the position anew and replaces only y, so changes made to x during the
    /// tween survive.
    /// </summary>
    public static Tween AnchoredMoveYTo(this UiNode node, float y, float duration) => Tween.Of(
        node, static n => n.AnchoredPosition.Y, static (n, y) => n.AnchoredPosition = n.AnchoredPosition with { Y = y }, y, duration);

    /// <summary>
    /// Works on Size, whereas NodeTweens.SizeTo works on SizeDelta.
    /// </summary>
    public static Tween SizeTo(this UiNode node, Vector2 size, float duration) =>
        Tween.Of(node, static n => n.Size, static (n, size) => n.Size = size, size, duration);

    public static Tween OffsetMinTo(this UiNode node, Vector2 offset, float duration) =>
        Tween.Of(node, static n => n.OffsetMin, static (n, offset) => n.OffsetMin = offset, offset, duration);

    public static Tween OffsetMaxTo(this UiNode node, Vector2 offset, float duration) =>
        Tween.Of(node, static n => n.OffsetMax, static (n, offset) => n.OffsetMax = offset, offset, duration);

    public static Tween ColorTo(this Graphic graphic, Color color, float duration) =>
        Tween.Of(graphic, static g => g.Color, static (g, color) => g.Color = color, color, duration);

    public static Tween FadeTo(this Graphic graphic, float alpha, float duration) =>
        Tween.Of(graphic, static g => g.Alpha, static (g, alpha) => g.Alpha = alpha, alpha, duration);

    /// <summary>Fades a node with all below it.</summary>
    public static Tween FadeTo(this Group group, float alpha, float duration) =>
        Tween.Of(group, static g => g.Alpha, static (g, alpha) => g.Alpha = alpha, alpha, duration);

    /// <summary>
    /// Nothing here limits the target fill or the eased progress to a range.
    /// </summary>
    public static Tween FillTo(this Image image, float fill, float duration) =>
        Tween.Of(image, static i => i.Fill, static (i, fill) => i.Fill = fill, fill, duration);
}
