using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>Goes from point to point of its target's path, and leaves after the last. Without a path it stays where it is.</summary>
public sealed class MovingLifeObjectAlongGivenPoints : TargetLifeBase
{
    private PathLifeManagerTarget? _path;
    private int _point;
    private float _speed;
    private float _pause;
    private float _pauseLeft;

    /// <summary>In world units a second.</summary>
    public FloatRange Speed { get; init; } = (0.1f, 0.35f);

    /// <summary>The seconds that it waits at each point.</summary>
    public FloatRange Pause { get; init; } = (0.1f, 1);

    /// <summary>The share of the remaining turn that it makes in a second.</summary>
    public float TurnSpeed { get; init; } = 1;

    /// <summary>A point is reached within this distance.</summary>
    public float DistToPoint { get; init; } = 0.1f;

    public override void Init(LifeManager manager, LifeManagerTarget target)
    {
        base.Init(manager, target);
        _path = target as PathLifeManagerTarget;
        if (_path is { MovingPoints.Count: 0 })
        {
            Log.Error("Object points NOTEXISTS!!!");
            _path = null;
        }

        (_point, _pauseLeft) = (0, 0);
        _speed = LifeRandom.Source.Range(Speed.Min, Speed.Max);
        _pause = LifeRandom.Source.Range(Pause.Min, Pause.Max);
    }

    protected override void OnFrame()
    {
        float seconds = Runtime.Current.Clock.DeltaTime;
        _pauseLeft -= seconds;
        if (_path == null || IsLeaving || _pauseLeft > 0)
            return;

        Vector3 position = Object.Position, destination = _path.GetPoint(_point), direction = position.DirectionTo(destination);
        Object.Position = position + direction * (_speed * seconds);
        if (direction != Vector3.Zero)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Rotations.LookAlong(direction), MathF.Min(1, TurnSpeed * seconds));
        if (Vector3.Distance(position, destination) >= DistToPoint)
            return;

        _pauseLeft = _pause;
        if (++_point == _path.MovingPoints.Count)
            StopMove();
    }
}
