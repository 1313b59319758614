/*
 * Routes a placement to SoundManager as a single sound or, with Loop, as music replacing what
 * plays.
 */
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Plays a sound placement on behalf of its object: once, or as music that goes on.</summary>
public abstract class PlaySoundBase : Component
{
    /// <summary>
    /// Null until looped play, so Stop can't cut off a single sound.
    /// </summary>
    private AudioClip? _currentClip;

    public SoundPlacements SoundPlacement { get; set; }
    public bool Loop { get; set; }

    public void Play()
    {
        if (!Loop)
        {
            SoundManager.Instance.PlaySound(SoundPlacement);
            return;
        }

        if (SoundPlacement == SoundPlacements.NONE)
        {
            Stop();
            return;
        }

        // Kept because GetClip may return another clip next time, and Stop needs this one.
        _currentClip = GetClip();
        SoundManager.Instance.PlayMusic(_currentClip);
    }

    public void Stop() => SoundManager.Instance.StopMusic(_currentClip);

    public AudioClip? GetClip() => SoundManager.Instance.GetAudioClip(SoundPlacement);
}
