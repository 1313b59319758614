/*
 * Checks that each land listed in CoversConfig has all the content a land needs. A dictionary
 * pairs the name of a part with a check on the land's BiomeConfig, and a single query runs each
 * check against each land. All gaps are gathered before anything is asserted, so one failing run
 * lists them together.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests.Settings;
using Oskavel.Game.Rewards.Collections;

namespace Oskavel.Game.Tests.Levels;

/// <summary>What docs/adding-content.md asks of a land. The tests of each part look closer at it.</summary>
public sealed class LandsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void No_land_lacks_a_part()
    {
        ChestPlacementConfig chests = ConfigAssets.Get<ChestManagerConfig>().PlacementConfig;
        IReadOnlyList<CollectionsConfigs.CollectionConfigItem> collections = ConfigAssets.Get<CollectionsConfigs>().GetCollections();
        // The key doubles as the hint in the failure message, so it names the place where the part
        // is added. Collections are counted through the land's landmarks: one that requires five
        // of them is found five times, and Distinct makes that one, so the count of 2 is of
        // collections and not of matches.
        Dictionary<string, Func<BiomeConfig, bool>> parts = new()
        {
            ["landmarks in content/landmarks"] = land => LandmarkTable.Of(land.BiomeType).Count > 0,
            ["great buildings in content/super-tiles"] = land => land.SuperTilesConfig.SuperTileConfigs.Count > 0,
            ["creatures in content/creatures"] = land => CreatureTable.Of(land.BiomeType).Count > 0,
            ["two collections (CollectionNumber in these tables)"] = land => LandmarkTable.Of(land.BiomeType)
                .SelectMany(landmark => collections.Where(collection => collection.RequiredUniqueIds.Contains(landmark.Key))).Distinct().Count() == 2,
            ["covers for its levels (BiomeConfigurations in LevelsManagerConfig)"] =
                land => ConfigAssets.Get<LevelsManagerConfig>().BiomeConfigurations.Exists(levels => levels.Biome == land.BiomeType),
            ["a chest for the player who reaches it (BiomeChests in ChestManagerConfig)"] = land => IsIn(chests.BiomeChests, land),
            ["a chest for the gallery (GalleryChests in ChestManagerConfig)"] = land => IsIn(chests.GalleryChests, land),
            ["something that flies over it (FlyingDecorManagerConfig)"] =
                land => ConfigAssets.Get<FlyingDecorManagerConfig>().GetConfig(land.BiomeType) != null,
        };

        // The query is lazy, and the checks run only when ShouldBeEmpty walks through it.
        IEnumerable<string> missing =
            from land in ConfigAssets.Get<CoversConfig>().BiomeConfigs
            from part in parts
            where !part.Value(land)
            select $"{land.BiomeType} lacks {part.Key}";
        missing.ShouldBeEmpty();

        // One placement with the land's biome is enough; nothing else about the chest is looked
        // at.
        static bool IsIn(IEnumerable<BiomePlacement> placements, BiomeConfig land) => placements.Any(chest => chest.BiomeType == land.BiomeType);
    }
}
