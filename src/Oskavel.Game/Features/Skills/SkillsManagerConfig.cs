using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Skills;

public sealed class SkillsManagerConfig
{
    /// <summary>The charges with which a skill begins a level, without its perk.</summary>
    public int BaseSkillCharges { get; set; } = 1;

    /// <summary>Whether charges are kept from level to level.</summary>
    public bool IsGlobal => QuendleExt.GetQuendleGameConfig().game_feature_skills_is_global > 0;

    public bool IsSkillBlocked(SkillTypes type) => QuendleExt.GetQuendleGameConfig().game_feature_skills_blocked.Contains($"{type}");
}
