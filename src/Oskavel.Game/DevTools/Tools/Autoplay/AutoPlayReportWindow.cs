/*
 * Builds a window from the report's text and keeps it under one root object. Open removes an
 * earlier window, then adds a panel with the scrolling tables above a row of buttons. AddTables
 * cuts the text into blocks at blank lines, and AddTable turns each block into columns at its
 * tabs. The Close button and the back key both destroy the root, and the whole window with it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>Shows the report of a range over the lower part of the screen, until it is closed.</summary>
public sealed class AutoPlayReportWindow : Component, ITakesBackKey
{
    private const float Padding = 16;
    private const float BarWidth = 22;
    private const float ButtonHeight = 56;

    /// <summary>Replaces the window of an earlier range.</summary>
    public static void Open(AutoPlayReporter.TextReport report)
    {
        World world = Runtime.Current.World;
        world.Find<AutoPlayReportWindow>()?.Object.Destroy();

        SceneObject root = world.Scene.Add("AutoPlay report");
        (Camera camera, UiNode area) = root.AddDevCanvas("Bot report", order: 1);
        camera.RegisterOverlayInMainCamera();
        // The anchors are narrowed after Fill: the panel spans 5% to 95% of the width and 5% to
        // 70% of the height.
        UiNode panel = area.AddPanel(DevLooks.Panel).Node.Fill();
        (panel.AnchorMin, panel.AnchorMax) = (new Vector2(0.05f), new Vector2(0.95f, 0.7f));
        // The lower inset is 56 + 2 * 16 = 88, which holds the buttons with padding below and
        // above them.
        AddTables(panel.AddChild("Report").Fill(new Insets(Padding, ButtonHeight + 2 * Padding, Padding, Padding)), report.Report);

        UiNode buttons = panel.AddChild("Buttons").AlongBottom(ButtonHeight, Padding, Padding).AsRow();
        // Without a written report file there is no link, and the clipboard is set to empty text.
        buttons.AddButton("Copy link to clipboard", () => Clipboard.Current.Text = report.ClipboardText ?? "", DevLooks.Button).Node.Stretch();
        buttons.AddButton("Close", root.Destroy, DevLooks.MainButton).Node.Stretch();
        // On the root, this component lets the next Open find the window, and its Object is what
        // the back key destroys.
        root.Add<AutoPlayReportWindow>();
    }

    bool ITakesBackKey.TakeBackKey()
    {
        Object.Destroy();
        return true;
    }

    private static void AddTables(UiNode area, string report)
    {
        const float Room = BarWidth + DevLooks.Gap;

        ScrollView view = area.AddList(spacing: 20);
        view.Node.Fill(new Insets(0, Room, Room, 0));
        view.IsHorizontal = true;
        UiNode content = view.Content!.At(Align.TopLeft, Vector2.Zero);
        // The content takes the width of its tables, so wide ones can be scrolled sideways.
        content.Require<ContentFitter>().FitsWidth = true;
        // Tabs at the start of a line are dropped, but inner ones keep empty cells: "\tA\t\tB"
        // gives "A", "" and "B".
        foreach (string block in report.Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
            AddTable(content, [.. block.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.TrimStart('\t').Split('\t'))]);

        // The left edge is anchored to the right side and moved back by BarWidth. The bar ends
        // Room above the bottom, which leaves the corner free.
        UiNode right = area.AddChild("Vertical bar").Fill(new Insets(0, Room, 0, 0));
        (right.AnchorMin, right.OffsetMin) = (Vector2.UnitX, new Vector2(-BarWidth, Room));
        AddBar(right, new ScrollBar { View = view, IsVertical = true });
        AddBar(area.AddChild("Horizontal bar").Fill(new Insets(0, 0, Room, 0)), new ScrollBar { View = view, HidesUnneeded = true });
    }

    /// <summary>Each column is one label, so the cells line up whatever the widths of their letters.</summary>
    private static void AddTable(UiNode content, string[][] rows)
    {
        UiNode table = content.AddChild("Table");
        table.Add<RowLayout>(row => (row.Spacing, row.Align) = (28, Align.TopLeft));
        // A block without rows gives 0 columns here, where Max alone would throw on an empty
        // sequence.
        int columns = rows.Select(cells => cells.Length).DefaultIfEmpty().Max();
        for (int column = 0; column < columns; column++)
        {
            // A row that is too short adds an empty line, so the cells below stay level with their
            // rows.
            Label label = table.AddParagraph(string.Join('\n', rows.Select(cells => cells.ElementAtOrDefault(column))));
            (label.Wraps, label.Align) = (false, Align.TopLeft);
        }
    }

    private static void AddBar(UiNode node, ScrollBar bar)
    {
        // The caller has placed the vertical bar. A horizontal one is pinned to the bottom edge
        // here with a height of BarWidth, and its right inset is kept.
        if (!bar.IsVertical)
            (node.AnchorMax, node.OffsetMax) = (Vector2.UnitX, node.OffsetMax with { Y = BarWidth });
        UiNode track = node.AddPanel(DevLooks.Well, "Track").Node.Fill();
        bar.Thumb = track.AddPanel(DevLooks.Button.Face, "Thumb").Node.Fill(new Insets(3));
        node.Add(bar);
    }
}
