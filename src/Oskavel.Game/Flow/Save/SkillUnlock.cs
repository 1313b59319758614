/*
 * Wraps one skill that completing a level opens, reported as UnlockType.Skill.
 */
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Flow.Save;

public sealed record SkillUnlock(SkillTypes SkillType) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.Skill;
}
