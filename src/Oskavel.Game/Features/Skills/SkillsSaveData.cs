namespace Oskavel.Game.Features.Skills;

/// <summary>What skills keep with a saved level.</summary>
public sealed class SkillsSaveData
{
    public List<SkillSaveData?>? Skills { get; set; }

    /// <summary>How often each was recharged for coins in the level.</summary>
    public Dictionary<SkillTypes, int>? SessionUsageCount { get; set; }
}
