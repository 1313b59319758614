using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>A spark that flies in an arc and then returns to the pool.</summary>
public sealed class ThrowingView : PoolableFx
{
    private Tween? _flight;

    /// <summary>How high the arc rises above the straight line.</summary>
    public float Altitude { get; init; } = 5;

    public Curve VerticalCurve { get; init; } = Curve.Smooth((0, 0), (0.5f, 1), (1, 0));

    public void Throw(Vector3 from, Vector3 to, float duration)
    {
        _flight?.Kill();
        Object.Position = from;
        _flight = Tween.Between(0, 1, duration, at => Object.Position = Vector3.Lerp(from, to, at) + Vector3.UnitY * Altitude * VerticalCurve.At(at))
            .Ease(Ease.Linear).TiedTo(this).OnComplete(ReturnToPool);
    }

    protected override void OnReturnToPool()
    {
        base.OnReturnToPool();
        _flight?.Kill();
    }
}
