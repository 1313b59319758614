using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Plays an authored movement from its start, some time after it is asked to.</summary>
public sealed class TweenCustomDelay : Component
{
    /// <summary>Seconds of real time.</summary>
    public float Delay { get; init; }

    public required AuthoredTween Animation { get; init; }

    public void Play() => Runtime.Current.Timers.After(Delay, Restart, realTime: true);

    private void Restart()
    {
        if (Animation.Alive())
            Animation.Restart();
    }
}
