/*
 * Carries the hint's use and charge counts, zero by default.
 */
namespace Oskavel.Game.Features.Skills;

public sealed class HintSaveData(int usages, int charges) : SkillSaveData(SkillTypes.Hint, usages, charges)
{
    public HintSaveData()
        : this(0, 0)
    {
    }
}
