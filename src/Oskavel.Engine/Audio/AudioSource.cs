using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Audio;

/// <summary>
/// Plays a clip of its own, and any number of others once over it. It falls silent when it is switched off. Clips end by
/// the game's clock, whether or not the machine has a sound device.
/// </summary>
public sealed class AudioSource : Component
{
    private Voice? _voice;

    public AudioClip? Clip { get; set; }
    public AudioGroup? Group { get; set; }

    /// <summary>0 to 1. It may change while a clip plays: that is how music fades.</summary>
    public float Volume { get; set; } = 1f;

    public bool IsLooping { get; set; }

    /// <summary>Heard from its place by the <see cref="AudioListener"/>; otherwise the same everywhere.</summary>
    public bool IsSpatial { get; set; }

    /// <summary>How far a spatial source is heard.</summary>
    public float MaxDistance { get; set; } = 30f;

    /// <summary>Whether anything of it is still to be heard.</summary>
    public bool IsPlaying => AudioMixer.Current.IsPlaying(this);

    /// <summary>Plays its clip from the beginning.</summary>
    public void Play()
    {
        _voice?.Stop();
        _voice = Clip != null && IsOn ? AudioMixer.Current.Play(this, Clip) : null;
    }

    /// <summary>Plays a clip over all that it plays already.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1f)
    {
        if (IsOn)
            AudioMixer.Current.Play(this, clip, volume, isOnce: true);
    }

    /// <summary>Ends all that it plays.</summary>
    public void Stop() => AudioMixer.Current.Stop(this);

    /// <summary>Holds its own clip where it is.</summary>
    public void Pause() => _voice?.Pause(true);

    /// <summary>Goes on where <see cref="Pause"/> held the clip.</summary>
    public void Resume() => _voice?.Pause(false);

    protected override void OnDisable() => Stop();
}
