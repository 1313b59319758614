/*
 * Ties the perk to the hint skill, so that its levels count as that skill's charges.
 */
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class HintSkillPerkConfig : SkillPerkConfigBase
{
    public override SkillTypes GetSkillType() => SkillTypes.Hint;

    public override PerkBase CreatePerk() => new HintSkillPerk(this);
}
