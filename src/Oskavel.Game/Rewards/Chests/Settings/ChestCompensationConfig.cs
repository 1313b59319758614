using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>What a chest gives in place of a thing when the player has all that it could give.</summary>
public sealed class ChestCompensationConfig
{
    public IReadOnlyList<ChestCompensationEntry> Compensations { get; init; } = [];

    public IReadOnlyList<GameResourceItem> DefaultCompensation { get; init; } = [];

    /// <summary>The default compensation where no entry stands for the type and rarity.</summary>
    public IReadOnlyList<GameResourceItem> GetByRarityCompensation(GameContentTypes type, RarityType rarity) =>
        Compensations.FirstOrDefault(entry => entry.CompensatedItem is { } item && item.ContentType == type && item.RarityType == rarity)
            ?.CompensationItems ?? DefaultCompensation;
}
