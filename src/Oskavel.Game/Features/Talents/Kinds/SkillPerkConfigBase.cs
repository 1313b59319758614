/*
 * Obliges every skill perk's config to name its skill.
 */
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

public abstract class SkillPerkConfigBase : PerkConfigBase
{
    public abstract SkillTypes GetSkillType();
}
