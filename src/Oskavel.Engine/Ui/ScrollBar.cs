using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Events;

namespace Oskavel.Engine.Ui;

/// <summary>Shows which part of its content a <see cref="ScrollView"/> shows along one axis. A press or a drag on it scrolls there.</summary>
public sealed class ScrollBar : Component, IClickHandler, IDragHandler
{
    private const float ShortestThumb = 0.1f;

    public required ScrollView View { get; init; }

    public bool IsVertical { get; init; }

    /// <summary>Switches the thumb's parent off while all of the content is in view.</summary>
    public bool HidesUnneeded { get; init; }

    /// <summary>Lies on a track that fills the bar's node, and is moved by its anchors.</summary>
    public UiNode Thumb { get; set; } = null!;

    private int Axis => IsVertical ? 1 : 0;

    /// <summary>As a fraction of the bar.</summary>
    private float ThumbLength => View.Content?.Size[Axis] is > 0 and float content
        ? Math.Clamp(View.Node.Size[Axis] / content, ShortestThumb, 1)
        : 1;

    void IClickHandler.OnClick(UiPointer pointer) => ScrollTo(pointer);
    void IDragHandler.OnDragBegin(UiPointer pointer) => ScrollTo(pointer);
    void IDragHandler.OnDrag(UiPointer pointer) => ScrollTo(pointer);

    void IDragHandler.OnDragEnd(UiPointer pointer)
    {
    }

    protected override void OnLateFrame()
    {
        float length = ThumbLength, start = Math.Clamp(View.NormalizedPosition[Axis], 0, 1) * (1 - length);
        Thumb.Parent!.SetActive(length < 1 || !HidesUnneeded);
        Thumb.AnchorMin = Vector2.Zero.WithElement(Axis, start);
        Thumb.AnchorMax = Vector2.One.WithElement(Axis, start + length);
    }

    /// <summary>Brings the middle of the thumb to the pointer.</summary>
    private void ScrollTo(UiPointer pointer)
    {
        float length = ThumbLength;
        if (length == 1)
            return;

        var node = (UiNode)Object;
        float along = (pointer.In(node) - node.Rect.Min)[Axis] / node.Size[Axis];
        View.NormalizedPosition = View.NormalizedPosition.WithElement(Axis, Math.Clamp((along - length / 2) / (1 - length), 0, 1));
    }
}
