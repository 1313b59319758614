using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>A sound that is heard near its object: it goes on, or comes now and then.</summary>
public sealed class Play3dSound : Component
{
    public AudioSource? AudioSource { get; set; }
    public SoundPlacements SoundPlacement { get; set; }

    /// <summary>Null for the group of the other sound effects.</summary>
    public AudioGroup? MixerGroup { get; set; }

    /// <summary>How far a source is heard that is made here.</summary>
    public float SoundMax3dDistance { get; set; } = 30;

    /// <summary>Whether it is heard only in its turn, with the rest of the surroundings.</summary>
    public bool TakesTurns { get; set; }

    /// <summary>Lets something on the board sound from its place now and then. Does nothing for a placement of NONE.</summary>
    public static void AddTo(SceneObject thing, SoundPlacements placement)
    {
        // The camera is at least 21 away from what the player looks at.
        const float Reach = 60;
        if (placement != SoundPlacements.NONE)
            thing.Add(new Play3dSound { SoundPlacement = placement, SoundMax3dDistance = Reach, TakesTurns = true });
    }

    protected override void OnWake()
    {
        if (QuendleExt.GetQuendleGameConfig().game_viewport_sounds_enable < 1)
            return;

        AudioSource ??= Get<AudioSource>() ?? Object.Add<AudioSource>(source => source.MaxDistance = SoundMax3dDistance);
        AudioSource.Group = MixerGroup ?? SoundManager.Instance.Config.SoundsMixerGroup;
        AudioSource.IsSpatial = true;
        AudioSource.IsLooping = !TakesTurns;
        if (SoundManager.Instance.GetAudioClip(SoundPlacement) is { } clip)
            AudioSource.Clip = clip;
    }

    protected override void OnEnable()
    {
        if (AudioSource != null && TakesTurns)
            SoundManager.Instance.AddToSurroundings(SoundPlacement, AudioSource);
        else
            AudioSource?.Play();
    }
}
