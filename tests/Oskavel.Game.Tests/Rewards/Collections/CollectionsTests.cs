/*
 * Checks the collections of the shipped game and how the manager pays for them. A collection pays
 * by unlocking its reward when its last landmark is unlocked, so the tests set landmark unlocks in
 * GameModel and then look at the unlocks that follow.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Scenes;
using R3;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Tests.Rewards.Collections;

public sealed class CollectionsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_biome_has_a_named_collection_for_a_super_tile_and_one_for_a_creature()
    {
        CollectionsManager manager = Start().Require<CollectionsManager>();

        foreach (BiomeConfig biome in ConfigAssets.Get<CoversConfig>().BiomeConfigs)
        {
            IReadOnlyList<CollectionConfigItem> collections = manager.GetCollectionsByBiome(biome.BiomeType);
            // The order counts too: the super tile's collection comes first, the creature's
            // second, and there is no third.
            collections.Select(collection => collection.Reward.RewardType)
                .ShouldBe([CollectionRewardType.Super, CollectionRewardType.Life], $"{biome.BiomeType}");
            collections.ShouldAllBe(collection => collection.RequiredUniqueIds.Count >= 3 && collection.RequiredUniqueIds.Count <= 5);
            collections.ShouldAllBe(collection => Localization.HasCode(collection.LocalisationKey));
        }
    }

    [Fact]
    public void A_reward_comes_once_with_the_last_landmark_or_when_the_feature_is_switched_on_again()
    {
        CollectionsManager manager = Start().Require<CollectionsManager>();
        IReadOnlyList<CollectionConfigItem> collections = manager.GetCollectionsByBiome(BiomeTypes.WildWest);
        // Only unlocks from the source "Collections" are recorded. SetUnlocks passes an empty
        // source, so the landmarks themselves stay out of the list.
        List<string> paid = [];
        using IDisposable watch = GameModel.OnUnlockAsObservable()
            .Where(unlock => unlock.Source == "Collections").Subscribe(unlock => paid.Add(unlock.Key));

        // A landmark that is merely available for ads does not count towards the collection.
        SetUnlocks(collections[0], UnlockState.AvailableForAds);
        paid.ShouldBeEmpty();
        SetUnlocks(collections[0], UnlockState.Unlocked);
        // The second collection is completed while the feature is off, so it pays nothing yet.
        manager.SetEnable(false, devLockState: false);
        SetUnlocks(collections[1], UnlockState.Unlocked);
        paid.ShouldBe(["state_capitol"]);

        // Switching on makes up for the missed reward, and the first collection, already paid,
        // does not pay again.
        manager.SetEnable(true, devLockState: false);
        paid.ShouldBe(["state_capitol", "creature_pelican"]);
        manager.GetCollectionsByBiome(BiomeTypes.WildWest).ShouldBe(collections);
    }

    [Fact]
    public void A_remote_collection_with_an_unknown_reward_is_logged_once_and_keeps_no_other_from_paying()
    {
        // The broken entry stands first, so the payment for 'fort' shows that the manager goes on
        // past it.
        CollectionsManager manager = Start("""
            "feature_collections_configs": "[
                {UniqueId: 'odd', Reward: {RewardType: 7}},
                {UniqueId: 'fort', RequiredUniqueIds: ['landmark_fort'], Reward: {RewardType: 'Life', RewardEntityId: 'creature_goat'}}]"
            """).Require<CollectionsManager>();

        GameModel.SetUnlock("landmark_fort", UnlockState.Unlocked, "");

        Has("creature_goat").ShouldBeTrue();
        // The settings give 'fort' no biome, yet it is found under MiddleEast, the biome of its
        // contents; 'odd' is not listed there.
        manager.GetCollectionsByBiome(BiomeTypes.MiddleEast).ShouldBe([manager.GetCollectionById("fort")!]);
        // A biome value outside the enum gives an empty list, not null or an exception.
        manager.GetCollectionsByBiome((BiomeTypes)99).ShouldBeEmpty();
        _game.ExpectErrors("Collection reward type 7 is not supported");
    }

    private static bool Has(string key) => GameModel.GetUnlock(key).Value == UnlockState.Unlocked;

    private static void SetUnlocks(CollectionConfigItem collection, UnlockState state)
    {
        foreach (string key in collection.RequiredUniqueIds)
            GameModel.SetUnlock(key, state, "");
    }

    private World Start(string settings = "") => _game.StartGame(new StartConditions { Settings = settings });
}
