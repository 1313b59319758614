namespace Oskavel.Game.Features.Skills;

public sealed class StashConfig : SkillConfig
{
    /// <summary>The seconds that a tile needs into the stash or out of it.</summary>
    public float TransitionTime { get; set; } = 0.5f;
}
