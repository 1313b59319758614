using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Small parts that are the same in every skin.</summary>
public static class CommonLooks
{
    /// <summary>A node whose children stand side by side in its middle.</summary>
    public static UiNode AddRow(this UiNode parent, string name, float spacing)
    {
        UiNode row = parent.AddChild(name);
        row.Add<RowLayout>(layout => (layout.Spacing, layout.Align) = (spacing, Align.Center));
        return row;
    }

    /// <summary>A disc in the middle of the parent. It takes no taps.</summary>
    public static Image AddDisc(this UiNode parent, string name, float diameter, Color color, float shadow = 0)
    {
        Image disc = parent.AddPanel(new PanelStyle(new PanelShape { Radius = diameter / 2, Shadow = shadow }, color), name);
        (disc.TakesHits, disc.Node.SizeDelta) = (false, new Vector2(diameter));
        return disc;
    }

    /// <summary>Writes on a button what a click costs.</summary>
    public static void ShowPrice(this Button button, string price) =>
        button.Price = button.Object.RequireInChildren<Label>(includeInactive: true).Text = price;

    /// <summary>Adds an empty label that gets smaller where its text is too long for its node.</summary>
    public static Label AddFittedText(this UiNode parent, TextStyle style, Align align = Align.Center, bool wraps = false)
    {
        Label label = parent.AddText("", style);
        label.FitsRoom = true;
        label.Wraps = wraps;
        label.Align = align;
        return label;
    }
}
