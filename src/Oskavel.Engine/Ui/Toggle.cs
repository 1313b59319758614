using Oskavel.Engine.App;
using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Ui;

/// <summary>A button that is checked or not, and changes with every click.</summary>
public sealed class Toggle : Button
{
    private const float Seconds = 0.12f;

    private bool _isChecked;
    private float _shown;

    public EventStream<bool> Changed { get; } = new();

    /// <summary>Seen while it is checked, and fades in and out.</summary>
    public Group? CheckedLook { get; set; }

    /// <summary>Slides from the left end of its parent to the right one.</summary>
    public UiNode? Knob { get; set; }

    public bool IsChecked
    {
        get => _isChecked;
        set
        {
            if (SetSilently(value))
                Changed.Raise(value);
        }
    }

    /// <summary>Sets the state without notifying subscribers; returns true if it changed.</summary>
    public bool SetSilently(bool isChecked)
    {
        if (_isChecked == isChecked)
            return false;
        _isChecked = isChecked;
        if (!IsOn)
            Show(isChecked ? 1f : 0f);
        return true;
    }

    public override void Click()
    {
        if (!IsInteractable || !IsOn)
            return;
        IsChecked = !IsChecked;
        base.Click();
    }

    protected override void OnEnable() => Show(_isChecked ? 1f : 0f);

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        float wish = _isChecked ? 1f : 0f;
        if (_shown == wish)
            return;
        float step = Runtime.Current.Clock.RealDeltaTime / Seconds;
        Show(_shown + Math.Clamp(wish - _shown, -step, step));
    }

    private void Show(float way)
    {
        _shown = way;
        float eased = way * way * (3f - 2f * way);
        if (CheckedLook != null)
            CheckedLook.Alpha = eased;
        if (Knob == null)
            return;
        Knob.AnchorMin = Knob.AnchorMin with { X = eased };
        Knob.AnchorMax = Knob.AnchorMax with { X = eased };
        Knob.Pivot = Knob.Pivot with { X = eased };
    }
}
