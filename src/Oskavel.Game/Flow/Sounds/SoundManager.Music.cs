using Oskavel.Engine.Audio;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Music has a source for each clip, so that one piece can fade into another.</summary>
public sealed partial class SoundManager
{
    /// <summary>A piece that was cut goes on when it comes back, if at least so many seconds of it are left.</summary>
    private const float LeastRest = 25;

    private readonly Dictionary<AudioClip, AudioSource> _musicAudioSources = [];
    private readonly Dictionary<AudioSource, Routine> _fades = [];

    /// <summary>What is left of the playlist of each placement. It outlasts a level.</summary>
    private readonly Dictionary<SoundPlacements, MusicBag> _bags = [];

    private BackgroundSound? _backgroundSound;
    private AudioClip? _curMusicClip;
    private bool _isMusicEnding;

    /// <summary>How far the music is that plays, in seconds.</summary>
    internal float MusicTime => _curMusicClip == null ? 0 : MusicSource(_curMusicClip).Time;

    /// <summary>
    /// Begins the playlist of a placement instead of the current one. Where a placement has no music, what plays goes on until
    /// other music begins.
    /// </summary>
    public void PlayBackgroundMusic(SoundPlacements placement)
    {
        _backgroundSound?.Dispose();
        _backgroundSound = null;
        if (placement == SoundPlacements.NONE || GetAudioClips(placement) is not { Count: > 0 } clips)
            return;

        // What the game started with goes on.
        bool isStart = _bags.Keys.SequenceEqual([SoundPlacements.INITIAL_BACKGROUND_MUSIC]);
        if (!_bags.TryGetValue(placement, out MusicBag? bag))
            _bags.Add(placement, bag = new MusicBag(_random));
        AudioClip first = isStart && _curMusicClip != null && clips.Contains(_curMusicClip) ? bag.Take(_curMusicClip) : bag.Draw(clips, _curMusicClip);
        _backgroundSound = new BackgroundSound(this, clips, bag, first);
    }

    /// <summary>Fades from the music that plays to this. A piece that plays already just goes on.</summary>
    /// <param name="goesOn">Whether a piece that was cut the last time goes on where it was.</param>
    public void PlayMusic(AudioClip? clip, bool goesOn = false)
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
            Fade(source, FadeMixerGroup.FadeOut(source, Config.CrossFadeDuration, source.IsPlaying ? 0 : FindBeginning(source, clip, goesOn)));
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

    /// <summary>Lets the music step back while something is heard that may be in another key.</summary>
    private void HushMusic(float seconds)
    {
        if (_curMusicClip != null && !_isMusicEnding)
            Fade(MusicSource(_curMusicClip), FadeMixerGroup.StepBack(MusicSource(_curMusicClip), seconds));
    }

    /// <summary>The second at which a piece begins. One that doesn't go on is arranged anew.</summary>
    private float FindBeginning(AudioSource source, AudioClip clip, bool goesOn)
    {
        // It was fading away, and is heard from there again while it comes back.
        float heard = source.Time % clip.Length - Config.CrossFadeDuration;
        if (goesOn && heard > 0 && clip.Length - heard > LeastRest)
            return heard;

        clip.Renew();
        return 0;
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
