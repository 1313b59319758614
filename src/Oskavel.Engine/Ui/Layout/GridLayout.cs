/*
 * Puts the children into equal cells, whatever size they prefer. Arrange aligns the block of cells
 * as a whole, so a short last row starts where the others do. With Columns at 0 the node's width
 * decides the columns, so it must be settled before Rows is used for the height.
 */
using System.Numerics;

namespace Oskavel.Engine.Ui.Layout;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    /// <summary>How many cells make a row; 0 for as many as the width holds.</summary>
    public int Columns
    {
        get;
        set => Set(ref field, value);
    }

    public Vector2 CellSize
    {
        get;
        set => Set(ref field, value);
    } = new(100f);

    public Vector2 Spacing
    {
        get;
        set => Set(ref field, value);
    }

    public override LayoutNeed Measure(int axis)
    {
        CollectItems();
        foreach (UiNode item in Items)
            Layouts.Measure(item, axis); // The cells ignore the result, but an item's own layout needs it.
        int cells = axis == 0 ? Math.Min(Columns > 0 ? Columns : Items.Count, Items.Count) : Rows;
        // With free columns a single cell is width enough: five cells of 100 with spacing 10 need
        // 100 and prefer 540, before padding.
        int fewest = axis == 0 && Columns == 0 ? Math.Min(1, cells) : cells;
        return new LayoutNeed(Length(fewest, axis) + Padding.Along(axis), Length(cells, axis) + Padding.Along(axis));
    }

    internal override void Arrange(int axis)
    {
        CollectItems();
        int columns = ColumnsNow;
        float room = Node.Size[axis] - Padding.Along(axis);
        float spare = room - Length(axis == 0 ? Math.Min(columns, Items.Count) : Rows, axis);
        float start = Padding.Before(axis) + spare * Align.Before(axis);
        for (int i = 0; i < Items.Count; i++)
        {
            int cell = axis == 0 ? i % columns : i / columns;
            Items[i].PutByLayout(axis, start + cell * (CellSize[axis] + Spacing[axis]), CellSize[axis]);
        }
    }

    /// <summary>
    /// The last cell has no gap after it, so one spacing is added before dividing: (320 + 10 +
    /// 0.01) / 110 gives 3. At least 1, because Rows and Arrange divide by it.
    /// </summary>
    private int ColumnsNow => Columns > 0
        ? Columns
        : Math.Max(1, (int)((Node.Size.X - Padding.Along(0) + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));

    /// <summary>
    /// Rounds up: 7 items in 3 columns give (7 + 2) / 3 = 3 rows.
    /// </summary>
    private int Rows => (Items.Count + ColumnsNow - 1) / ColumnsNow;

    private float Length(int cells, int axis) => cells == 0 ? 0 : cells * (CellSize[axis] + Spacing[axis]) - Spacing[axis];
}
