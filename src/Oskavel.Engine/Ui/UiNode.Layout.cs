using System.Numerics;
using Oskavel.Engine.Ui.Layout;

namespace Oskavel.Engine.Ui;

public partial class UiNode
{
    private bool _isArranged;

    /// <summary>The size that its creator gave it, before a layout changed it.</summary>
    internal Vector2 OwnSize { get; private set; } = new(100f);

    internal bool IsMarkedForLayout { get; set; }

    /// <summary>What it asked for along each axis when it was last measured.</summary>
    internal LayoutNeed[] Needs => field ??= new LayoutNeed[2];

    /// <summary>Brings all layouts up to date inside this call, this node's first of all, so that sizes can be read.</summary>
    public void LayOut() => Interface.System.Layouts.Run(this);

    /// <summary>What a layout reads of this node or of its children has changed.</summary>
    internal void LayoutChanged()
    {
        if (IsActive)
            Interface.System.Layouts.Mark(this);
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

    // Its own layout is already running, so the new size must not mark it again.
    private void PlaceByLayout()
    {
        _isArranged = true;
        Place();
        _isArranged = false;
    }
}
