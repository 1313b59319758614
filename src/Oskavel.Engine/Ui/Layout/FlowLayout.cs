/*
 * Breaks the children into rows by the node's width. RowFrom alone decides where a row ends, and
 * both RowsHeight and Arrange step through the items with it, so that the measured height matches
 * the rows placed. The width has to be settled before the height is measured.
 */
using System.Numerics;

namespace Oskavel.Engine.Ui.Layout;

/// <summary>Children in their preferred sizes, side by side. One that no longer fits begins a new row.</summary>
public sealed class FlowLayout : LayoutGroup
{
    public Vector2 Spacing
    {
        get;
        set => Set(ref field, value);
    }

    private float RoomWidth => Node.Size.X - Padding.Along(0);

    public override LayoutNeed Measure(int axis)
    {
        CollectItems();
        float widest = 0;
        // Needed for the height too, though widest is then unused: RowsHeight reads the items'
        // Needs.
        foreach (UiNode item in Items)
            widest = MathF.Max(widest, Layouts.Measure(item, axis).Preferred);
        float length = (axis == 0 ? widest : RowsHeight()) + Padding.Along(axis);
        return new LayoutNeed(length, length);
    }

    internal override void Arrange(int axis)
    {
        CollectItems();
        float top = Padding.Before(1);
        for (int first = 0; first < Items.Count;)
        {
            (int end, Vector2 size) = RowFrom(first);
            float left = Padding.Before(0) + (RoomWidth - size.X) * Align.Before(0);
            for (; first < end; first++)
            {
                UiNode item = Items[first];
                item.PutByLayout(axis, axis == 0 ? left : top, axis == 0 ? WidthOf(item) : item.Needs[1].Preferred);
                left += WidthOf(item) + Spacing.X;
            }

            top += size.Y + Spacing.Y;
        }
    }

    /// <summary>
    /// Shrinks to the room, but not below the minimum: preferred 300 in a room of 200 gives 200, or
    /// 250 if that is the minimum.
    /// </summary>
    private float WidthOf(UiNode item) => MathF.Max(item.Needs[0].Min, MathF.Min(item.Needs[0].Preferred, RoomWidth));

    private float RowsHeight()
    {
        float height = 0;
        for (int first = 0; first < Items.Count;)
        {
            (first, Vector2 size) = RowFrom(first);
            height += size.Y + (first < Items.Count ? Spacing.Y : 0);
        }

        return height;
    }

    /// <summary>The index after the last item of the row that begins with an item, and the size of that row.</summary>
    private (int End, Vector2 Size) RowFrom(int first)
    {
        // The first item is taken even when it is too wide, so each call moves the callers' loops
        // on.
        var size = new Vector2(WidthOf(Items[first]), Items[first].Needs[1].Preferred);
        int end = first + 1;
        // With room 300, spacing 10 and items of 100, two take 210 and a third would need 320, so
        // it begins the next row.
        for (; end < Items.Count && size.X + Spacing.X + WidthOf(Items[end]) <= RoomWidth + 0.01f; end++)
            size = new Vector2(size.X + Spacing.X + WidthOf(Items[end]), MathF.Max(size.Y, Items[end].Needs[1].Preferred));
        return (end, size);
    }
}
