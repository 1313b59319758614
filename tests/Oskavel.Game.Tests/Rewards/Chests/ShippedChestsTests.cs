using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;
using Oskavel.Game.Rewards.Chests.Strategies;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Scenes;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Tests.Rewards.Chests;

public sealed class ShippedChestsTests : IDisposable
{
    private readonly TestGame _game = new();

    private static IReadOnlyList<BiomeConfig> Biomes => ConfigAssets.Get<CoversConfig>().BiomeConfigs;

    public void Dispose() => _game.Dispose();

    /// <summary>The player declines every offer and never rolls: all comes from won levels, their chests and the collections.</summary>
    [Fact]
    public void Everything_can_be_had_by_winning_the_main_levels()
    {
        const int FirstCollectionLevelId = 30;
        World world = Start();
        ChestManager chests = world.Require<ChestManager>();
        LevelsManagerConfig levels = world.Require<LevelsManager>().Config;
        IReadOnlyList<CollectionConfigItem> collections = world.Require<CollectionsManager>().Config.GetCollections();
        var strategies = new ChestStrategyResolver(chests.Config);
        List<(string Key, int? LevelId)> things = [.. Biomes.SelectMany(ThingsOf)];

        for (int id = 0; id < 200 && !things.All(thing => Has(thing.Key)); id++)
        {
            foreach ((string key, _) in things.Where(thing => thing.LevelId == id))
                GameModel.SetUnlock(key, UnlockState.Unlocked, "");
            GameModel.SetIntParam(GameKeys.Progress, id + 1);
            var context = new PlacementContext(Attempt: 0, id, levels.GetLevelBiomeType(LevelTypes.Main, id + 1), LevelTypes.Main);
            Open(ChestPlacement.Level, context);
            if (world.Require<UnlocksManager>().TryGetLevelBiomeUnlock(LevelTypes.Main, id, out _))
                Open(ChestPlacement.Biome, context).ShouldNotBeNull().Content.Keys.ShouldAllBe(group => group.Type == GameContentTypes.Unique);

            collections.Any(collection => Has(collection.Reward.RewardEntityId)).ShouldBe(id >= FirstCollectionLevelId, $"after level id {id}");
        }

        things.Select(thing => thing.Key).Where(key => !Has(key)).ShouldBeEmpty();

        DropResult? Open(ChestPlacement placement, PlacementContext context) =>
            strategies.GetStrategy(placement)!.PrepareChest(context) is { } key ? Grant(chests, key, placement) : null;
    }

    [Fact]
    public void Rolls_alone_give_all_that_the_chests_of_a_biome_hold_and_coins_after_that()
    {
        ChestManager chests = Start().Require<ChestManager>();

        foreach (BiomeConfig biome in Biomes)
        {
            string key = chests.Config.GetPlacementConfig().GalleryChests.SingleOrDefault(entry => entry.BiomeType == biome.BiomeType)
                .ShouldNotBeNull($"{biome.BiomeType} has no chest for the gallery").Chest;
            DropResult[] drops = [.. Enumerable.Range(0, 80).Select(_ => Grant(chests, key, ChestPlacement.Gallery))];

            drops.SelectMany(drop => drop.Content.Values.SelectMany(ids => ids)).ShouldBe(KeysInChests(chests, biome), ignoreOrder: true);
            drops[^1].Resources[GameResourceTypes.Soft].ShouldBeGreaterThan(100);
        }
    }

    [Fact]
    public void The_shops_chests_alone_give_all_that_the_gallery_sends_the_player_to_chests_for()
    {
        ChestManager chests = Start().Require<ChestManager>();
        GameModel.SetIntParam(GameKeys.Progress, 100);
        string[] wanted = [.. Biomes.SelectMany(biome => KeysInChests(chests, biome))];

        for (int time = 0; time < 20; time++)
            Grant(chests, chests.Config.GetPlacementConfig().ShopRareX10.DefaultChest, ChestPlacement.RareX10);

        wanted.Where(key => !Has(key)).ShouldBeEmpty();
    }

    [Theory]
    [InlineData("common")]
    [InlineData("rare")]
    public void The_shop_tells_the_chances_of_its_single_chests_and_of_its_ten(string id)
    {
        World world = Start();
        ChestManagerConfig config = world.Require<ChestManager>().Config;
        (string, int)[] told = [.. world.Require<ShopManager>().Config.GetProbabilityHintItemsById(id)!.Select(row => (row.HintDataId, row.Probability))];

        ChestData single = config.GetChest(id);
        ChancesOf(single.Presets.SelectMany(entry => Enumerable.Repeat(config.GetExpandedPresetFromBase(entry.Key), entry.Weight))).ShouldBe(told, ignoreOrder: true);
        ChancesOf([config.GetExpandedPresetFromChest($"{id}_x10")]).ShouldBe(told, ignoreOrder: true);

        static IEnumerable<(string, int)> ChancesOf(IEnumerable<Preset> presets)
        {
            GameContentRareItem[] things = [.. presets.SelectMany(preset => preset.Items).OfType<GameContentRareItem>()];
            return things.GroupBy(thing => thing.ContentType == GameContentTypes.Unique ? $"{thing.RarityType}" : $"{thing.ContentType}")
                .Select(group => (group.Key, 100 * group.Count() / things.Length));
        }
    }

    private static IEnumerable<string> KeysInChests(ChestManager chests, BiomeConfig biome) => ThingsOf(biome).Select(thing => thing.Key)
        .Where(id => Enum.GetValues<GameContentTypes>().Any(type => chests.DropGenerator.Catalog.IsFoundInChests(type, id)));

    private static bool Has(string key) => GameModel.GetUnlock(key).Value == UnlockState.Unlocked;

    private static DropResult Grant(ChestManager chests, string chestKey, ChestPlacement placement)
    {
        DropResult drop = chests.DropGenerator.GenerateDrop(chests.Config.GetExpandedPresetFromChest(chestKey), placement);
        chests.RewardProcessor.ApplyRewards(drop, placement);
        return drop;
    }

    /// <summary>All that is locked at first, with the id of the main level whose win unlocks it, or null.</summary>
    private static IEnumerable<(string Key, int? LevelId)> ThingsOf(BiomeConfig biome) =>
    [
        .. LandmarkTable.Of(biome.BiomeType).Select(row =>
            (row.Key, row is { Unlock: UniqueTileUnlockType.Level, LevelType: LevelTypes.Main } ? row.LevelId : (int?)null)),
        .. biome.SuperTilesConfig.SuperTileConfigs.Where(blueprint => blueprint.Unlock != null).Select(blueprint =>
            (blueprint.UniqId, blueprint.Unlock is { UnlockType: SuperTileUnlockType.Level, UnlockByLevelLevelType: LevelTypes.Main } rule
                ? rule.UnlockByLevelLevel
                : (int?)null)),
        .. CreatureTable.Of(biome.BiomeType).Where(row => row.Unlock != null).Select(row =>
            (row.Key, row.Unlock == LifeUnlockType.Level ? row.LevelId : (int?)null)),
    ];

    private World Start() => _game.StartGame(new StartConditions { AsShipped = true });
}
