using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests.Strategies;

public sealed class ShopChestStrategy(ShopPlacement placement) : IPreparable
{
    /// <summary>
    /// With drops for attempts 0 and 1 and an override at 1, attempt 1 gives the drop and attempt 2
    /// the default chest.
    /// </summary>
    public string? PrepareChest(PlacementContext context) =>
        placement.HardcodedDrops.FirstOrDefault(drop => drop.AttemptNumber == context.Attempt)?.Chest
        ?? (placement.SpecialOverride is { } special && special.TriggerAttempt == context.Attempt ? special.Chest : placement.DefaultChest);
}
