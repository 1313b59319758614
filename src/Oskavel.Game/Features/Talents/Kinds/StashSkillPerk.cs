/*
 * Takes its charges and texts from SkillPerkBase without changing them.
 */
namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class StashSkillPerk(StashSkillPerkConfig config) : SkillPerkBase(config);
