/*
 * Gives interface nodes, graphics, groups and images their tweens, each method pairing one
 * property's getter with its setter for Tween.Of. The tween that comes back is already set to
 * play, so its delay, ease and loops are chained on before the next frame. Two tweens of the same
 * property don't cancel each other: both write in every frame they play, and the one later in play
 * order wins.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tweens;

/// <summary>What parts of the interface can be moved to over time, beside what every object can.</summary>
public static class NodeTweens
{
    /// <summary>Moves it between its anchors.</summary>
    public static Tween AnchoredMoveTo(this UiNode node, Vector2 position, float duration) =>
        Tween.Of(node, static n => n.AnchoredPosition, static (n, position) => n.AnchoredPosition = position, position, duration);

    /// <summary>
    /// Blends SizeDelta as a whole, so neither width nor height can be left to other code
    /// meanwhile.
    /// </summary>
    public static Tween SizeTo(this UiNode node, Vector2 sizeDelta, float duration) =>
        Tween.Of(node, static n => n.SizeDelta, static (n, size) => n.SizeDelta = size, sizeDelta, duration);

    public static Tween OffsetMinTo(this UiNode node, Vector2 offset, float duration) =>
        Tween.Of(node, static n => n.OffsetMin, static (n, offset) => n.OffsetMin = offset, offset, duration);

    public static Tween OffsetMaxTo(this UiNode node, Vector2 offset, float duration) =>
        Tween.Of(node, static n => n.OffsetMax, static (n, offset) => n.OffsetMax = offset, offset, duration);

    public static Tween ColorTo(this Graphic graphic, Color color, float duration) =>
        Tween.Of(graphic, static g => g.Color, static (g, color) => g.Color = color, color, duration);

    public static Tween FadeTo(this Graphic graphic, float alpha, float duration) =>
        Tween.Of(graphic, static g => g.Alpha, static (g, alpha) => g.Alpha = alpha, alpha, duration);

    public static Tween FadeTo(this Group group, float alpha, float duration) =>
        Tween.Of(group, static g => g.Alpha, static (g, alpha) => g.Alpha = alpha, alpha, duration);

    /// <summary>
    /// With a duration of 0 or less, the first step after any delay jumps straight to the fill.
    /// </summary>
    public static Tween FillTo(this Image image, float fill, float duration) =>
        Tween.Of(image, static i => i.Fill, static (i, fill) => i.Fill = fill, fill, duration);
}
