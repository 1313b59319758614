/*
 * Carries the chameleon's use and charge counts, both zero by default.
 */
namespace Oskavel.Game.Features.Skills;

public sealed class ChameleonSkillSaveData(int usages, int charges) : SkillSaveData(SkillTypes.Chameleon, usages, charges)
{
    public ChameleonSkillSaveData()
        : this(0, 0)
    {
    }
}
