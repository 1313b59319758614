using Oskavel.Engine.Audio;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>The clips of one placement, of which one is drawn each time.</summary>
public sealed class SoundPlacementConfiguration
{
    public SoundPlacements SoundPlacement { get; set; }

    /// <summary>In the file, the names of sounds. All takes of each belong to the placement.</summary>
    public IReadOnlyList<AudioClip> AudioClips { get; set; } = [];

    /// <summary>
    /// When the placement plays again within so many seconds, the next clip of the list follows instead of a random one: what
    /// is collected point by point climbs a scale.
    /// </summary>
    public float ClimbsWithin { get; set; }

    /// <summary>Whether the music steps back while it sounds.</summary>
    public bool HushesMusic { get; set; }

    /// <summary>Whether a clip is listed twice.</summary>
    public bool CheckForDuplicates() => AudioClips.Distinct().Count() < AudioClips.Count;
}
