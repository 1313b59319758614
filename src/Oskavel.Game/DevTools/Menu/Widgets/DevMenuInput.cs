using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A text field that reports every change.</summary>
public sealed class DevMenuInput(TextField input) : Component
{
    public TextField Field => input;

    /// <summary>Sets the text without reporting it.</summary>
    public void SetText(string text) => input.SetSilently(text);

    internal static DevMenuInput Create(UiNode parent, string label, Action<string> onChange)
    {
        UiNode row = parent.AddLabelledRow(label).Row;
        TextField field = row.AddField(200);
        field.Changed.Subscribe(onChange);
        return row.Add(new DevMenuInput(field));
    }
}
