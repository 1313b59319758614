using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

/// <summary>A perk that belongs to a skill.</summary>
public interface ISkillPerk
{
    SkillTypes GetSkillType();
}
