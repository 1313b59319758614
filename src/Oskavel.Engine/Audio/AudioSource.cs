using System.Numerics;
using Oskavel.Engine.App;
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

    /// <summary>For how many seconds its own clip has played, with what was before the place where it began.</summary>
    public float Time => _voice?.Time ?? 0;

    /// <summary>Whether its own clip should be heard already, but is still computed.</summary>
    public bool IsWaiting => _voice != null && AudioMixer.Current.IsWaiting(_voice);

    /// <summary>How loud its clips are heard now, by its volume, its group and its distance.</summary>
    public float Loudness
    {
        get
        {
            (float left, float right) = HeardBy(Runtime.Current.World.Find<AudioListener>());
            return Math.Max(left, right);
        }
    }

    /// <summary>Plays its clip.</summary>
    /// <param name="from">The second of the clip at which it begins.</param>
    public void Play(float from = 0f)
    {
        _voice?.Stop();
        _voice = Clip != null && IsOn ? AudioMixer.Current.Play(this, Clip, from: from) : null;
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

    /// <summary>How loud its clips are on each side.</summary>
    internal (float Left, float Right) HeardBy(AudioListener? listener)
    {
        float gain = Math.Clamp(Volume, 0f, 1f) * (Group?.Gain ?? 1f);
        if (!IsSpatial || listener == null)
            return (gain, gain);

        Vector3 way = Object.Position - listener.Object.Position;
        float distance = way.Length();
        float nearness = Math.Max(0f, 1f - distance / Math.Max(MaxDistance, 1e-3f));
        gain *= nearness * nearness;
        // Panning is never total, and a close source is heard on both sides.
        float side = 0.7f * Vector3.Dot(way, listener.Object.Right) / Math.Max(distance, 1f);
        return (gain * Math.Min(1f, 1f - side), gain * Math.Min(1f, 1f + side));
    }

    protected override void OnDisable() => Stop();
}
