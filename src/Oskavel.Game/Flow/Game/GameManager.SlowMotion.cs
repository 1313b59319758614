using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Game;

/// <summary>Lets game time run at another speed for a while.</summary>
public sealed partial class GameManager
{
    private Routine? _slowMoRoutine;

    /// <summary>The latest call wins.</summary>
    /// <param name="duration">In seconds of real time.</param>
    /// <param name="animationCurve">The speed from the start, 0, to the end, 1.</param>
    public void StartSlowMo(float duration, Curve animationCurve, Action? onCompleteAction = null)
    {
        _slowMoRoutine?.Dispose();
        _slowMoRoutine = StartRoutine(SlowDown(duration, animationCurve, onCompleteAction));
    }

    private static IEnumerator<Pause> SlowDown(float duration, Curve speed, Action? onComplete)
    {
        Clock clock = Runtime.Current.Clock;
        for (float elapsed = 0; elapsed <= duration;)
        {
            elapsed += clock.RealDeltaTime;
            clock.Scale = speed.At(Math.Clamp(elapsed / duration, 0, 1));
            yield return Pause.Frame;
        }

        clock.Scale = speed.At(1);
        yield return Pause.EndOfFrame;
        onComplete?.Invoke();
    }
}
