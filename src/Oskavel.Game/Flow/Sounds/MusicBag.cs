using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Draws pieces of music so that all of them are played before one comes back.</summary>
internal sealed class MusicBag(RandomSource random)
{
    private readonly List<AudioClip> _left = [];
    private AudioClip? _last;

    /// <summary>Another piece than the last one and the one that plays, wherever there is one.</summary>
    public AudioClip Draw(IReadOnlyList<AudioClip> clips, AudioClip? playing)
    {
        _left.RemoveAll(clip => !clips.Contains(clip));
        AudioClip? next = FindOther();
        if (next == null)
        {
            _left.AddRange(clips.Except(_left).OrderBy(_ => random.Unit()).ToArray());
            next = FindOther();
        }

        return Take(next ?? clips.FirstOrDefault(clip => clip != playing, clips[0]));

        AudioClip? FindOther() => _left.Find(clip => clip != playing && clip != _last);
    }

    /// <summary>Counts a piece as drawn.</summary>
    public AudioClip Take(AudioClip clip)
    {
        _left.Remove(clip);
        return _last = clip;
    }
}
