namespace Oskavel.Game.Flow.Sounds;

/// <summary>One set of sounds.</summary>
public sealed class SoundConfiguration
{
    public int ConfigurationId { get; set; }

    public IReadOnlyList<SoundPlacementConfiguration> SoundPlacementConfiguration { get; set; } = [];

    /// <summary>Whether a placement is listed twice.</summary>
    public bool CheckForDuplicates() =>
        SoundPlacementConfiguration.DistinctBy(entry => entry.SoundPlacement).Count() < SoundPlacementConfiguration.Count;
}
