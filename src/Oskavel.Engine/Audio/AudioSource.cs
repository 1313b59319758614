using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Audio;

/// <summary>
/// Plays its own clip and any number of one-shot clips on top. It falls silent when it is switched off. Clips end by the game's
/// clock, whether or not the machine has a sound device.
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

    /// <summary>Whether any of its clips is still playing.</summary>
    public bool IsPlaying => AudioMixer.Current.IsPlaying(this);

    /// <summary>Plays its clip from the beginning.</summary>
    public void Play()
    {
        _voice?.Stop();
        _voice = Clip != null && IsOn ? AudioMixer.Current.Play(this, Clip) : null;
    }

    /// <summary>Plays a one-shot clip on top of whatever is playing.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1f)
    {
        if (IsOn)
            AudioMixer.Current.Play(this, clip, volume, isOnce: true);
    }

    /// <summary>Stops all of its clips.</summary>
    public void Stop() => AudioMixer.Current.Stop(this);

    /// <summary>Pauses its own clip.</summary>
    public void Pause() => _voice?.Pause(true);

    /// <summary>Continues the clip from where <see cref="Pause"/> stopped it.</summary>
    public void Resume() => _voice?.Pause(false);

    protected override void OnDisable() => Stop();
}
