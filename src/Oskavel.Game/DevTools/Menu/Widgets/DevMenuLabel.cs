/*
 * Wraps a paragraph in a padded column of its own, so that the text can be replaced later.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A text of one or more lines.</summary>
public sealed class DevMenuLabel(Label text) : Component
{
    public void SetLabel(string label) => text.Text = label;

    internal static DevMenuLabel Create(UiNode parent, string label)
    {
        UiNode node = parent.AddChild("Label").AsColumn(new Insets(DevLooks.Margin, DevLooks.Gap));
        // Takes the body style but the colour of the small one.
        return node.Add(new DevMenuLabel(node.AddParagraph(label, DevLooks.Body with { Color = DevLooks.Small.Color })));
    }
}
