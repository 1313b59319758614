namespace Oskavel.Game.Levels.Goals;

public sealed class MatchCoverTypeGoalConfig
{
    /// <summary>How high above the board the markers of the pending tile's counting sides float.</summary>
    public float FieldObjectVerticalOffset { get; set; }
}
