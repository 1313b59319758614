using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Drops;

/// <summary>Answers the same questions about landmarks, super tiles and creatures, whose settings are kept apart.</summary>
public sealed class ContentCatalog(CoversConfig covers, RarityManagerConfig rarities, SuperTileManagerConfig superTiles, LifeManagerConfig life)
{
    /// <summary>In the order of the biome's table. Null for a biome that has no settings.</summary>
    public IEnumerable<string>? GetBiomeIds(GameContentTypes type, BiomeTypes biome) =>
        covers.GetBiomeConfig(biome) is { } config ? IdsOf(type, config) : null;

    /// <summary>Null for a rarity that has no settings.</summary>
    public IEnumerable<string>? GetRarityIds(GameContentTypes type, RarityType rarity) =>
        rarities.GetRarityConfig(rarity) is { } item ? IdsOf(type, item) : null;

    /// <summary>The first biome that has the thing; null when no biome does.</summary>
    public BiomeTypes? GetBiome(GameContentTypes type, string id) =>
        covers.BiomeConfigs.FirstOrDefault(biome => IdsOf(type, biome).Contains(id))?.BiomeType;

    /// <summary>The first rarity that lists the thing; Common when no rarity does.</summary>
    public RarityType GetRarityForKey(GameContentTypes type, string id) =>
        rarities.GetRarityConfigs().FirstOrDefault(item => IdsOf(type, item).Contains(id))?.RarityType ?? RarityType.Common;

    public bool IsFoundInChests(GameContentTypes type, string id) => type switch
    {
        GameContentTypes.Unique => UniqueTileUnlockRules.GetUnlockConfigs().GetValueOrDefault(id)?.UnlockType == UniqueTileUnlockType.Chest,
        GameContentTypes.Super => superTiles.GetUnlockConfigs().GetValueOrDefault(id)?.UnlockType == SuperTileUnlockType.Chest,
        GameContentTypes.Life => life.GetUnlockConfigs().GetValueOrDefault(id)?.UnlockType == LifeUnlockType.Chest,
        _ => false,
    };

    private static IEnumerable<string> IdsOf(GameContentTypes type, BiomeConfig biome) => type switch
    {
        GameContentTypes.Unique => biome.UniqueTiles.Select(tile => tile.UnlockKey),
        GameContentTypes.Super => biome.SuperTilesConfig.SuperTileConfigs.Select(blueprint => blueprint.UniqId),
        GameContentTypes.Life => biome.LifeConfig.SpawnSettings.Select(creature => creature.LifeId),
        _ => [],
    };

    private static IReadOnlyList<string> IdsOf(GameContentTypes type, RarityManagerConfig.RarityConfigItem item) => type switch
    {
        GameContentTypes.Unique => item.UniqueTileIds,
        GameContentTypes.Super => item.SuperTileIds,
        GameContentTypes.Life => item.LifeIds,
        _ => [],
    };
}
