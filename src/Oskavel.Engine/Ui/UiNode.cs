using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>
/// A rectangle of the interface. It is attached by two anchors, given as fractions of its parent's rectangle: where they meet
/// it keeps its size, where they lie apart it stretches with the parent. Its place in the scene is the place of its pivot.
/// </summary>
public partial class UiNode(string name = "Node") : SceneObject(name)
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _sizeDelta = new(100f);
    private Vector2 _anchoredPosition;
    private bool _isPlacing;

    /// <summary>The lower left anchor; (0, 0) is the parent's bottom left corner, (1, 1) its top right one.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle, in fractions, that it is placed, turned and scaled by.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The size beyond what lies between the anchors: the whole size where they meet.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            OwnSize = value;
            if (Set(ref _sizeDelta, value))
                LayoutChanged();
        }
    }

    /// <summary>Where the pivot is, seen from the same point between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>How far the bottom left corner lies from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set
        {
            Vector2 by = value - OffsetMin;
            _anchoredPosition += by * (Vector2.One - _pivot);
            SizeDelta -= by;
            Place();
        }
    }

    /// <summary>How far the top right corner lies from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            Vector2 by = value - OffsetMax;
            _anchoredPosition += by * _pivot;
            SizeDelta += by;
            Place();
        }
    }

    /// <summary>The rectangle around its pivot, in its own space.</summary>
    public Rect Rect { get; private set; } = new(-50f, -50f, 100f, 100f);

    /// <summary>The rectangle's size, whatever the anchors are.</summary>
    public Vector2 Size
    {
        get => Rect.Size;
        set => SizeDelta += value - Rect.Size;
    }

    public new UiNode AddChild(string name) => (UiNode)base.AddChild(name);

    private protected override SceneObject MakeChild(string name) => new UiNode(name);

    protected override void LocalPositionSet()
    {
        if (!_isPlacing)
            _anchoredPosition = new Vector2(LocalPosition.X, LocalPosition.Y) - AnchorPoint;
    }

    protected override void ParentChanged(bool keptWorldPlace)
    {
        if (keptWorldPlace)
            _anchoredPosition = new Vector2(LocalPosition.X, LocalPosition.Y) - AnchorPoint;
        Place();
    }

    private Rect Above => (Parent as UiNode)?.Rect ?? default;

    private Vector2 AnchorPoint
    {
        get
        {
            Rect above = Above;
            return above.Min + above.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        }
    }

    private bool Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return false;
        field = value;
        Place();
        return true;
    }

    /// <summary>Brings place and size in line with the anchors, here and below.</summary>
    private void Place()
    {
        _isPlacing = true;
        LocalPosition = new Vector3(AnchorPoint + _anchoredPosition, LocalPosition.Z);
        _isPlacing = false;

        Vector2 size = Above.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        Vector2 corner = -_pivot * size;
        var rect = new Rect(corner.X, corner.Y, size.X, size.Y);
        if (rect == Rect)
            return;

        Rect = rect;
        foreach (SceneObject child in ChildList)
            (child as UiNode)?.Place();
        if (IsActive && !_isArranged)
            Interface.System.Layouts.MarkInside(this);
        Redraw();
    }
}
