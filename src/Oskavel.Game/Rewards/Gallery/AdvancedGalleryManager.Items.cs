using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>What there is to collect, and how much of it the player has.</summary>
public sealed partial class AdvancedGalleryManager : IAnalyticsContextSource
{
    /// <summary>In the order of their tabs.</summary>
    public static readonly IReadOnlyList<GalleryPage> Pages = Enum.GetValues<GalleryPage>();

    /// <summary>The biomes of the level map, in the order in which the player meets them.</summary>
    public IEnumerable<BiomeTypes> UsedBiomes =>
        _levelsManager.Config.GetChunkQueue().Concat(_levelsManager.Config.GetChunkQueueLoop()).Select(chunk => chunk.BiomeType).Distinct();

    /// <summary>Every biome of the content, on the map or not.</summary>
    public IEnumerable<BiomeTypes> AllBiomes => _coversManager.Config.BiomeConfigs.Select(biome => biome.BiomeType);

    public IReadOnlyList<UniqueTile> GetUniqueTiles(BiomeTypes biome) => _coversManager.Config.GetBiomeConfig(biome)?.GetUniqueTiles() ?? [];

    public IReadOnlyList<SuperTileConfig> GetSuperTiles(BiomeTypes biome) => _coversManager.GetSuperTilesConfig(biome)?.SuperTileConfigs ?? [];

    /// <summary>One for each id. Life without an unlock rule, such as birds and smoke, is scenery and is left out.</summary>
    public IEnumerable<LifeConfig> GetCreatures(BiomeTypes biome) =>
        (_coversManager.Config.GetBiomeConfig(biome)?.LifeConfig.SpawnSettings ?? [])
        .Where(life => _lifeConfig.GetUnlockConfigs().ContainsKey(life.LifeId))
        .DistinctBy(life => life.LifeId);

    /// <summary>The unlock keys of a page's items, in the order of their list. A collection has the key of its reward.</summary>
    public IEnumerable<string> GetItemKeys(GalleryPage page, BiomeTypes biome) => page switch
    {
        GalleryPage.UniqueTiles => GetUniqueTiles(biome).Select(tile => tile.UnlockKey),
        GalleryPage.SuperTile => GetSuperTiles(biome).Select(blueprint => blueprint.UniqId),
        GalleryPage.Life => GetCreatures(biome).Select(life => life.LifeId),
        GalleryPage.Collections => _collectionsManager.GetCollectionsByBiome(biome).Select(collection => collection.Reward.RewardEntityId),
        _ => [],
    };

    /// <summary>The first biome that has the item on that page; null when none has.</summary>
    public BiomeTypes? GetBiomeOf(GalleryPage page, string key) =>
        AllBiomes.Where(biome => GetItemKeys(page, biome).Contains(key)).Cast<BiomeTypes?>().FirstOrDefault();

    public UniqueTile? GetUniqueTileConfig(string uniqTileId) => AllBiomes.SelectMany(GetUniqueTiles).FirstOrDefault(tile => tile.UnlockKey == uniqTileId);

    public SuperTileConfig? GetSuperTileConfig(string superTileId) =>
        AllBiomes.SelectMany(GetSuperTiles).FirstOrDefault(blueprint => blueprint.UniqId == superTileId);

    public LifeConfig? GetLifeConfig(string lifeId) => AllBiomes.SelectMany(GetCreatures).FirstOrDefault(life => life.LifeId == lifeId);

    public int GetUnlockedItemsCount(GalleryPage page, BiomeTypes biome) => GetItemKeys(page, biome).Count(GameModel.IsUnlocked);

    public int GetTotalItemsCount(GalleryPage page, BiomeTypes biome) => GetItemKeys(page, biome).Count();

    public int GetUnlockedItemsCount(GalleryPage page) => AllBiomes.Sum(biome => GetUnlockedItemsCount(page, biome));

    public int GetTotalItemsCount(GalleryPage page) => AllBiomes.Sum(biome => GetTotalItemsCount(page, biome));

    public int GetUnlockedUniqueTilesCount(BiomeTypes biome, CoverTypes coverType) =>
        GetUniqueTiles(biome).Count(tile => tile.CoverType == coverType && GameModel.IsUnlocked(tile.UnlockKey));

    public int GetTotalUniqueTilesCount(BiomeTypes biome, CoverTypes coverType) => GetUniqueTiles(biome).Count(tile => tile.CoverType == coverType);

    /// <summary>A page without items is complete.</summary>
    public bool IsPageCompleted(GalleryPage page, BiomeTypes biome) => GetItemKeys(page, biome).All(GameModel.IsUnlocked);

    public bool IsPageCompleted(GalleryPage page) => AllBiomes.All(biome => IsPageCompleted(page, biome));

    public bool IsBiomeCompleted(BiomeTypes biome) => Pages.All(page => IsPageCompleted(page, biome));

    void IAnalyticsContextSource.Describe(AnalyticsManager.Context context) => context.Collection.AddRange(
        AllBiomes.Select(biome => new CollectedItemsAnalyticsData(biome.ToString(), RewardedPages.Sum(page => GetUnlockedItemsCount(page, biome)))));
}
