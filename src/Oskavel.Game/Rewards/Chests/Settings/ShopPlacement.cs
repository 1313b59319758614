namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The chests of one slot of the shop. Attempts are counted from 0.</summary>
public sealed class ShopPlacement
{
    public string DefaultChest { get; init; } = "";

    public IReadOnlyList<HardcodedDrop> HardcodedDrops { get; init; } = [];

    /// <summary>A hardcoded drop for the same attempt comes before it.</summary>
    public SpecialChestOverride? SpecialOverride { get; init; }
}
