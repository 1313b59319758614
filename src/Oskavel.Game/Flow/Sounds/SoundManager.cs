using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using R3;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>
/// Plays the clips authored for each sound placement, for the whole run. The player's two switches silence effects and music,
/// separately.
/// </summary>
public sealed partial class SoundManager : Singleton<SoundManager>
{
    public const string SoundDisabledKey = GameKeys.SoundDisabledKey;
    public const string MusicDisabledKey = GameKeys.MusicDisabledKey;

    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly Dictionary<SoundPlacements, SoundCrowd> _crowds = [];
    private readonly LocalSounds _localSounds = new();
    private readonly RandomSource _random = GlobalRandom.Fork();
    private bool _isSoundDisabled;

    public SoundConfig Config => SoundConfig.Current;

    private AudioSource SoundsAudioSource => field ??= Object.Add<AudioSource>(source => source.Group = Config.SoundsMixerGroup);

    protected override void OnWake()
    {
        base.OnWake();
        if (IsDestroyed)
            return;

        GameModel.GetBoolParam(SoundDisabledKey, false).Subscribe(isDisabled =>
        {
            _isSoundDisabled = isDisabled;
            Config.SoundsMixerGroup.Decibels = isDisabled ? AudioGroup.Silent : 0;
        }).AddTo(_compositeDisposable);
        GameModel.GetBoolParam(MusicDisabledKey, false)
            .Subscribe(isDisabled => Config.MusicMixerGroup.Decibels = isDisabled ? AudioGroup.Silent : 0)
            .AddTo(_compositeDisposable);
        Runtime.Current.Events.Paused += OnPaused;
        LocalSounds.Explain();
    }

    protected override void OnDestroy()
    {
        Runtime.Current.Events.Paused -= OnPaused;
        _backgroundSound?.Dispose();
        _compositeDisposable.Dispose();
    }

    /// <summary>Plays one of the placement's clips, unless the player wants no sounds.</summary>
    public void PlaySound(SoundPlacements placement)
    {
        if (_isSoundDisabled)
            return;

        if (!_crowds.TryGetValue(placement, out SoundCrowd? crowd))
            _crowds.Add(placement, crowd = new SoundCrowd(_random));
        SoundPlacementConfiguration? configuration = FindConfiguration(placement);
        float climbsWithin = configuration?.ClimbsWithin ?? 0;
        float volume = crowd.Enter(Runtime.Current.Clock.ExactRealTime, climbsWithin);
        if (volume == 0)
            return;

        AudioClip? clip = climbsWithin > 0 && GetAudioClips(placement) is { Count: > 0 } scale
            ? scale[crowd.Climb(scale.Count)]
            : GetAudioClip(placement);
        if (clip == null)
        {
            WarnOfMissing(placement);
            return;
        }

        SoundsAudioSource.PlayOnce(clip, volume);
        if (configuration?.HushesMusic == true)
            HushMusic(clip.Length);
    }

    /// <param name="delay">Seconds of game time.</param>
    public async Task PlaySoundWithDelayAsync(SoundPlacements placement, float delay)
    {
        await Wait.Seconds(delay);
        if (!IsDestroyed)
            PlaySound(placement);
    }

    /// <summary>Plays a placement, but lets another finish that has only just begun.</summary>
    public void PlaySoundAfter(SoundPlacements placement, SoundPlacements other)
    {
        const double Turn = 0.75; // In this time a short sound has been heard, and only rings.
        double rest = _crowds.TryGetValue(other, out SoundCrowd? crowd) ? crowd.Heard + Turn - Runtime.Current.Clock.ExactRealTime : 0;
        if (rest > 0)
            TaskUtils.AvoidUnobserved(PlaySoundWithDelayAsync(placement, (float)rest));
        else
            PlaySound(placement);
    }

    /// <summary>Plays the placement from the given source, which may be spatial.</summary>
    public void PlaySoundForSource(SoundPlacements placement, AudioSource source) =>
        PlayForSource(placement, source, Config.SoundsMixerGroup);

    public void PlayMusicForSource(SoundPlacements placement, AudioSource source) =>
        PlayForSource(placement, source, Config.MusicMixerGroup);

    public void PlayClip(AudioClip clip)
    {
        if (!_isSoundDisabled)
            SoundsAudioSource.PlayOnce(clip);
    }

    /// <summary>
    /// One of a placement's clips: the player's own, else the active set's, else the fallback clips. Null for silence.
    /// </summary>
    public AudioClip? GetAudioClip(SoundPlacements placement)
    {
        IReadOnlyList<AudioClip>? clips = GetAudioClips(placement) ?? FindConfiguration(SoundPlacements.NONE)?.AudioClips;
        return clips is { Count: > 0 } ? clips[_random.Range(0, clips.Count)] : null;
    }

    /// <summary>All clips of a placement; null when nothing is authored for it.</summary>
    public IReadOnlyList<AudioClip>? GetAudioClips(SoundPlacements placement) =>
        _localSounds.Get(placement) is { Count: > 0 } own ? own : FindConfiguration(placement)?.AudioClips;

    private SoundPlacementConfiguration? FindConfiguration(SoundPlacements placement) =>
        Config.SoundPlacementConfigurations()?.FirstOrDefault(entry => entry.SoundPlacement == placement);

    private void PlayForSource(SoundPlacements placement, AudioSource source, AudioGroup group)
    {
        if (_isSoundDisabled && group == Config.SoundsMixerGroup)
            return;

        if (GetAudioClip(placement) is not { } clip)
        {
            WarnOfMissing(placement);
            return;
        }

        source.Clip = clip;
        source.Group = group;
        source.Play();
    }

    private static void WarnOfMissing(SoundPlacements placement) =>
        GameDebug.LogWarning($"Can't find sound clip with name: {placement}");

    private void OnPaused(bool isPaused)
    {
        if (isPaused && SoundsAudioSource.IsPlaying)
            SoundsAudioSource.Stop();
    }
}
