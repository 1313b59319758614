/*
 * Plays on each enable; on disable, StopOnDisable fades looped music but can't cut off a single
 * sound.
 */
namespace Oskavel.Game.Flow.Sounds;

/// <summary>Plays whenever its object appears.</summary>
public sealed class PlaySoundOnEnable : PlaySoundBase
{
    public bool StopOnDisable { get; set; }

    protected override void OnEnable() => Play();

    protected override void OnDisable()
    {
        if (StopOnDisable)
            Stop();
    }
}
