/*
 * Makes a clickable menu row from a tinted panel, a caption and an arrow. Create puts the parts
 * together, and SetType tells the switcher whether the arrow shows.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A row that is clicked: an action, or a folder with an arrow.</summary>
public sealed class DevMenuButton(Image face, Label buttonText, DevMenuElementSwitcher elementSwitcher) : Button
{
    public const int Plain = 0;
    public const int Folder = 1;

    /// <summary>
    /// The subscription of the current action, or null before the first SetAction.
    /// </summary>
    private IDisposable? _action;

    public void SetLabel(string label) => buttonText.Text = label;

    /// <summary>Replaces what a click does.</summary>
    public void SetAction(Action action)
    {
        // Without this the old action would go on running beside the new one.
        _action?.Dispose();
        _action = Clicked.Subscribe(_ => action());
    }

    /// <param name="typeIndex"><see cref="Plain"/> or <see cref="Folder"/>.</param>
    public void SetType(int typeIndex) => elementSwitcher.Init(typeIndex, "");

    /// <summary>
    /// Multiplies the standard face colour, not the present one, so tints do not add up and white
    /// restores the normal look.
    /// </summary>
    public void SetTint(Color color) => face.Color = DevLooks.Button.Face.Color * color;

    internal static DevMenuButton Create(UiNode parent, string label)
    {
        Image face = parent.AddPanel(DevLooks.Button.Face, label);
        UiNode row = face.Node.AsRow(new Insets(DevLooks.Margin, 0));
        Label text = row.AddCaption(label);
        UiNode arrow = row.AddIcon("arrow-right", 18).Node;
        // The positions match the constants: index 0, Plain, has nothing to show, and index 1,
        // Folder, shows the arrow.
        return row.Add(new DevMenuButton(face, text, row.Add(new DevMenuElementSwitcher([null, arrow]))));
    }
}
