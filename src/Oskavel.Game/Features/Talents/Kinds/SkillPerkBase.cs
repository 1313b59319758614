using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

/// <summary>Gives a skill one more charge for each level of the perk.</summary>
public abstract class SkillPerkBase(SkillPerkConfigBase config) : PerkBase(config), ISkillPerk
{
    public SkillTypes GetSkillType() => config.GetSkillType();

    /// <summary>Without the charges that the skill has by itself.</summary>
    public int GetChargeCount() => Level.Value;

    public override string GetLocalizedDescription() => Describe(GetChargeCount());

    public override string GetLocalizedUpgradeEffect() => "1";
}
