using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Ensures that at most one of its buttons is chosen.</summary>
public sealed class RadioButtonGroup : Component
{
    private RadioButton? _selectedRadioButton;
    private bool _isProcessing;

    public required IReadOnlyList<RadioButton> Buttons { get; init; }

    /// <summary>The id of the button that was chosen just now.</summary>
    public EventStream<int> Selected { get; } = new();

    /// <summary>Does nothing if the button is already chosen.</summary>
    public void Select(RadioButton selectedRadioButton, int id)
    {
        if (_isProcessing || selectedRadioButton == _selectedRadioButton)
            return;

        _isProcessing = true;
        _selectedRadioButton = selectedRadioButton;
        Selected.Raise(id);
        foreach (RadioButton button in Buttons)
            button.Value = button == selectedRadioButton;
        _isProcessing = false;
    }

    /// <summary>Forgets the choice and leaves the buttons as they look, so that the same one can be chosen again.</summary>
    public void ResetSelectedButton() => _selectedRadioButton = null;

    protected override void OnStart()
    {
        foreach (RadioButton button in Buttons)
            button.SetRadioButtonGroup(this);
        if (Buttons.FirstOrDefault(button => button.Value) is { } first)
            Select(first, first.Id);
    }
}
