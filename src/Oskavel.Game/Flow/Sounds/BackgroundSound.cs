using Oskavel.Engine.App;
using Oskavel.Engine.Audio;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>A playlist. Each piece begins while the one before it fades, and is another one where there are several.</summary>
internal sealed class BackgroundSound : IDisposable
{
    private readonly SoundManager _manager;
    private readonly IReadOnlyList<AudioClip> _clips;
    private readonly MusicBag _bag;
    private AudioClip _curSoundClip;
    private IDisposable? _nextSoundPlayDisposable;

    /// <param name="first">The piece that it begins with. It may play already.</param>
    public BackgroundSound(SoundManager manager, IReadOnlyList<AudioClip> clips, MusicBag bag, AudioClip first)
    {
        _manager = manager;
        _clips = clips;
        _bag = bag;
        _curSoundClip = first;
        Play();
    }

    /// <summary>What plays goes on until other music begins.</summary>
    public void Dispose() => _nextSoundPlayDisposable?.Dispose();

    private void Play()
    {
        _manager.PlayMusic(_curSoundClip, goesOn: true);
        float fade = _manager.Config.CrossFadeDuration;
        float length = _curSoundClip.Length > fade ? _curSoundClip.Length - fade : _curSoundClip.Length;
        float heard = _manager.MusicTime;
        PlayNextAt(heard < length ? length : heard + length);
    }

    /// <summary>Waits until the music has come to a time, which stands still while a piece is composed.</summary>
    private void PlayNextAt(float end)
    {
        const float Nearly = 0.01f;
        _nextSoundPlayDisposable = Runtime.Current.Timers.After(end - _manager.MusicTime, realTime: true, action: () =>
        {
            if (_manager.MusicTime < end - Nearly)
            {
                PlayNextAt(end);
                return;
            }

            _curSoundClip = _bag.Draw(_clips, _curSoundClip);
            Play();
        });
    }
}
