/*
 * Plays the shipped configuration through to check that its chests can give the player everything
 * and that the shop tells true chances. Most of the work happens on game state without screens:
 * ThingsOf lists what a biome has to unlock, KeysInChests narrows that to what chests can hold,
 * and Grant generates a drop and applies it. Each drop depends on what is unlocked by then, so the
 * order of unlocks and openings matters throughout.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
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
        // The first collection must be completed exactly here: after id 29 no collection reward is
        // unlocked, after id 30 at least one is. A change to the shipped chests or landmarks that
        // shifts this by one level fails the test.
        const int FirstCollectionLevelId = 30;
        World world = Start();
        ChestManager chests = world.Require<ChestManager>();
        LevelsManagerConfig levels = world.Require<LevelsManager>().Config;
        IReadOnlyList<CollectionConfigItem> collections = world.Require<CollectionsManager>().Config.GetCollections();
        var strategies = new ChestStrategyResolver(chests.Config);
        List<(string Key, int? LevelId)> things = [.. Biomes.SelectMany(ThingsOf)];

        // Ids count from 0 while progress and level numbers count from 1, so id 0 means progress 1
        // and the biome of level 1. The loop ends early once everything is unlocked; 200 is only a
        // bound, and the check after the loop then names the keys still locked.
        for (int id = 0; id < 200 && !things.All(thing => Has(thing.Key)); id++)
        {
            // The level's own unlocks come before its chests, as the chest has to be drawn from
            // what is still missing after the win.
            foreach ((string key, _) in things.Where(thing => thing.LevelId == id))
                GameModel.SetUnlock(key, UnlockState.Unlocked, "");
            GameModel.SetIntParam(GameKeys.Progress, id + 1);
            var context = new PlacementContext(Attempt: 0, id, levels.GetLevelBiomeType(LevelTypes.Main, id + 1), LevelTypes.Main);
            Open(ChestPlacement.Level, context);
            // A level that opens a new biome must also have a biome chest, and that chest may hold
            // landmarks only.
            if (world.Require<UnlocksManager>().TryGetLevelBiomeUnlock(LevelTypes.Main, id, out _))
                Open(ChestPlacement.Biome, context).ShouldNotBeNull().Content.Keys.ShouldAllBe(group => group.Type == GameContentTypes.Unique);

            collections.Any(collection => Has(collection.Reward.RewardEntityId)).ShouldBe(id >= FirstCollectionLevelId, $"after level id {id}");
        }

        things.Select(thing => thing.Key).Where(key => !Has(key)).ShouldBeEmpty();

        // A null key means that no chest is placed on this level; nothing is granted then, and the
        // level loop accepts that.
        DropResult? Open(ChestPlacement placement, PlacementContext context) =>
            strategies.GetStrategy(placement)!.PrepareChest(context) is { } key ? Grant(chests, key, placement) : null;
    }

    [Fact]
    public void Rolls_alone_give_all_that_the_chests_of_a_biome_hold_and_coins_after_that()
    {
        ChestManager chests = Start().Require<ChestManager>();

        foreach (BiomeConfig biome in Biomes)
        {
            // Two gallery entries for one biome make SingleOrDefault throw, and none gives the
            // message with the biome's name.
            string key = chests.Config.GetPlacementConfig().GalleryChests.SingleOrDefault(entry => entry.BiomeType == biome.BiomeType)
                .ShouldNotBeNull($"{biome.BiomeType} has no chest for the gallery").Chest;
            // The spread into an array runs all 80 grants here, each applied before the next is
            // generated. The number must stay large enough to empty the chest, since the last drop
            // is expected to come after that.
            DropResult[] drops = [.. Enumerable.Range(0, 80).Select(_ => Grant(chests, key, ChestPlacement.Gallery))];

            // The comparison ignores order but not repeats, so a key that drops twice fails as
            // surely as one that never drops.
            drops.SelectMany(drop => drop.Content.Values.SelectMany(ids => ids)).ShouldBe(KeysInChests(chests, biome), ignoreOrder: true);
            drops[^1].Resources[GameResourceTypes.Soft].ShouldBeGreaterThan(100);
        }
    }

    [Fact]
    public void The_shops_chests_alone_give_all_that_the_gallery_sends_the_player_to_chests_for()
    {
        ChestManager chests = Start().Require<ChestManager>();
        GameModel.SetIntParam(GameKeys.Progress, 100);
        // The keys are gathered from all biomes, since here a single shop chest has to cover them
        // all.
        string[] wanted = [.. Biomes.SelectMany(biome => KeysInChests(chests, biome))];

        for (int time = 0; time < 20; time++)
            Grant(chests, chests.Config.GetPlacementConfig().ShopRareX10.DefaultChest, ChestPlacement.RareX10);

        wanted.Where(key => !Has(key)).ShouldBeEmpty();
    }

    [Theory]
    [InlineData(7, 0)]
    [InlineData(25, 0)]
    [InlineData(45, 2)]
    [InlineData(90, 6)]
    public void The_shop_tells_the_chances_that_its_chests_keep(int progress, int openedBefore)
    {
        // Single chests are random, so their average needs many openings: for a chance near 0.5,
        // 150 independent draws spread by about 0.04, well inside the tolerance of 0.15 below.
        // Tenfold chests have to keep their amounts almost exactly, so 3 openings are enough.
        const int SingleOpenings = 150, TenfoldOpenings = 3;
        ChestManager chests = Start().Require<ChestManager>();
        GameModel.SetIntParam(GameKeys.Progress, progress);
        // Progress 7 unlocks what level ids 0 to 6 give. Things without a level have a null id,
        // for which the comparison is false, so they stay locked.
        foreach ((string key, _) in Biomes.SelectMany(ThingsOf).Where(thing => thing.LevelId < progress))
            GameModel.SetUnlock(key, UnlockState.Unlocked, "");
        // These openings come before the missing things are listed, so whatever they give is not
        // counted as missing.
        for (int time = 0; time < openedBefore; time++)
            chests.OpenChest(ChestPlacement.RareX10);
        ContentCatalog catalog = chests.DropGenerator.Catalog;
        // ToLookup takes a snapshot of the ids that chests can hold and the player lacks, grouped
        // by type and rarity. The amount in the key is kept at 0 so that keys compare by those two
        // alone.
        ILookup<ChestChance, string> lacking = Enum.GetValues<GameContentTypes>()
            .SelectMany(type => Biomes.SelectMany(biome => catalog.GetBiomeIds(type, biome.BiomeType)!).Where(id => catalog.IsFoundInChests(type, id) && !Has(id))
                .Select(id => (Kind: new ChestChance(type, catalog.GetRarityForKey(type, id), 0), Id: id)))
            .ToLookup(thing => thing.Kind, thing => thing.Id);

        foreach (ChestPlacement placement in Enum.GetValues<ChestPlacement>().Where(DropGeneratorService.IsShopChest))
        {
            bool isSingle = placement is ChestPlacement.CommonX1 or ChestPlacement.RareX1;
            int openings = isSingle ? SingleOpenings : TenfoldOpenings;
            IReadOnlyList<ChestChance> told = chests.GetChances(placement);
            // The amounts are expected counts for one opening, not probabilities, so they add up
            // to the number of items: 1 or 10.
            told.Sum(chance => chance.Amount).ShouldBe(isSingle ? 1 : 10, 0.001f);
            // Every missing kind starts at 0, so one that is promised but never drops is still
            // compared.
            Dictionary<ChestChance, float> given = lacking.ToDictionary(kind => kind.Key, _ => 0f);
            for (int time = 0; time < openings; time++)
            {
                chests.OpenChest(placement);
                foreach (IGrouping<ChestChance, string> kind in lacking)
                {
                    foreach (string id in kind.Where(Has))
                    {
                        // Adding 1 / openings for each item gives the mean per opening: 3 tenfold
                        // openings with 4 items of a kind each add 12 times 1/3, which is 4.
                        given[kind.Key] += 1f / openings;
                        // Locking the item again gives every opening the same missing set; without
                        // this the chances told beforehand would no longer apply.
                        GameModel.SetUnlock(id, UnlockState.Locked, "");
                    }
                }
            }

            foreach ((ChestChance kind, float amount) in given)
            {
                // A kind that the shop does not list counts as promised 0, so it must not drop at
                // all.
                float promised = told.SingleOrDefault(chance => chance with { Amount = 0 } == kind)?.Amount ?? 0;
                // The wide tolerance is only for single chests with a real chance. Impossible and
                // certain kinds, and all tenfold amounts, must match within 0.001.
                amount.ShouldBe(promised, isSingle && promised is > 0 and < 0.999f ? 0.15f : 0.001f, $"{kind} in {placement}");
            }
        }
    }

    /// <summary>
    /// ThingsOf does not keep the content type, so each id is looked up under every type and counts
    /// if one of them finds it.
    /// </summary>
    private static IEnumerable<string> KeysInChests(ChestManager chests, BiomeConfig biome) => ThingsOf(biome).Select(thing => thing.Key)
        .Where(id => Enum.GetValues<GameContentTypes>().Any(type => chests.DropGenerator.Catalog.IsFoundInChests(type, id)));

    private static bool Has(string key) => GameModel.GetUnlock(key).Value == UnlockState.Unlocked;

    /// <summary>
    /// Generating and applying are separate steps, and both are needed: the applied unlocks are
    /// what the next drop and the Has checks see.
    /// </summary>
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
