/*
 * Occupies its target until a timer runs out, and then goes through StopMove, which shrinks it
 * before the manager removes it.
 */
using Oskavel.Engine.App;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>Stays on its target for a time.</summary>
public sealed class Smoke : TargetLifeBase
{
    private IDisposable? _timer;

    /// <summary>In seconds.</summary>
    public float LifeTime { get; init; } = 30;

    public override void Init(LifeManager manager, LifeManagerTarget target)
    {
        base.Init(manager, target);
        _timer = Runtime.Current.Timers.After(LifeTime, StopMove);
    }

    /// <summary>
    /// Without this a timer still running could call StopMove after the smoke was disabled.
    /// </summary>
    protected override void OnDisable() => _timer?.Dispose();
}
