/*
 * Checks how rows, columns, grids and flows place their children, and how a ContentFitter sizes
 * the node around them. Tests build nodes with Add, then settle them at once with LayOut or by
 * stepping a frame. Seen converts the results to rectangles measured from the parent's top left
 * corner, so the expected numbers read like a page.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;

namespace Oskavel.Engine.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly UiNode _canvas;

    public LayoutTests() => _canvas = _game.AddCanvas();

    public void Dispose() => _game.Dispose();

    private UiNode Add(float width, float height, UiNode? parent = null) =>
        (parent ?? _canvas).AddChild(new UiNode { SizeDelta = new Vector2(width, height) });

    /// <summary>The place of a child from its parent's top left corner, down counting up.</summary>
    private static Rect Seen(UiNode child)
    {
        // The parent has to be a UiNode, or this cast fails.
        Rect above = ((UiNode)child.Parent!).Rect;
        // A local position is that of the pivot, so adding the rectangle's minimum gives the lower
        // left corner.
        var corner = new Vector2(child.LocalPosition.X, child.LocalPosition.Y) + child.Rect.Min;
        return new Rect(corner.X - above.X, above.YMax - corner.Y - child.Rect.Height, child.Rect.Width, child.Rect.Height);
    }

    private sealed class Faulty : Component, ILayoutContent
    {
        LayoutNeed ILayoutContent.Measure(int axis) => throw new InvalidOperationException("Immeasurable");
    }

    [Fact]
    public void Content_that_cannot_be_measured_ends_neither_the_frame_nor_other_layouts()
    {
        // The broken layout comes first, so an exception that escaped from it would keep the sound
        // one from being placed.
        UiNode broken = Add(300, 100), sound = Add(300, 100);
        broken.Add<RowLayout>();
        Add(10, 10, broken).Add<Faulty>();
        sound.Add<RowLayout>();
        UiNode child = Add(50, 30, sound);
        _game.Step(2);
        Seen(child).ShouldBe(new Rect(0, 0, 50, 30));
        // Two frames were stepped, yet the failure may be reported only once.
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("Immeasurable");
    }

    [Fact]
    public void A_flow_begins_a_new_row_below_the_highest_child_and_centres_each_row()
    {
        UiNode flow = Add(300, 0);
        flow.Add<FlowLayout>(layout => (layout.Spacing, layout.Align) = (new Vector2(10, 5), Align.Top));
        flow.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        UiNode[] children = [Add(100, 20, flow), Add(150, 40, flow), Add(100, 30, flow)];
        _game.Step();
        // The first two take 100 + 10 + 150 = 260 of 300, leaving 20 on either side. The third
        // does not fit beside them and starts at 40 + 5 = 45, below the higher of the two.
        children.Select(Seen).ShouldBe([new Rect(20, 0, 100, 20), new Rect(130, 0, 150, 40), new Rect(100, 45, 100, 30)]);
        flow.Size.Y.ShouldBe(75);
    }

    [Fact]
    public void A_row_places_its_children_in_order_and_shares_out_spare_room()
    {
        UiNode row = Add(300, 100);
        row.Add(new RowLayout { Spacing = 10, Padding = new Insets(20, 5), Align = Align.Center });
        UiNode a = Add(50, 30, row), b = Add(80, 60, row);
        row.LayOut();
        // Children and spacing take 50 + 10 + 80 = 140, so the centred row starts at (300 - 140) /
        // 2 = 80.
        Seen(a).ShouldBe(new Rect(80, 35, 50, 30));
        Seen(b).ShouldBe(new Rect(140, 20, 80, 60));

        // Moving to the front makes a the last child, so it now follows b in the row.
        a.MoveToFront();
        _game.Step();
        Seen(b).X.ShouldBe(80);
        Seen(a).X.ShouldBe(170);

        a.Add<LayoutItem>(item => item.FlexibleWidth = 1);
        row.LayOut();
        // The flexible child takes what is left: 300 - 2 * 20 - 10 - 80 = 170.
        Seen(a).ShouldBe(new Rect(110, 35, 170, 30));

        b.SetActive(false);
        row.LayOut();
        // An inactive child takes neither room nor spacing, so a gets the full 260 between the
        // paddings.
        Seen(a).ShouldBe(new Rect(20, 35, 260, 30));
        b.SetActive(true);
        a.Destroy();
        // A destroyed child must no longer count, even before another frame has passed.
        row.LayOut();
        Seen(b).ShouldBe(new Rect(110, 20, 80, 60));
    }

    [Fact]
    public void A_column_grows_with_the_text_in_it()
    {
        UiNode column = Add(240, 10);
        column.Add<ColumnLayout>(layout => (layout.Padding, layout.FillsAcross) = (new Insets(20), true));
        column.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        var label = column.AddChild("text").Add<Label>(made => made.Text = "Short");
        UiNode below = Add(10, 50, column);
        column.LayOut();
        float line = label.Node.Size.Y;
        // The height is twice the padding of 20, plus the line and the 50 of the node below.
        column.Size.ShouldBe(new Vector2(240, 40 + line + 50));
        Seen(below).ShouldBe(new Rect(20, 20 + line, 200, 50));

        label.Text = "Long enough for two lines";
        _game.Step();
        label.Node.Size.ShouldBe(new Vector2(200, 2 * line));
        Seen(below).Y.ShouldBe(20 + 2 * line, 0.01f);

        // Layouts within layouts settle in one go.
        UiNode inner = Add(0, 0, column);
        inner.Add<RowLayout>(layout => layout.Spacing = 5);
        Add(30, 40, inner);
        UiNode last = Add(30, 70, inner);
        column.LayOut();
        // The column sets the inner row's width to 200, while its height comes from its highest
        // child, 70.
        inner.Size.ShouldBe(new Vector2(200, 70));
        Seen(last).ShouldBe(new Rect(35, 0, 30, 70));
        column.Size.Y.ShouldBe(40 + 2 * line + 50 + 70, 0.01f);
    }

    [Fact]
    public void A_grid_fills_its_columns_row_by_row()
    {
        UiNode grid = Add(400, 0);
        grid.Add(new GridLayout
        {
            Columns = 3,
            CellSize = new Vector2(100, 50),
            Spacing = new Vector2(10, 20),
            Align = Align.Top,
        });
        grid.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        UiNode[] cells = [.. Enumerable.Range(0, 5).Select(_ => Add(7, 7, grid))];
        grid.LayOut();
        grid.Size.ShouldBe(new Vector2(400, 120));
        // Three columns need 3 * 100 + 2 * 10 = 320, so the grid starts at 40 and the second cell
        // at 150. The children's own size of 7 is ignored.
        Seen(cells[1]).ShouldBe(new Rect(150, 0, 100, 50));
        Seen(cells[4]).ShouldBe(new Rect(150, 70, 100, 50));

        // With zero columns the width decides: 215 holds two cells of 100 with their spacing, so
        // five cells need three rows.
        grid.Get<GridLayout>()!.Columns = 0;
        grid.SizeDelta = new Vector2(215, 0);
        grid.LayOut();
        grid.Size.Y.ShouldBe(3 * 50 + 2 * 20);
        Seen(cells[2]).Y.ShouldBe(70);
    }
}
