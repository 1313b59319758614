using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Music has a source for each clip, so that one piece can fade into another.</summary>
public sealed partial class SoundManager
{
    private readonly Dictionary<AudioClip, AudioSource> _musicAudioSources = [];
    private readonly Dictionary<AudioSource, Routine> _fades = [];

    /// <summary>The piece with which the playlist of each placement began last.</summary>
    private readonly Dictionary<SoundPlacements, AudioClip> _openings = [];

    private BackgroundSound? _backgroundSound;
    private AudioClip? _curMusicClip;
    private double _musicBegan;
    private bool _isMusicEnding;

    /// <summary>Seconds since the music that plays began.</summary>
    internal float MusicTime => (float)(Runtime.Current.Clock.ExactRealTime - _musicBegan);

    /// <summary>
    /// Begins the playlist of a placement instead of the current one. Where a placement has no music, what plays goes on until
    /// other music begins.
    /// </summary>
    public void PlayBackgroundMusic(SoundPlacements placement)
    {
        _backgroundSound?.Dispose();
        _backgroundSound = null;
        if (placement != SoundPlacements.NONE && GetAudioClips(placement) is { Count: > 0 } clips)
            _backgroundSound = new BackgroundSound(this, clips, _openings[placement] = ChooseOpening(clips, _openings.GetValueOrDefault(placement)));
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
        _musicBegan = Runtime.Current.Clock.ExactRealTime;
        _isMusicEnding = false;
    }

    public void StopMusic(AudioClip? clip)
    {
        if (clip == null || !_musicAudioSources.TryGetValue(clip, out AudioSource? source) || !source.IsPlaying)
            return;

        Fade(source, FadeMixerGroup.FadeIn(source, Config.CrossFadeDuration));
        _isMusicEnding |= clip == _curMusicClip;
    }

    /// <summary>A piece that isn't heard now, nor was the first one the last time. Only what the game started with goes on.</summary>
    private AudioClip ChooseOpening(IReadOnlyList<AudioClip> clips, AudioClip? last)
    {
        if (_openings.Keys.SequenceEqual([SoundPlacements.INITIAL_BACKGROUND_MUSIC]) && _curMusicClip is { } begun && clips.Contains(begun))
            return begun;

        AudioClip[] others = [.. clips.Where(clip => clip != last && clip != _curMusicClip)];
        return others.Length > 0 ? others[_random.Range(0, others.Length)] : clips[_random.Range(0, clips.Count)];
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
