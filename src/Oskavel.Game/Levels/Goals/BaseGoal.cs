using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Levels.Goals;

/// <summary>Something that the player has to reach in a level.</summary>
public abstract class BaseGoal
{
    public GoalType GoalType { get; init; }
    public int TargetProgress { get; set; }

    /// <summary>Whether a side of a tile, tried on a place beside a neighbour, would help.</summary>
    /// <param name="matched">The neighbour shows the same cover there.</param>
    public abstract bool CanContributeIn(CoverTypes coverType, HexCoord gridPos, GameHex neighborHex, bool matched);
}
