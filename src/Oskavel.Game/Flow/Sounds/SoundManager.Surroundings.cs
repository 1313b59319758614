using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>
/// What stands, lives and flies on and around the land is heard now and then: one thing at a time, the nearest of its kind, and
/// after a rest that is never the same.
/// </summary>
public sealed partial class SoundManager
{
    private const float ShortestRest = 8, LongestRest = 28;

    /// <summary>What is quieter is too far away.</summary>
    private const float LeastLoudness = 0.05f;

    private readonly List<(SoundPlacements Kind, AudioSource Source)> _surroundings = [];
    private SoundPlacements _lastKind;
    private float _rest = ShortestRest;

    /// <summary>Lets a source take its turns until it is switched off.</summary>
    public void AddToSurroundings(SoundPlacements kind, AudioSource source)
    {
        if (!_surroundings.Contains((kind, source)))
            _surroundings.Add((kind, source));
    }

    protected override void OnFrame()
    {
        _rest -= Runtime.Current.Clock.DeltaTime;
        if (_rest > 0)
            return;

        _rest = _random.Range(ShortestRest, LongestRest);
        _surroundings.RemoveAll(static entry => !entry.Source.Alive() || !entry.Source.IsOn);
        if (!_isSoundDisabled && _surroundings.Count > 0)
            PlaySurroundings();
    }

    private void PlaySurroundings()
    {
        SoundPlacements kind = _surroundings[_random.Range(0, _surroundings.Count)].Kind;
        AudioSource nearest = _surroundings.Where(entry => entry.Kind == kind).MaxBy(static entry => entry.Source.Loudness).Source;
        if (kind == _lastKind || nearest.Loudness < LeastLoudness)
        {
            // Nothing is heard this time. Where there is only one kind, it comes half as often.
            _lastKind = SoundPlacements.NONE;
            return;
        }

        PlaySoundForSource(kind, nearest);
        _lastKind = kind;
        _rest += nearest.Clip?.Length ?? 0;
    }
}
