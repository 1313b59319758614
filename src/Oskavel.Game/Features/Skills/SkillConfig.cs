using Oskavel.Game.Flow;

namespace Oskavel.Game.Features.Skills;

/// <summary>What is authored for every kind of skill.</summary>
public class SkillConfig
{
    public string UnlockKey { get; set; } = "";

    public SoundPlacements AbilityActivate { get; set; } = SoundPlacements.ABILITY_ACTIVATE;

    /// <summary>The name of its icon.</summary>
    public string SkillSprite { get; set; } = "";

    public string NameKey { get; set; } = "";

    public string DescriptionKey { get; set; } = "";
}
