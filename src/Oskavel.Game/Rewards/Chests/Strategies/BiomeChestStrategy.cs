/*
 * Gives the chest placed for the context's biome: null if none is, an exception if two are.
 */
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests.Strategies;

public sealed class BiomeChestStrategy(IReadOnlyList<BiomePlacement> placements) : IPreparable
{
    public string? PrepareChest(PlacementContext context) => placements.SingleOrDefault(entry => entry.BiomeType == context.Biome)?.Chest;
}
