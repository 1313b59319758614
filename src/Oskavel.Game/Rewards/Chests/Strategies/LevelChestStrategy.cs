/*
 * Gives the chest of the level with the context's type and id, or null. Entries of one type are
 * merged first, so a level number repeated across them throws too.
 */
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests.Strategies;

public sealed class LevelChestStrategy(IReadOnlyList<LevelTypePlacement> placements) : IPreparable
{
    public string? PrepareChest(PlacementContext context) => placements
        .Where(entry => entry.LevelType == context.LevelType)
        .SelectMany(entry => entry.LevelPlacements)
        .SingleOrDefault(level => level.LevelNumber == context.Level)?.Chest;
}
