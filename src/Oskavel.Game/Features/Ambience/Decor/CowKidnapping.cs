/*
 * Runs the kidnapping as one endless routine, which starts over whenever the component is enabled.
 * Each step goes through SetState, which passes the same state to the saucer and the cow, and the
 * pauses between steps set the pace. The saucer's root is active only from its arrival until it
 * has left.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>A scene in a loop: a flying saucer comes, lifts a cow and leaves. All times are in seconds.</summary>
public sealed class CowKidnapping : Component
{
    public required UFO Ufo { get; init; }

    public required SceneObject UfoRoot { get; init; }

    public required Cow Cow { get; init; }

    public float ArrivalTime { get; set; } = 1;

    public float KidnappingTime { get; set; } = 1;

    public float GettingAwayTime { get; set; } = 1;

    public float RepeatDelay { get; set; } = 1;

    public float DelayBeforeStart { get; set; } = 1;

    public UFOStates State { get; private set; }

    public void SetState(UFOStates state)
    {
        State = state;
        Ufo.SetState(state);
        Cow.SetState(state);
    }

    protected override void OnEnable() => StartRoutine(Loop());

    /// <summary>
    /// Disabling can cut the loop off in mid-visit, so the saucer is hidden here.
    /// </summary>
    protected override void OnDisable() => UfoRoot.SetActive(false);

    private IEnumerator<Pause> Loop()
    {
        while (true)
        {
            // This wait is part of every round, so by default 1 + 1 = 2 seconds pass between two
            // visits.
            yield return Pause.Seconds(DelayBeforeStart);
            UfoRoot.SetActive(true);
            SetState(UFOStates.Arriving);
            yield return Pause.Seconds(ArrivalTime);
            SetState(UFOStates.Kidnapping);
            yield return Pause.Seconds(KidnappingTime);
            // The cow vanishes now and comes back after its own DelayBeforeSpawn, whatever the
            // times here are.
            SetState(UFOStates.GetingAway);
            yield return Pause.Seconds(GettingAwayTime);
            UfoRoot.SetActive(false);
            yield return Pause.Seconds(RepeatDelay);
        }
    }
}
