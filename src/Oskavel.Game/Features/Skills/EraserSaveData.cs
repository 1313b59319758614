/*
 * Carries the eraser's use and charge counts, zero by default.
 */
namespace Oskavel.Game.Features.Skills;

public sealed class EraserSaveData(int usages, int charges) : SkillSaveData(SkillTypes.Eraser, usages, charges)
{
    public EraserSaveData()
        : this(0, 0)
    {
    }
}
