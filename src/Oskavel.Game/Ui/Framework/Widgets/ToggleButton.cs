using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>A button with two looks. A tap changes nothing by itself: its owner is notified and decides.</summary>
public sealed class ToggleButton : Button
{
    private bool _isChecked;

    /// <summary>Seen while it is checked.</summary>
    public SceneObject? OnRoot { get; set; }

    /// <summary>Seen while it is not.</summary>
    public SceneObject? OffRoot { get; set; }

    public EventStream<bool> OnToggle { get; } = new();

    public bool IsChecked
    {
        get => _isChecked;
        set
        {
            if (_isChecked == value)
                return;

            _isChecked = value;
            OnToggle.Raise(value);
            UpdateLook();
        }
    }

    protected override void OnStart() => UpdateLook();

    private void UpdateLook()
    {
        OnRoot?.SetActive(_isChecked);
        OffRoot?.SetActive(!_isChecked);
    }
}
