using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>One of several buttons of which a single one is chosen. It stands on the node of its button.</summary>
public abstract class RadioButton : Component
{
    private RadioButtonGroup? _radioButtonGroup;
    private IDisposable? _clicks;
    private bool _value;

    /// <summary>Tells the listeners of the group which one was chosen.</summary>
    public int Id { get; set; }

    /// <summary>Whether it is the group's initial choice.</summary>
    public bool IsChosenAtFirst
    {
        init => _value = value;
    }

    /// <summary>Whether it is chosen. Setting it does nothing while the button is off.</summary>
    public bool Value
    {
        get => _value;
        set
        {
            if (!IsOn)
                return;

            _value = value;
            if (value)
                _radioButtonGroup?.Select(this, Id);
            if (_value)
                OnSelected();
            else
                OnUnselected();
        }
    }

    public void SetRadioButtonGroup(RadioButtonGroup group) => _radioButtonGroup = group;

    protected override void OnWake() => _clicks = Get<Button>()?.Clicked.Subscribe(_ => OnClick());

    protected override void OnDestroy() => _clicks?.Dispose();

    protected virtual void OnClick() => Value = true;

    protected abstract void OnSelected();

    protected abstract void OnUnselected();
}
