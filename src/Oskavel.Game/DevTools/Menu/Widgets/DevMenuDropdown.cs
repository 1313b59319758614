/*
 * Wraps a labelled row with a dropdown in it. Create subscribes the caller's action to the picks
 * for as long as the dropdown lives, and the component gives later access to both parts.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A label with a dropdown beside it.</summary>
public sealed class DevMenuDropdown(Label headerLabel, Dropdown dropdown) : Component
{
    public string HeaderLabel
    {
        get => headerLabel.Text;
        set => headerLabel.Text = value;
    }

    public Dropdown Dropdown => dropdown;

    /// <summary>
    /// Moves the selection without calling the action given to Create.
    /// </summary>
    public void SetValueWithoutNotify(int index) => dropdown.SetSilently(index);

    internal static DevMenuDropdown Create(UiNode parent, string label, IReadOnlyList<string> options, Action<int> selectAction)
    {
        (UiNode row, Label header) = parent.AddLabelledRow(label);
        Dropdown dropdown = row.AddDropdown(options, DevLooks.Button with { Size = DevMenuRows.ControlSize(240) }, DevLooks.Well);
        dropdown.Picked.Subscribe(selectAction);
        return row.Add(new DevMenuDropdown(header, dropdown));
    }
}
