using Oskavel.Engine.App;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>A close button that appears a while after the offer, so that the player has time to read it.</summary>
public sealed class DelayedButton
{
    private IDisposable? _timer;
    private float _seconds;
    private Button? _button;

    /// <summary>Replaces a wait that is under way.</summary>
    public void ShowAfter(float seconds, Button? button)
    {
        Stop();
        (_seconds, _button) = (seconds, button);
        button?.Object.SetActive(false);
        _timer = Runtime.Current.Timers.After(seconds, () => button?.Appear(), realTime: true);
    }

    /// <summary>Hides the button again and waits as long as the last time.</summary>
    public void Restart() => ShowAfter(_seconds, _button);

    public void Stop() => _timer?.Dispose();
}
