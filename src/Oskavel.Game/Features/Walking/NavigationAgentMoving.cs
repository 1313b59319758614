using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Walking;

namespace Oskavel.Game.Features.Walking;

/// <summary>Sends the <see cref="WalkingAgent"/> of its object to a random point nearby, again and again.</summary>
public sealed class NavigationAgentMoving : Component
{
    private Routine? _routine;

    public float CircleRadiusOfRandomPoint { get; init; } = 1;

    /// <summary>How long it waits while the agent stands on no surface.</summary>
    public float SecondsToWait { get; init; } = 2;

    /// <summary>Seconds from one destination to the next.</summary>
    public float MovingTime { get; init; } = 10;

    protected override void OnEnable() => _routine = StartRoutine(Wander(Require<WalkingAgent>()));

    protected override void OnDisable() => _routine?.Dispose();

    private IEnumerator<Pause> Wander(WalkingAgent agent)
    {
        while (true)
        {
            yield return Pause.Seconds(agent.TryWander(CircleRadiusOfRandomPoint) ? MovingTime : SecondsToWait);
            yield return Pause.Frame;
        }
    }
}
