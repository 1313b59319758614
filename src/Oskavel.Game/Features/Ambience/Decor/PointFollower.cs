using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>Moves its object from point to point, with a pause at each, until it is disabled.</summary>
public abstract class PointFollower : Component
{
    private Routine? _routine;

    /// <summary>In world units a second.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The part of the remaining turn that it makes in a second.</summary>
    public float TurnSpeed { get; set; } = 1;

    /// <summary>In seconds.</summary>
    public int PauseDuration { get; set; } = 1;

    /// <summary>A point counts as reached below this distance.</summary>
    public float DistToFinalPoint { get; set; } = 1;

    /// <summary>It turns to look where it goes.</summary>
    public bool IsLookRotationEnable { get; set; }

    protected abstract int PointCount { get; }

    /// <summary>The world position of a point, asked in every frame, because a tile may carry its points along.</summary>
    protected abstract Vector3 GetPoint(int index);

    /// <summary>Called after the last point, before the first becomes the target again.</summary>
    protected virtual void OnRoundEnded()
    {
    }

    /// <summary>Sets out for the first point. Does nothing without points.</summary>
    protected void StartMoving()
    {
        _routine?.Dispose();
        if (PointCount > 0)
            _routine = StartRoutine(Move());
    }

    protected override void OnDisable() => _routine?.Dispose();

    private IEnumerator<Pause> Move()
    {
        int index = 0;
        while (true)
        {
            Vector3 target = GetPoint(index);
            float deltaTime = Runtime.Current.Clock.DeltaTime, distance = Vector3.Distance(Object.Position, target);
            Vector3 direction = Object.Position.DirectionTo(target);

            // A long frame must not carry it past the point, where it would swing back and forth for ever.
            Object.Position += direction * Math.Min(Speed * deltaTime, distance);
            if (IsLookRotationEnable && direction != Vector3.Zero)
                Object.Rotation = Quaternion.Slerp(Object.Rotation, Rotations.LookAlong(direction), Math.Min(TurnSpeed * deltaTime, 1));
            if (distance >= DistToFinalPoint)
            {
                yield return Pause.Frame;
                continue;
            }

            index = (index + 1) % PointCount;
            if (index == 0)
                OnRoundEnded();
            yield return Pause.Seconds(PauseDuration);
        }
    }
}
