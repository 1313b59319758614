using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>A creature. It grows from nothing when it is rented, and shrinks away before it is returned.</summary>
public abstract class LifeBase : PoolableObject
{
    private Tween? _scaling;

    public string LifeId { get; set; } = "";

    /// <summary>The seconds in which it grows, and in which it shrinks.</summary>
    public float ScaleDuration { get; init; } = 1.5f;

    /// <summary>It is shrinking away.</summary>
    public bool IsLeaving { get; private set; }

    public override void OnAfterRentFromPool()
    {
        base.OnAfterRentFromPool();
        IsLeaving = false;
        Object.LocalScale = Vector3.Zero;
        ScaleTo(1);
    }

    protected override void OnReturnToPool()
    {
        StopScaling();
        base.OnReturnToPool();
    }

    protected void Leave(Action onGone)
    {
        if (IsLeaving)
            return;

        IsLeaving = true;
        ScaleTo(0).OnComplete(onGone);
    }

    protected void StopScaling() => _scaling?.Kill();

    private Tween ScaleTo(float scale)
    {
        StopScaling();
        return _scaling = Object.ScaleTo(scale, ScaleDuration).Ease(Ease.InQuad).TiedTo(this);
    }
}
