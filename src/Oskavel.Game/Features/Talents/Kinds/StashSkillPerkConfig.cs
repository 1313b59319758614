/*
 * Ties the perk to the stash skill, so that its levels count as that skill's charges.
 */
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class StashSkillPerkConfig : SkillPerkConfigBase
{
    public override SkillTypes GetSkillType() => SkillTypes.Stash;

    public override PerkBase CreatePerk() => new StashSkillPerk(this);
}
