/*
 * Places children in a line in two passes per axis. Measure asks each child for its need, stores
 * it in the child's Needs and totals the needs for the parent; Arrange later reads the same Needs
 * to divide the size the node really got. So an axis must be measured before it is arranged, and
 * Layouts finishes widths before it starts on heights. Along the line needs add up; across it the
 * largest one counts.
 */
namespace Oskavel.Engine.Ui.Layout;

/// <summary>Children one after the other along an axis.</summary>
public abstract class LineLayout : LayoutGroup
{
    private protected abstract int Axis { get; }

    /// <summary>Between two neighbours.</summary>
    public float Spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Every child is as wide as the column, or as high as the row.</summary>
    public bool FillsAcross
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>While false, each child keeps the width that its creator gave it, whatever its content asks for.</summary>
    public bool ControlsWidth
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>The same for heights.</summary>
    public bool ControlsHeight
    {
        get;
        set => Set(ref field, value);
    } = true;

    public override LayoutNeed Measure(int axis)
    {
        CollectItems();
        float min = 0, preferred = 0, flexible = 0;
        foreach (UiNode item in Items)
        {
            LayoutNeed need = Layouts.Measure(item, axis);
            // The child is measured even if its size is its own, because that fills the Needs of
            // its descendants. With equal minimum and preferred size it neither shrinks nor grows
            // along the line.
            if (!Controls(axis))
                need = item.Needs[axis] = new LayoutNeed(item.OwnSize[axis], item.OwnSize[axis]);
            if (axis == Axis)
            {
                min += need.Min;
                preferred += need.Preferred;
                flexible += need.Flexible;
            }
            else
            {
                min = MathF.Max(min, need.Min);
                preferred = MathF.Max(preferred, need.Preferred);
                flexible = MathF.Max(flexible, need.Flexible);
            }
        }

        float around = Padding.Along(axis) + (axis == Axis ? Gaps : 0);
        return new LayoutNeed(min + around, preferred + around, flexible);
    }

    internal override void Arrange(int axis)
    {
        CollectItems();
        float room = Node.Size[axis] - Padding.Along(axis);
        if (axis == Axis)
            ArrangeAlong(room - Gaps);
        else
            ArrangeAcross(axis, room);
    }

    /// <summary>
    /// Three items have two gaps; the Max keeps an empty line from getting a negative one.
    /// </summary>
    private float Gaps => Spacing * Math.Max(0, Items.Count - 1);

    private bool Controls(int axis) => axis == 0 ? ControlsWidth : ControlsHeight;

    private void ArrangeAlong(float room)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (UiNode item in Items)
        {
            LayoutNeed need = item.Needs[Axis];
            min += need.Min;
            preferred += need.Preferred;
            flexible += need.Flexible;
        }

        // With minimum 100, preferred 200 and room 150, granted is 0.5, so a child between 20 and
        // 60 gets 40. Below the summed minimum it is 0, and the line runs out of the node.
        float spare = room - preferred;
        // Without room for all preferred sizes, each child gets the same fraction between its minimum and its preferred size.
        float granted = spare >= 0 ? 1f : preferred > min ? Math.Clamp((room - min) / (preferred - min), 0f, 1f) : 0f;
        // Flexible values are weights: a spare 60 over 1 and 2 gives 20 and 40.
        float perShare = spare > 0 && flexible > 0 ? spare / flexible : 0f;
        // Flexible children use up the spare room, which leaves nothing to align.
        float at = Padding.Before(Axis) + (flexible > 0 ? 0 : MathF.Max(0, spare) * Align.Before(Axis));
        foreach (UiNode item in Items)
        {
            LayoutNeed need = item.Needs[Axis];
            float size = need.Min + (need.Preferred - need.Min) * granted + need.Flexible * perShare;
            item.PutByLayout(Axis, at, size);
            at += size + Spacing;
        }
    }

    private void ArrangeAcross(int axis, float room)
    {
        foreach (UiNode item in Items)
        {
            LayoutNeed need = item.Needs[axis];
            float wish = FillsAcross && Controls(axis) || need.Flexible > 0 ? room : MathF.Min(room, need.Preferred);
            // The minimum wins even over the room, so a child may stick out.
            float size = MathF.Max(need.Min, wish);
            item.PutByLayout(axis, Padding.Before(axis) + (room - size) * Align.Before(axis), size);
        }
    }
}
