/*
 * Checks when the lessons about the gallery appear, what ends them and when they are skipped. Each
 * test starts through StartWithLessons, which stores the progress, the lessons already known and
 * an optional pending reward, and then taps through the menu or plays a level. Newcomer reports
 * the current step and whether a step is known, so the order of taps and waits in a test is part
 * of what it proves.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Lessons;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Lessons;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class GalleryLessonsTests : GalleryFixture
{
    private Newcomer Newcomer => new(Game);

    [Fact]
    public void After_the_third_level_the_player_is_led_to_the_reward_of_the_first_landmark()
    {
        // The stored castle is both unlocked and pending, which is what this lesson needs at level
        // three.
        StartWithLessons(progress: 3, pending: Castle);
        Newcomer.Step.ShouldBeOfType<AdvancedGalleryUniqueTutorialStep>();
        // The lesson holds the player on the map: a tap on another tab must change nothing.
        Tap("Endless tab");
        Menu.State.Value.ShouldBe(MainMenuStates.Map);

        // With no rarity selected no landmark would match the filters, yet the lesson has to bring
        // up the castle's card so that it can be tapped.
        Gallery.Model.RarityFilter.Clear();
        Tap("Gallery tab");
        Play(1);
        Newcomer.Words.ShouldBe(Localization.LocalizeCode("tutorial_gallery_reward"));
        Tap(Castle);

        Newcomer.Knows<AdvancedGalleryUniqueTutorialStep>().ShouldBeTrue();
        // The step counts as known straight after the tap, but the gems are only checked after
        // time for them to arrive.
        Play(2);
        Gems.ShouldBeGreaterThan(0);
        Tap("Map tab");
        Menu.State.Value.ShouldBe(MainMenuStates.Map);
    }

    /// <summary>
    /// At progress 2 the lesson is neither shown nor marked, so it can still come later. At
    /// progress 3 with nothing pending it is marked as known without being shown.
    /// </summary>
    [Theory]
    [InlineData(2, Castle, false)]
    [InlineData(3, "", true)]
    public void The_lesson_waits_for_its_level_and_is_skipped_without_a_reward(int progress, string pending, bool isCompleted)
    {
        StartWithLessons(progress, pending);
        Newcomer.Step.ShouldBeNull();
        Newcomer.Knows<AdvancedGalleryUniqueTutorialStep>().ShouldBe(isCompleted);
    }

    [Fact]
    public void A_collection_that_has_won_a_building_is_shown_on_its_page()
    {
        StartWithLessons(progress: 5, pending: "");
        Newcomer.Knows<AdvancedGalleryKitTutorialStep>().ShouldBeFalse("The lesson was skipped before a collection could be won.");
        // The first collection with a Super prize is used; unlocking all its required landmarks
        // completes it.
        CollectionsConfigs.CollectionConfigItem collection = World.Require<CollectionsManager>().GetCollectionsByBiome(BiomeTypes.Standard)
            .First(item => item.Reward.RewardType == CollectionRewardType.Super);
        Unlock(collection.RequiredUniqueIds);
        Play(1);
        Tap("Continue");
        Play(1);
        Tap("Endless tab");
        // Marking this step as known while the map is left keeps it from taking the turn of the
        // gallery lesson on the return to the map.
        GameModel.SetBoolParam(TutorialController.GetStepKeyName(nameof(RewardCellsTutorialStep)), true);
        Tap("Map tab");
        Play(0.5f);

        Tap("Gallery tab");
        // Four seconds cover the opening of the window and the scroll to the collection, both of
        // which the next check reads.
        Play(4);
        (Gallery.Model.Page.Value, Gallery.ScrolledToView.Value!.GetItemId()).ShouldBe((GalleryPage.Collections, collection.UniqueId));
        Game.Tap(new Vector2(5)); // On the dark part.
        Newcomer.Knows<AdvancedGalleryKitTutorialStep>().ShouldBeTrue();
    }

    /// <summary>
    /// A collection popup and a lesson both become due on the return to the map; the popup has to
    /// come first.
    /// </summary>
    [Fact]
    public void A_collection_that_a_win_completes_is_shown_on_the_map_before_its_lesson()
    {
        StartWithLessons(progress: 5, pending: "");
        var player = new Player(Game);
        player.StartLevel(LevelTypes.Main, 5, seconds: 0.1f);
        GameModel.SetBoolParam(TutorialController.GetStepKeyName(nameof(RewardCellsTutorialStep)), true);
        player.Manager.Session.Value!.SetComplete(isWin: true);
        // The landmarks are unlocked after the win but before leaving the level, so the collection
        // is completed while the map isn't there to show it.
        Unlock(World.Require<CollectionsManager>().GetCollectionsByBiome(BiomeTypes.Standard)
            .First(item => item.Reward.RewardType == CollectionRewardType.Super).RequiredUniqueIds);
        Play(1);
        player.Manager.ExitToMainMenu("");

        // Stops at whichever comes first, the lesson or the popup. The null check after it then
        // proves that it was the popup.
        Game.StepUntil(() => Newcomer.Step != null || World.Find<CollectionPopup>() != null);
        Newcomer.Step.ShouldBeNull();
        Play(3);
        Tap("Continue");
        // Only after the popup is dismissed may the lesson start.
        Game.StepUntil(() => Newcomer.Step is AdvancedGalleryKitTutorialStep);
    }

    [Fact]
    public void The_first_landmark_brings_the_gallery_button_and_a_lesson_that_ends_by_itself()
    {
        StartWithLessons(progress: 2, pending: "");
        var player = new Player(Game);
        player.StartLevel(LevelTypes.Main, 2, seconds: 0.1f);
        Play(1);
        SceneObject button = World.Require<GalleryButton>().GetRectTransform();
        // No landmark is owned at this point, so the button is hidden.
        button.ActiveSelf.ShouldBeFalse();

        var uniques = World.Require<UniqueTilesManager>();
        // The button must appear within this call, as no step is made before the next check.
        uniques.UnlockUniqueTile(uniques.GetUniqueTile(Mill)!, addToHand: true);
        button.ActiveSelf.ShouldBeTrue();
        player.PutBest();
        player.Manager.ApplyGameHexManipulation();
        // The first hex placed after the unlock starts the lesson, and the next one ends it
        // without a tap on the button.
        Newcomer.Step.ShouldBeOfType<UniqueGalleryTutorialStep>();
        player.PutBest();
        player.Manager.ApplyGameHexManipulation();
        Newcomer.Knows<UniqueGalleryTutorialStep>().ShouldBeTrue();
    }

    /// <summary>
    /// The store callback runs after the progress is written. The step for unique tiles is marked
    /// separately from the others. A pending key is also stored as unlocked, because a reward
    /// belongs to a landmark that is owned; an empty key stores no unlock.
    /// </summary>
    private void StartWithLessons(int progress, string pending) =>
        Start(progress, $"{Newcomer.LessonsOn}, \"game_unique_tiles_enabled\": 1", store =>
        {
            Newcomer.KnowsAllBut(store);
            store.SetInt(TutorialController.GetStepKeyName(nameof(UniqueTileTutorialStep)), 1);
            store.SetText(GameKeys.PendingUnlockRewards, pending);
            if (pending.Length > 0)
                store.SetInt(pending, (int)UnlockState.Unlocked);
        });
}
