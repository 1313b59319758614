namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The chest for one of the first openings in the shop.</summary>
public sealed class HardcodedDrop : ChestPlacementBase
{
    public int AttemptNumber { get; init; }
}
