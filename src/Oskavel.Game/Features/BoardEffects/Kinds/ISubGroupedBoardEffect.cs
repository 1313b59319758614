namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect of a locked area. A flag opens the locks of its own subgroup.</summary>
public interface ISubGroupedBoardEffect
{
    int GetSubGroupId();

    void SetSubGroupId(int subGroupId);
}
