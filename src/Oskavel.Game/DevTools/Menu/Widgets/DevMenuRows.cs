/*
 * Builds the panel row with a caption at its left and sizes the controls placed in it, so that the
 * widgets line up.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>What the widgets with a label and a control beside it share.</summary>
internal static class DevMenuRows
{
    private const float Rim = 4;

    /// <summary>
    /// Leaves the rim free above and below: a row height of 40 would give a control 32 high.
    /// </summary>
    public static Vector2 ControlSize(float width) => new(width, DevLooks.RowHeight - 2 * Rim);

    public static (UiNode Row, Label Label) AddLabelledRow(this UiNode parent, string label)
    {
        // The caption gets the wide margin, the other three sides only the rim.
        UiNode row = parent.AddPanel(DevLooks.Row, label).Node.AsRow(new Insets(DevLooks.Margin, Rim, Rim, Rim));
        return (row, row.AddCaption(label));
    }

    public static TextField AddField(this UiNode row, float width) => row.AddTextField(ControlSize(width), DevLooks.Well, DevLooks.Body);
}
