namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect of a key group. Keys count for the flags of their own group.</summary>
public interface IGroupedBoardEffect
{
    int GetGroupId();

    void SetGroupId(int groupId);
}
