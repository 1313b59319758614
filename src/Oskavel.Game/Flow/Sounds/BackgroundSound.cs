using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>A playlist. Each piece begins while the one before it fades, and is another one where there are several.</summary>
internal sealed class BackgroundSound : IDisposable
{
    private readonly SoundManager _manager;
    private readonly IReadOnlyList<AudioClip> _clips;
    private readonly RandomSource _random = GlobalRandom.Fork();
    private AudioClip _curSoundClip;
    private IDisposable? _nextSoundPlayDisposable;

    /// <param name="first">The piece that it begins with. It may play already.</param>
    public BackgroundSound(SoundManager manager, IReadOnlyList<AudioClip> clips, AudioClip first)
    {
        _manager = manager;
        _clips = clips;
        _curSoundClip = first;
        Play();
    }

    /// <summary>What plays goes on until other music begins.</summary>
    public void Dispose() => _nextSoundPlayDisposable?.Dispose();

    private void PlayNext()
    {
        AudioClip[] others = [.. _clips.Where(clip => clip != _curSoundClip)];
        if (others.Length > 0)
            _curSoundClip = others[_random.Range(0, others.Length)];
        Play();
    }

    private void Play()
    {
        _manager.PlayMusic(_curSoundClip);
        float fade = _manager.Config.CrossFadeDuration;
        float length = _curSoundClip.Length > fade ? _curSoundClip.Length - fade : _curSoundClip.Length;
        float heard = _manager.MusicTime;
        _nextSoundPlayDisposable = Runtime.Current.Timers.After(heard < length ? length - heard : length, PlayNext, realTime: true);
    }
}
