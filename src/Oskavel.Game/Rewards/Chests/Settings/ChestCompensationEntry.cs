using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The resources that stand for a thing of one type and rarity.</summary>
public sealed class ChestCompensationEntry
{
    public GameContentRareItem? CompensatedItem { get; init; }

    public IReadOnlyList<GameResourceItem> CompensationItems { get; init; } = [];
}
