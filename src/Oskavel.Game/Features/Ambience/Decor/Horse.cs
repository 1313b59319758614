using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>Turns an object in place, back and forth between looking at two points. All times are in seconds.</summary>
public sealed class Horse : Component
{
    public required SceneObject ObjectToMove { get; init; }

    public required SceneObject Point1 { get; init; }

    public required SceneObject Point2 { get; init; }

    public float MoveTime { get; set; } = 1;

    public float TimeBeforeNewMove { get; set; } = 1;

    public float TimeBeforeStart { get; set; } = 2;

    // A tile that is taken back and put down again is switched off in between, which ends a routine.
    protected override void OnEnable() => StartRoutine(TurnBackAndForth());

    private IEnumerator<Pause> TurnBackAndForth()
    {
        yield return Pause.Seconds(TimeBeforeStart);
        Vector3 from = WayTo(Point1), to = WayTo(Point2);
        while (true)
        {
            for (float time = 0; time < MoveTime; time += Runtime.Current.Clock.DeltaTime)
            {
                ObjectToMove.LocalRotation = Rotations.LookAlong(Rotations.Slerp(from, to, time / MoveTime));
                yield return Pause.Frame;
            }

            ObjectToMove.LocalRotation = Rotations.LookAlong(to);
            yield return Pause.Seconds(TimeBeforeNewMove);
            (from, to) = (to, from);
        }
    }

    /// <summary>As its parent sees it, so that it turns along with a tile.</summary>
    private Vector3 WayTo(SceneObject point) =>
        ObjectToMove.LocalPosition.DirectionTo(ObjectToMove.Parent?.ToLocalPoint(point.Position) ?? point.Position);
}
