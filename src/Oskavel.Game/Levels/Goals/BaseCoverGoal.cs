/*
 * Keeps the cover of a goal and carries it by its enum name through authored data and saves.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Levels.Goals;

/// <summary>A goal about one cover, which the second parameter and the saved extra text name.</summary>
public abstract class BaseCoverGoal : BaseGoal
{
    public sealed override CoverTypes CoverType { get; set; }

    public override bool SetData(GoalData goalData)
    {
        CoverType = ReadCover(goalData.Param2) ?? CoverTypes.None;
        return base.SetData(goalData) && CoverType != CoverTypes.None;
    }

    /// <summary>
    /// An unreadable saved name becomes Water, so restoring goes on where SetData would refuse the
    /// goal.
    /// </summary>
    protected sealed override void ApplyExtraSaveData(string? text) => CoverType = ReadCover(text) ?? CoverTypes.Water;

    protected sealed override string GetExtraSaveData() => CoverType.ToString();

    /// <summary>
    /// TryParse accepts numeric text as well, so IsDefined turns away numbers without a member.
    /// </summary>
    private static CoverTypes? ReadCover(string? name) => Enum.TryParse(name, out CoverTypes cover) && Enum.IsDefined(cover) ? cover : null;
}
