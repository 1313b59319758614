/*
 * Checks the lesson that leads a newcomer to the free chests in the shop. StartWithLesson prepares
 * the stored progress, the finished lessons and the chests already opened before the game boots,
 * since the tutorial decides from them. The tests then tap through the tabs and ask Newcomer which
 * step is running and whether the lesson counts as known.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Monetization.Shop.Ui;

public sealed class ShopChestLessonTests : ShopUiFixture
{
    private Newcomer Newcomer => new(Game);

    [Theory]
    [InlineData(1, "ChestCommonX1", "ChestRareX1")]
    [InlineData(0, "ChestCommonX1", "ChestRareX1")]
    [InlineData(1, "ChestRareX1")]
    public void The_player_is_led_to_each_free_chest_and_can_scroll_afterwards(int mapStep, params string[] chests)
    {
        // One expected chest means that the common one was opened earlier, so the lesson has only
        // the rare one left to show.
        StartWithLesson(ChestsProgress, mapStep, opened: chests.Length == 1 ? [ChestPlacement.CommonX1] : []);
        (Newcomer.Step is ShopChestTutorialStep).ShouldBe(mapStep == 1);
        Tap("Shop tab");
        Play(0.5f);
        foreach (string chest in chests)
        {
            // Tapped on purpose while the lesson runs: the player must stay in the shop with
            // scrolling locked.
            Tap("Map tab");
            (Menu.State.Value, Content.IsScrollLocked, Newcomer.Knows<ShopChestTutorialStep>()).ShouldBe((MainMenuStates.Shop, true, false));
            Tap(BuyButton(chest));
            CloseChest();
        }

        (Newcomer.Knows<ShopChestTutorialStep>(), Content.IsScrollLocked).ShouldBe((true, false));
        Tap("Map tab");
        Menu.State.Value.ShouldBe(MainMenuStates.Map);
    }

    [Theory]
    [InlineData(ChestsProgress - 1, false)]
    [InlineData(ChestsProgress, true)]
    public void The_lesson_waits_for_the_chests_and_is_skipped_when_none_is_free(int progress, bool isCompleted)
    {
        // With no free chest left, progress 20 keeps the lesson for later, while 21 marks it as
        // known without showing it.
        StartWithLesson(progress, mapStep: 1, opened: [ChestPlacement.CommonX1, ChestPlacement.RareX1]);
        (Newcomer.Step, Newcomer.Knows<ShopChestTutorialStep>()).ShouldBe((null, isCompleted));
    }

    [Fact]
    public void Chests_that_the_settings_leave_empty_have_no_lesson()
    {
        // Start isn't used here because it writes a chests_placement_config of its own.
        Game.StartFirstLevel(new StartConditions
        {
            Settings = $"""{Newcomer.LessonsOn}, "shop_enabled": 1, "chests_placement_config": {"\"{}\""}""",
            Stored = store => Prepare(store, ChestsProgress, opened: []),
        });
        Play(1);
        Tap("Shop tab");
        Play(1);
        (Newcomer.Step, Newcomer.Knows<ShopChestTutorialStep>()).ShouldBe((null, false));
        Tap("Map tab");
        Menu.State.Value.ShouldBe(MainMenuStates.Map);
    }

    [Fact]
    public void The_free_chest_stays_in_reach_when_the_screen_is_turned()
    {
        StartWithLesson(progress: 52, mapStep: 0, opened: [ChestPlacement.CommonX1]); // With offers above the chests.
        // Upright first, then turned while the lesson is pointing at the chest; the tap below
        // works only if the button is still in view.
        Game.Runtime.Screen.Set(720, 1280);
        Tap("Shop tab");
        Play(0.5f);
        Game.Runtime.Screen.Set(1280, 720);
        Play(0.1f);
        Tap(BuyButton("ChestRareX1"));
        Popups.IsBusy.ShouldBeTrue();
    }

    /// <summary>
    /// The settings end in a comma because Start puts its own directly behind them.
    /// </summary>
    private void StartWithLesson(int progress, int mapStep, ChestPlacement[] opened) =>
        Start(progress, settings: $"""{Newcomer.LessonsOn}, "chest_tutorial_map_step": {mapStep},""", stored: store => Prepare(store, progress, opened));

    private static void Prepare(Preferences store, int progress, ChestPlacement[] opened)
    {
        store.SetInt(GameKeys.Progress, progress);
        Newcomer.KnowsAllBut(store);
        store.SetInt(TutorialController.GetStepKeyName(nameof(GetFirstPerkTutorialStep)), 1);
        // A 1 under a chest's save key means that its free opening is used up.
        foreach (ChestPlacement placement in opened)
            store.SetInt(ChestManager.SaveKey(placement), 1);
    }
}
