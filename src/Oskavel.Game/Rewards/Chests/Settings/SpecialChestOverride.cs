namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The chest that replaces the default one at one opening in the shop.</summary>
public sealed class SpecialChestOverride : ChestPlacementBase
{
    public int TriggerAttempt { get; init; }
}
