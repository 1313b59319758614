using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.Production;

/// <summary>
/// A small model that turns like a wheel, with its face to the player. New ones are given the rotation of those that are shown, so that all turn in step.
/// </summary>
public sealed class ConnectionRewardVisualView : PoolableObject
{
    private Tween? _pulse;

    public required SceneObject RotatingModel { get; init; }

    public float DegreesPerSecond { get; init; } = 60;

    public Quaternion GetCurViewRotation() => RotatingModel.Rotation;

    public void SetViewRotation(Quaternion rotation) => RotatingModel.Rotation = rotation;

    public void Pulse(float delay, float scale, float growDuration, float shrinkDuration)
    {
        _pulse?.Kill();
        Object.LocalScale = Vector3.One;
        _pulse = new Sequence()
            .Append(Object.ScaleTo(scale, growDuration).Ease(Ease.OutCubic))
            .Append(Object.ScaleTo(1, shrinkDuration).Ease(Ease.InCubic))
            .Delay(delay)
            .TiedTo(this);
    }

    public override void OnBeforeRentFromPool()
    {
        RotatingModel.LocalRotation = Quaternion.Identity;
        base.OnBeforeRentFromPool();
    }

    protected override void OnFrame() =>
        RotatingModel.LocalRotation *= Rotations.AboutY(DegreesPerSecond * Runtime.Current.Clock.DeltaTime);
}
