/*
 * Wraps a labelled row with a text field and a button. Enter and the button lead to the same
 * action.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A text field that reports its text when its button or Enter is pressed.</summary>
public sealed class DevMenuInputButton(TextField input) : Component
{
    public TextField Field => input;

    /// <summary>
    /// Replaces the text without reporting it.
    /// </summary>
    public void SetText(string text) => input.SetSilently(text);

    internal static DevMenuInputButton Create(UiNode parent, string label, string buttonLabel, Action<string> onClick)
    {
        UiNode row = parent.AddLabelledRow(label).Row;
        TextField field = row.AddField(120);
        field.Submitted.Subscribe(onClick);
        // The text is read at the moment of the click, so the action gets what the field holds
        // then.
        row.AddButton(buttonLabel, () => onClick(field.Text), DevLooks.MainButton with { Size = DevMenuRows.ControlSize(84) });
        return row.Add(new DevMenuInputButton(field));
    }
}
