using Oskavel.Engine.Audio;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Music has a source for each clip, so that one piece can fade into another.</summary>
public sealed partial class SoundManager
{
    private readonly Dictionary<AudioClip, AudioSource> _musicAudioSources = [];
    private readonly Dictionary<AudioSource, Routine> _fades = [];
    private BackgroundSound? _backgroundSound;
    private AudioClip? _curMusicClip;
    private bool _isMusicEnding;

    /// <summary>
    /// Begins the playlist of a placement instead of the current one. Where a placement has no music, what plays goes on until
    /// other music begins.
    /// </summary>
    public void PlayBackgroundMusic(SoundPlacements placement)
    {
        _backgroundSound?.Dispose();
        _backgroundSound = null;
        if (placement != SoundPlacements.NONE && GetAudioClips(placement) is { Count: > 0 } clips)
            _backgroundSound = new BackgroundSound(this, clips);
    }

    /// <summary>Fades from the music that plays to this. A piece that plays already just goes on.</summary>
    public void PlayMusic(AudioClip? clip)
    {
        if (clip == null || (clip == _curMusicClip && !_isMusicEnding))
            return;

        AudioSource source = MusicSource(clip);
        if (_curMusicClip == null)
        {
            source.Play();
        }
        else
        {
            StopMusic(_curMusicClip);
            Fade(source, FadeMixerGroup.FadeOut(source, Config.CrossFadeDuration));
        }

        _curMusicClip = clip;
        _isMusicEnding = false;
    }

    public void StopMusic(AudioClip? clip)
    {
        if (clip == null || !_musicAudioSources.TryGetValue(clip, out AudioSource? source) || !source.IsPlaying)
            return;

        Fade(source, FadeMixerGroup.FadeIn(source, Config.CrossFadeDuration));
        _isMusicEnding |= clip == _curMusicClip;
    }

    private AudioSource MusicSource(AudioClip clip)
    {
        if (!_musicAudioSources.TryGetValue(clip, out AudioSource? source))
        {
            source = Object.Add(new AudioSource
            {
                Clip = clip,
                Group = Config.MusicMixerGroup,
                IsLooping = true,
                Volume = Config.MusicVolume,
            });
            _musicAudioSources.Add(clip, source);
        }

        return source;
    }

    // Stops the source's running fade, which would conflict with the new one.
    private void Fade(AudioSource source, IEnumerator<Pause> steps)
    {
        if (_fades.TryGetValue(source, out Routine? running))
            running.Dispose();
        _fades[source] = StartRoutine(steps);
    }
}
