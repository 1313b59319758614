using Oskavel.Engine.Audio;

namespace Oskavel.Game.Flow.Shell;

/// <summary>The clips of one moment, of which one is drawn each time.</summary>
public sealed class SoundPlacementConfiguration
{
    public SoundPlacements SoundPlacement { get; set; }

    /// <summary>In the file, the names of sounds. All takes of each belong to the moment.</summary>
    public IReadOnlyList<AudioClip> AudioClips { get; set; } = [];

    /// <summary>
    /// When the moment comes again within so many seconds, the next clip of the list follows in place of one that is drawn:
    /// what is collected point by point climbs a scale.
    /// </summary>
    public float ClimbsWithin { get; set; }

    /// <summary>Whether a clip is listed twice.</summary>
    public bool CheckForDuplicates() => AudioClips.Distinct().Count() < AudioClips.Count;
}
