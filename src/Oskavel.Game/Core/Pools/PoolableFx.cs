using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Effects;

namespace Oskavel.Game.Core.Pools;

/// <summary>An effect of particles that plays when it is rented and returns itself after its life time.</summary>
public class PoolableFx : PoolableObject
{
    private IDisposable? _timerDisposable;

    /// <summary>If empty, all particle systems below the object are used.</summary>
    public IReadOnlyList<ParticleSystem> ParticleSystems { get; set; } = [];

    /// <summary>In seconds; with 0 the effect stays until its owner returns it.</summary>
    public float LifeTime { get; set; } = 3f;

    protected override void OnWake()
    {
        if (ParticleSystems.Count == 0)
            ParticleSystems = Object.GetAllInChildren<ParticleSystem>(includeInactive: true);
    }

    public override void OnAfterRentFromPool()
    {
        base.OnAfterRentFromPool();
        foreach (ParticleSystem particles in ParticleSystems)
            particles.Play();
        if (LifeTime > 0)
            _timerDisposable = Runtime.Current.Timers.After(LifeTime, ReturnToPool);
    }

    protected override void OnReturnToPool()
    {
        base.OnReturnToPool();
        CancelTimer();
    }

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        foreach (ParticleSystem particles in ParticleSystems)
            particles.Stop();
        Object.LocalPosition = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
    }

    protected override void OnDestroy()
    {
        CancelTimer();
        base.OnDestroy();
    }

    private void CancelTimer()
    {
        _timerDisposable?.Dispose();
        _timerDisposable = null;
    }
}
