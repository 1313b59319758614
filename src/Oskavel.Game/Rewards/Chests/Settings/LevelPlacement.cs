namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The chest for winning a level.</summary>
public sealed class LevelPlacement : ChestPlacementBase
{
    /// <summary>The id of the level, which is one less than the number shown.</summary>
    public int LevelNumber { get; init; }
}
