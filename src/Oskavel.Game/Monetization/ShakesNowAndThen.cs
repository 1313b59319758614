/*
 * Restarts one scale tween every 15 seconds while the component is enabled.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Game.Monetization;

/// <summary>Reminds the player of an offer's button by a brief shake of its node.</summary>
internal sealed class ShakesNowAndThen : Component
{
    private const float Interval = 15, Delay = 2;

    private Tween _shake = null!;
    private IDisposable? _timer;

    /// <summary>
    /// Keep lets the finished tween be played again, as the timer restarts this same one.
    /// </summary>
    protected override void OnWake() =>
        _shake = Object.ShakeScale(1, 0.1f, vibrato: 5, randomness: 40).Ease(Ease.InCubic).Delay(Delay).TiedTo(this).Keep();

    protected override void OnEnable()
    {
        // Returns to the start, so a shake cut short by disabling does not carry over.
        _shake.Rewind();
        _timer = Runtime.Current.Timers.Every(Interval, () => _shake.Restart());
    }

    protected override void OnDisable() => _timer?.Dispose();
}
