using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui.Events;

namespace Oskavel.Engine.Ui;

/// <summary>A value between two limits, chosen by finger from left to right.</summary>
public sealed class Slider : Component, IClickHandler, IDragHandler
{
    private float _value;

    public UiNode Node => (UiNode)Object;

    public EventStream<float> Changed { get; } = new();

    public float Min
    {
        get;
        set
        {
            field = value;
            Value = _value;
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Value = _value;
        }
    } = 1f;

    /// <summary>Takes whole numbers only.</summary>
    public bool IsWhole { get; set; }

    /// <summary>Reaches from the left end to the value.</summary>
    public UiNode? Filling
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Stands at the value.</summary>
    public UiNode? Knob
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public float Value
    {
        get => _value;
        set
        {
            if (SetSilently(value))
                Changed.Raise(_value);
        }
    }

    /// <summary>Sets the value without notifying subscribers; returns true if it changed.</summary>
    public bool SetSilently(float value)
    {
        value = Math.Clamp(IsWhole ? MathF.Round(value) : value, Min, MathF.Max(Min, Max));
        if (value == _value)
            return false;
        _value = value;
        Show();
        return true;
    }

    void IClickHandler.OnClick(UiPointer pointer) => Take(pointer);

    // A list that the slider lies in can still be pulled up and down by it.
    bool IDragHandler.TakesDrag(UiPointer pointer)
    {
        Vector2 way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return way.X > way.Y;
    }

    void IDragHandler.OnDragBegin(UiPointer pointer) => Take(pointer);
    void IDragHandler.OnDrag(UiPointer pointer) => Take(pointer);

    void IDragHandler.OnDragEnd(UiPointer pointer)
    {
    }

    private void Take(UiPointer pointer)
    {
        if (!IsOn)
            return;
        // The middle of the knob follows the finger, so the range is the width of the knob's parent.
        UiNode rail = Knob?.Parent as UiNode ?? Node;
        Value = Min + (Max - Min) * Math.Clamp((pointer.In(rail).X - rail.Rect.X) / rail.Rect.Width, 0f, 1f);
    }

    private void Show()
    {
        float way = Max > Min ? (_value - Min) / (Max - Min) : 0;
        if (Filling != null)
            Filling.AnchorMax = Filling.AnchorMax with { X = way };
        if (Knob == null)
            return;
        Knob.AnchorMin = Knob.AnchorMin with { X = way };
        Knob.AnchorMax = Knob.AnchorMax with { X = way };
    }
}
