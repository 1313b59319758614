/*
 * Maps each chest placement to the object that chooses its chest. The constructor reads the
 * placement settings once and hands each strategy its part; callers then look up a strategy and
 * pass it a context. Shop slots choose by attempt, levels by type and id, and both biome
 * placements by biome.
 */
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests.Strategies;

/// <summary>The strategy of each placement. It keeps the settings that were in force when it was made.</summary>
public sealed class ChestStrategyResolver
{
    private readonly Dictionary<ChestPlacement, IPreparable> _strategies;

    public ChestStrategyResolver(ChestManagerConfig config)
    {
        ChestPlacementConfig placements = config.GetPlacementConfig();
        _strategies = new Dictionary<ChestPlacement, IPreparable>
        {
            [ChestPlacement.CommonX1] = new ShopChestStrategy(placements.ShopCommonX1),
            [ChestPlacement.CommonX10] = new ShopChestStrategy(placements.ShopCommonX10),
            [ChestPlacement.RareX1] = new ShopChestStrategy(placements.ShopRareX1),
            [ChestPlacement.RareX10] = new ShopChestStrategy(placements.ShopRareX10),
            [ChestPlacement.Level] = new LevelChestStrategy(placements.LevelChests),
            [ChestPlacement.Biome] = new BiomeChestStrategy(placements.BiomeChests),
            [ChestPlacement.Gallery] = new BiomeChestStrategy(placements.GalleryChests),
        };
    }

    /// <summary>
    /// Null for a placement that the constructor's table lacks, so a new ChestPlacement needs an
    /// entry there.
    /// </summary>
    public IPreparable? GetStrategy(ChestPlacement placement) => _strategies.GetValueOrDefault(placement);
}
