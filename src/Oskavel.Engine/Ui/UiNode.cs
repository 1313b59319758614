using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Layout;

namespace Oskavel.Engine.Ui;

/// <summary>
/// A rectangle of the interface. It hangs at two anchors, given as fractions of its parent's rectangle: where they meet it
/// keeps its size, where they lie apart it stretches with the parent. Its place in the scene is the place of its pivot.
/// </summary>
public class UiNode(string name = "Node") : SceneObject(name)
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _sizeDelta = new(100f);
    private Vector2 _anchoredPosition;
    private bool _isPlacing;
    private bool _isArranged;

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

    /// <summary>The canvas that shows it; none while none is switched on above it.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? at = this; at != null; at = at.Parent)
            {
                if (at is UiNode { OwnCanvas: { } canvas })
                    return canvas;
            }

            return null;
        }
    }

    internal Canvas? OwnCanvas { get; set; }

    /// <summary>The size that its maker gave it, before a layout changed it.</summary>
    internal Vector2 OwnSize { get; private set; } = new(100f);

    internal bool IsMarkedForLayout { get; set; }

    /// <summary>What it asked for along each axis when it was last measured.</summary>
    internal LayoutNeed[] Needs => field ??= new LayoutNeed[2];

    /// <summary>Drawn that much smaller about its middle, as under a finger; its place and what it takes of touches stay.</summary>
    internal float Squeeze
    {
        get;
        set => SetLook(ref field, value);
    } = 1f;

    /// <summary>Drawn with that much of its opacity, as what can't be used now.</summary>
    internal float Faintness
    {
        get;
        set => SetLook(ref field, value);
    } = 1f;

    public new UiNode AddChild(string name) => (UiNode)base.AddChild(name);

    private protected override SceneObject MakeChild(string name) => new UiNode(name);

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Matrix4x4 toWorld = ToWorld;
        Rect rect = Rect;
        corners[0] = Vector3.Transform(new Vector3(rect.X, rect.Y, 0), toWorld);
        corners[1] = Vector3.Transform(new Vector3(rect.X, rect.YMax, 0), toWorld);
        corners[2] = Vector3.Transform(new Vector3(rect.XMax, rect.YMax, 0), toWorld);
        corners[3] = Vector3.Transform(new Vector3(rect.XMax, rect.Y, 0), toWorld);
    }

    /// <summary>Another node's rectangle in this one's space, wherever it hangs.</summary>
    public Rect RectOf(UiNode other)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        other.GetWorldCorners(corners);
        Matrix4x4.Invert(ToWorld, out Matrix4x4 toLocal);
        Bounds around = Bounds.Empty;
        foreach (Vector3 corner in corners)
            around = around.Include(Vector3.Transform(corner, toLocal));
        return new Rect(around.Min.X, around.Min.Y, around.Size.X, around.Size.Y);
    }

    /// <summary>Where a ray meets the node's plane, in its own space; false when it runs along it or away from it.</summary>
    public bool TryHit(in Ray ray, out Vector2 point)
    {
        Matrix4x4 toWorld = ToWorld;
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 normal = Vector3.Cross(right, up);
        float distance = Vector3.Dot(toWorld.Translation - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
        Vector3 hit = ray.At(distance) - toWorld.Translation;

        // The axes are askew below a parent that is turned and stretched, so both are solved for at once.
        float xx = right.LengthSquared(), xy = Vector3.Dot(right, up), yy = up.LengthSquared();
        float x = Vector3.Dot(hit, right), y = Vector3.Dot(hit, up), area = xx * yy - xy * xy;
        point = new Vector2(yy * x - xy * y, xx * y - xy * x) / area;
        // The way through the world costs the last digits; without them an edge is where it was put.
        point = new Vector2(MathF.Round(point.X, 3), MathF.Round(point.Y, 3));
        return distance >= 0 && float.IsFinite(point.X) && float.IsFinite(point.Y);
    }

    /// <summary>Brings all layouts up to date inside this call, this node's first of all, so that sizes can be read.</summary>
    public void LayOut() => Interface.System.Layouts.Run(this);

    /// <summary>What a layout reads of this node or of its children has changed.</summary>
    internal void LayoutChanged()
    {
        if (IsActive)
            Interface.System.Layouts.Mark(this);
    }

    /// <summary>What it shows has changed.</summary>
    internal void Redraw()
    {
        if (IsActive)
            Canvas?.Redraw();
    }

    /// <summary>Places it along one axis as a layout wants it, from the parent's left or top edge.</summary>
    internal void PutByLayout(int axis, float start, float size)
    {
        _anchorMin[axis] = _anchorMax[axis] = axis;
        _sizeDelta[axis] = size;
        _anchoredPosition[axis] = axis == 0 ? start + size * _pivot.X : -start - size * (1f - _pivot.Y);
        PlaceByLayout();
    }

    internal void SizeByLayout(int axis, float size)
    {
        _sizeDelta[axis] += size - Rect.Size[axis];
        PlaceByLayout();
    }

    // Its own layout is under way already, so the new size is no reason for another.
    private void PlaceByLayout()
    {
        _isArranged = true;
        Place();
        _isArranged = false;
    }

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

    protected override void ChildrenChanged()
    {
        LayoutChanged();
        Redraw();
    }

    protected override void Moved() => Redraw();

    private void SetLook(ref float field, float value)
    {
        if (field == value)
            return;
        field = value;
        Redraw();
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
        foreach (SceneObject child in Children)
            (child as UiNode)?.Place();
        if (IsActive && !_isArranged)
            Interface.System.Layouts.MarkInside(this);
        Redraw();
    }
}
