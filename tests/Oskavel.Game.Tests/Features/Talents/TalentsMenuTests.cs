/*
 * Plays through the places that sell perks: the talents window, the button on the map with its
 * popup, and the tutorial lesson that leads there. The tests set progress and coins close to a
 * limit, tap as a player would, and compare perk level, balance and tab mark. Prices start at 80
 * and rise with the level, which explains most of the balances. Tests that run in both skins
 * expect the same numbers from each.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.Talents.Views;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.MainMenu;

namespace Oskavel.Game.Tests.Features.Talents;

public sealed class TalentsMenuTests : TalentsFixture
{
    private bool IsTabMarked => World.Require<MainMenuWindowsController>().GetNewAvailableProperty(MainMenuStates.Talents).Value;

    [Theory]
    [InlineData(UISetTypes.Classic)]
    [InlineData(UISetTypes.Contemporary)]
    public void The_window_sells_only_what_is_unlocked_paid_for_and_below_its_highest_level(UISetTypes skin)
    {
        // With 79 coins the player is one short of the first price, and progress 16 leaves the
        // reward perk closed until level 29.
        Start(progress: 16, coins: 79, skin);
        // Unlocked directly, this perk moves ahead of the reward perk, which shows that locked
        // ones are listed after those on sale.
        GameModel.SetUnlock("PerkProdBuildingProgressInc", UnlockState.Unlocked, "Test");
        OpenWindow();
        World.Require<TalentsWindow>().TalentItems.Take(3).Select(item => item.Perk.GetPerkType())
            .ShouldBe([PerkTypes.AddTileToHand, PerkTypes.ProdBuildingProgressInc, PerkTypes.LevelRewardInc]);
        TextsOn("Talent LevelRewardInc").ShouldContain("Win level 29 to open");
        Game.Find("Talent LevelRewardInc").GetInChildren<Button>().ShouldBeNull();
        Buy(PerkTypes.AddTileToHand);
        (Perks.GetPerkLevel(PerkTypes.AddTileToHand), Coins).ShouldBe((0, 79));
        Play(0.5f);
        Game.Find(nameof(NotEnoughSoftPopup)).IsActive.ShouldBeTrue();
        Game.Tap("Close");
        Play(1);

        Game.Tap("Map tab");
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, 5000);
        IsTabMarked.ShouldBeTrue();
        OpenWindow();
        // The point is kept because the button is looked up only once, and the taps go on after
        // the highest level is reached.
        Vector2 button = TestGame.PointOn(Game.Find("Talent AddTileToHand").RequireInChildren<Button>().Node);
        // Eight taps exceed the five levels on sale. Those cost 1840 together, so the last three
        // taps must change nothing.
        for (int tap = 0; tap < 8; tap++)
            Game.Tap(button);
        (Perks.GetPerkLevel(PerkTypes.AddTileToHand), Coins, IsTabMarked).ShouldBe((5, 5000 - 1840, false));
        TextsOn("Talent AddTileToHand").ShouldContain("Max");
        // Five purchases and a refused one still leave a single talent line in the log.
        Game.Runtime.PlayerData.ReadText("analytics.jsonl")!.Split('\n').Count(line => line.Contains("\"talent\"")).ShouldBe(1);
    }

    [Fact]
    public void The_offer_of_coins_closes_when_they_are_enough()
    {
        Start(progress: 16, coins: 20);
        OpenWindow();
        Buy(PerkTypes.AddTileToHand);
        Play(1);
        // One coin below the price keeps the offer open; 80 closes it, and CloseLast then finds no
        // popup left.
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, 79);
        Play(1);
        Game.Find(nameof(NotEnoughSoftPopup)).IsActive.ShouldBeTrue();
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, 80);
        Play(1);
        World.Require<PopupManager>().CloseLast().ShouldBeNull();
    }

    [Theory]
    [InlineData(UISetTypes.Classic)]
    [InlineData(UISetTypes.Contemporary)]
    public void The_button_on_the_map_counts_what_can_be_bought_and_its_popup_sells_it(UISetTypes skin)
    {
        // Two perks are open at this progress and 200 coins cover the first level of either, so
        // the button shows 2.
        Start(progress: 29, coins: 200, skin);
        (TextsOn(nameof(PerksButton))[0], IsTabMarked).ShouldBe(("2", true));
        Game.Tap(nameof(PerksButton));
        Play(1);
        Game.Tap("Perk LevelRewardInc");
        Game.Tap("Upgrade");
        // The first upgrade leaves 120 coins, too few for the second level at 160, so this tap is
        // refused. The count drops to 1, for the other perk that still costs 80.
        Game.Tap("Upgrade");
        (Perks.GetPerkLevel(PerkTypes.LevelRewardInc), Coins, TextsOn(nameof(PerksButton))[0]).ShouldBe((1, 120, "1"));

        // The 120 coins would pay for a first level, so the unchanged balance shows that it is the
        // lock that stops the sale.
        Game.Tap("Perk ProdBuildingProgressInc");
        Game.Tap("Upgrade");
        Coins.ShouldBe(120);
    }

    [Theory]
    [InlineData(UISetTypes.Classic)]
    [InlineData(UISetTypes.Contemporary)]
    public void A_double_tap_buys_one_level(UISetTypes skin)
    {
        // 400 coins would cover both levels, 80 + 160, so a balance of 320 proves that the second
        // tap was ignored and not merely too expensive.
        Start(progress: 29, coins: 400, skin);
        OpenWindow();
        Vector2 button = TestGame.PointOn(Game.FindNode("Upgrade"));
        Game.LetSee(button);
        for (int tap = 0; tap < 2; tap++)
        {
            Game.Press(button);
            Game.Release(button);
            Play(0.3f);
        }

        Coins.ShouldBe(320);
    }

    /// <summary>
    /// With [100, 200] the third level costs 200 again: 100 + 200 + 200 leaves 500 of 1000. An
    /// empty list or a negative price leaves level and coins untouched.
    /// </summary>
    [Theory]
    [InlineData("[100, 200]", 3, 500)]
    [InlineData("[]", 0, 1000)]
    [InlineData("[-5]", 0, 1000)]
    public void Remote_prices_repeat_their_last_entry_and_a_faulty_list_sells_nothing(string prices, int level, int coins)
    {
        // The configuration is JSON inside a JSON string, hence the escaped quotes; the doubled
        // dollar sign lets single braces stand as text.
        Start(settings: $$""" "game_perks_manager_configuration": "{\"UpgradePrices\": {{prices}}}" """);
        OpenWindow();
        for (int i = 0; i < 3; i++)
            Buy(PerkTypes.AddTileToHand);
        (Perks.GetPerkLevel(PerkTypes.AddTileToHand), Coins).ShouldBe((level, coins));
    }

    [Fact]
    public void Switched_off_there_is_no_tab_no_button_and_no_card()
    {
        Start(settings: """ "game_feature_talents_enabled": 0 """);
        World.Require<NavigationPanel>().GetTab(MainMenuStates.Talents).ShouldBeNull();
        Game.Find(nameof(PerksButton)).GetInChildren<Button>().ShouldBeNull();
        World.Require<UnlocksManager>().GetLevelPerkUnlocks(LevelTypes.Main, 15).ShouldBeEmpty();
    }

    [Theory]
    [InlineData("Upgrade")]
    [InlineData("Map tab")]
    public void The_lesson_holds_the_player_until_the_tab_is_opened_and_ends_with_the_next_move(string move)
    {
        Start(progress: 16, coins: 0, settings: """ "game_feature_tutorial_enabled": 1 """);
        TutorialController lessons = World.Require<TutorialController>();
        // The other lessons are completed first, so none of them can take the place of the perk
        // lesson.
        World.CompleteLessons(static step => step is not GetFirstPerkTutorialStep);
        Play(2);
        lessons.CurrentStep.Value.ShouldBeNull();

        StartLevel();
        // With no coins the lesson did not begin; with the price of one level in hand it does,
        // once the player is back in the menu.
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, 80);
        Leave();
        TutorialStep lesson = lessons.CurrentStep.Value.ShouldBeOfType<GetFirstPerkTutorialStep>();
        MainMenuManager menu = World.Require<MainMenuManager>();
        // The lesson blocks this tab, so the menu has to stay on the map.
        Game.Tap("Endless tab");
        (menu.State.Value, lesson.GetBlackout().Light != null).ShouldBe((MainMenuStates.Map, true), "what takes no press stays dark");

        OpenWindow();
        (menu.State.Value, menu.NavigationConstraints.Value).ShouldBe((MainMenuStates.Talents, MainMenuStates.None));
        // Opening the window lifts the navigation limit but doesn't finish the lesson; the next
        // move does, be it a purchase or a change of tab.
        lesson.Completed.ShouldBeFalse();
        Play(1);
        Game.Tap(move);
        (lesson.Completed, menu.NavigationConstraints.Value).ShouldBe((true, MainMenuStates.None));
    }
}
