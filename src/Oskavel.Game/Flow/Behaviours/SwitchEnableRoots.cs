/*
 * Enabling shows the first root and starts a repeating timer that moves on by one; disabling ends
 * the timer and leaves the roots as they stand.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Shows several objects one after another, from the first each time it is enabled.</summary>
public sealed class SwitchEnableRoots : Component
{
    private IDisposable? _timer;
    private int _index;

    public float PeriodSeconds { get; set; } = 3;

    public IReadOnlyList<SceneObject> Roots { get; set; } = [];

    protected override void OnEnable()
    {
        Show(0);
        _timer = Runtime.Current.Timers.Every(PeriodSeconds, () => Show(_index + 1));
    }

    protected override void OnDisable() => _timer?.Dispose();

    private void Show(int index)
    {
        // Past the end it wraps: with 3 roots, index 3 becomes 0.
        _index = index < Roots.Count ? index : 0;
        for (int i = 0; i < Roots.Count; i++)
            Roots[i].SetActive(i == _index);
    }
}
