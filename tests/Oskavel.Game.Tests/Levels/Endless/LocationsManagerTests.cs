/*
 * Follows endless lands from the list of saves through the menu, play and the end of a land. The
 * fixture starts in the first level, so tests that need a land either start one through the
 * manager or put a bare SessionInfo into the list. Menu tests unlock the endless mode first and
 * then leave for the main menu. Taps are followed by some play, which gives windows and scenes
 * time to change before anything is checked.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Tests.Levels.Endless;

public sealed class LocationsManagerTests : FirstLevelFixture
{
    /// <summary>
    /// Looked up at each use, because Reload brings in a new scene and a manager kept from before
    /// would be the old one.
    /// </summary>
    private LocationsManager Lands => World.Require<LocationsManager>();

    [Fact]
    public void The_land_saved_last_is_the_last_one_and_other_levels_are_none()
    {
        Lands.OnSessionSaved(Land("first"));
        Lands.OnSessionSaved(Land("second"));
        // Saving "first" again moves it to the end instead of adding a second entry, which gives
        // second, first. The level saved after it is not taken into the list.
        Lands.OnSessionSaved(Land("first"));
        Lands.OnSessionSaved(new SessionInfo { GUID = "level", LevelType = LevelTypes.Main });
        Reload();
        Lands.Saves.Select(save => save.GUID).ShouldBe(["second", "first"]);
    }

    [Fact]
    public void A_list_that_nobody_can_read_is_kept_aside()
    {
        // The broken text is put in between switching off and on, so that the manager meets it
        // when it is enabled.
        Lands.SetEnable(false, devLockState: false);
        Game.Runtime.Preferences.SetText(GameKeys.SavesListKey, "{ broken");
        Lands.SetEnable(true, devLockState: false);
        Lands.Saves.ShouldBeEmpty();
        Lands.OnSessionSaved(Land("new"));
        Reload();
        Lands.Saves.ShouldHaveSingleItem();
        // The unreadable text is moved to a key of its own before the new list takes its place. A
        // single error, even after a reload, shows that the new list can be read.
        Game.Runtime.Preferences.GetText("SavesListUnreadable").ShouldBe("{ broken");
        Game.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("SavesList can't be read");
    }

    /// <summary>
    /// Closing the question with Escape counts as a refusal, like the "No" button. The list and the
    /// menu's entry are both checked, as either could go without the other.
    /// </summary>
    [Theory]
    [InlineData("Escape", true)]
    [InlineData("No", true)]
    [InlineData("Yes", false)]
    public void Only_the_button_that_says_so_deletes_a_land(string way, bool isKept)
    {
        Lands.OnSessionSaved(Land("mine"));
        GameModel.SetUnlock("EndlessMode", UnlockState.Unlocked, "test");
        Manager.ExitToMainMenu("");
        Game.Play(4);
        Game.Tap("Endless tab");
        Game.Play(Moment);
        Game.Tap("trash");
        Game.Play(Moment);
        if (way == "Escape")
            PressEscape();
        else
            Game.Tap(way);
        Game.Play(Moment);
        Open.ShouldBeEmpty();
        Lands.Saves.Count.ShouldBe(isKept ? 1 : 0);
        IsSeen("Land").ShouldBe(isKept);
    }

    [Fact]
    public void A_new_land_is_as_hard_as_the_player_chose()
    {
        GameModel.SetUnlock("EndlessMode", UnlockState.Unlocked, "test");
        Manager.ExitToMainMenu("");
        Game.Play(4);
        Game.Tap("Endless tab");
        Game.Play(Moment);
        // Both choices must be made before the tap, since the new session takes its difficulty and
        // biome from the LocationsManager.
        Lands.SetDifficulty(DifficultyTypes.Hard);
        Lands.SetBiome(BiomeTypes.WildWest);
        Game.Tap("New land");
        Game.Play(4);
        Session.Difficulty.ShouldBe(DifficultyTypes.Hard);
        Session.Biome.Value.ShouldBe(BiomeTypes.WildWest);
        GameModel.GetIntParam(GameKeys.EndlessCounterKey, 0).Value.ShouldBe(1);
    }

    [Fact]
    public void Who_leaves_a_land_is_asked_and_finds_it_from_the_map()
    {
        IsSeen("home").ShouldBeFalse("a level is left by winning or losing it");
        GameModel.SetUnlock("EndlessMode", UnlockState.Unlocked, "test");
        // The running level's generation rule is borrowed, because a land needs one and this test
        // does not depend on which.
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, BiomeTypes.WildWest);
        Game.Play(5);
        Game.Tap("home");
        Game.Play(Moment);
        Game.Tap("No");
        Game.Play(Moment);
        Manager.GameState.Value.ShouldBe(GameStates.Game);

        Game.Tap("home");
        Game.Play(Moment);
        Game.Tap("Yes");
        Game.Play(5);
        Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        Game.Tap("lands");
        Game.Play(Moment);
        // The entry's pictures are told by the biome at the start of their sprite names, so
        // WildWest here proves that the saved land's own biome was used.
        Game.FindNode("Land").GetAllInChildren<Image>()
            .ShouldContain(image => image.Sprite != null && image.Sprite.Name.StartsWith("WildWest_"), "it shows what that country is made of");
    }

    [Fact]
    public void Without_a_window_for_lands_the_map_has_no_way_to_them()
    {
        // The setting has to be off before the main menu is entered. A land is saved too, so that
        // an empty list cannot be the reason for the missing button.
        QuendleExt.GetQuendleGameConfig().game_endless_mode = 0;
        Lands.OnSessionSaved(new SessionInfo { LevelType = LevelTypes.Endless });
        Manager.ExitToMainMenu("");
        Game.Play(5);

        Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        IsSeen("lands").ShouldBeFalse();
    }

    [Fact]
    public void A_lost_land_is_in_the_list_no_more_and_compares_with_lands_alone()
    {
        // The overall best of 300 differs from the best land of 40 on purpose: the result screen
        // must compare with the latter.
        GameModel.SetIntParam(GameKeys.BestScore, 300);
        GameModel.SetIntParam(GameKeys.BestScoreKey(DifficultyTypes.Normal), 40);
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.Play(5);
        World.Require<SaveManager>().SaveProgress();
        Lands.Saves.ShouldHaveSingleItem();
        // Taking away exactly as many tiles as there are leaves none, and the check then offers a
        // way on, which the test declines to lose the land.
        Session.ChangeResource(SessionResourceTypes.Tiles, -Session.GetResourceCount(SessionResourceTypes.Tiles));
        Manager.CheckIsItEnoughResourcesToPlay();
        Game.Play(5);
        World.Require<LevelEndAdsPopup>().Object.GetAllInChildren<Label>().ShouldContain(label => label.Text.Contains("this land ends"));
        Game.Tap("Decline");
        Game.Play(5);
        Lands.Saves.ShouldBeEmpty();
        // The number follows a markup tag, so ">40" accepts 40 but not 140.
        World.Require<LevelResultScreenBase>().Object.GetAllInChildren<Label>()
            .ShouldContain(label => label.Text.Contains("Best land") && label.Text.EndsWith(">40"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_best_land_counts_stars_that_the_bar_has_not_shown_when_it_ends(bool isLost)
    {
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.Play(5);
        // No time is played between the gain and the end, so the bar has had no chance to catch
        // up; the record must come from the session's 100 stars.
        Session.ChangeResource(SessionResourceTypes.Stars, 100);
        if (isLost)
            Manager.TryLoseGame(Session, Session.LoseReason.Default);
        else
            Manager.ExitToMainMenu("");
        Game.Play(5);
        GameModel.GetIntParam(GameKeys.BestScoreKey(DifficultyTypes.Normal), 0).Value.ShouldBe(100);
    }

    [Theory]
    [InlineData("+")]
    [InlineData("Take the bag")]
    public void Nothing_is_sold_for_a_land_that_has_ended(string offer)
    {
        // Prepares the unlock, the bag's charge and two tickets before the land ends, so that the
        // offers are there to be tapped.
        GameModel.SetUnlock("PerkAddTileToHand", UnlockState.Unlocked, "test");
        GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 1);
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 2);
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.Play(5);
        Session.SetResource(SessionResourceTypes.Tiles, 0);
        Manager.CheckIsItEnoughResourcesToPlay();
        Game.Play(5);
        Game.Tap("Decline");
        Game.Play(Moment);
        Manager.GameState.Value.ShouldBe(GameStates.LevelEnd);
        Game.Tap(offer);
        Game.Play(Moment);

        Open.ShouldBeEmpty();
        // Both tickets are still there, so the tap was not paid for.
        GameModel.AmountOf(GameResourceTypes.SkipTicket).ShouldBe(2);
    }

    /// <summary>
    /// Loads the scene again, so that what is checked next comes from storage and not from the
    /// manager's memory.
    /// </summary>
    private void Reload()
    {
        World.Load(GameScene.Name);
        Game.Step(2);
    }

    private static SessionInfo Land(string guid) => new() { GUID = guid, LevelType = LevelTypes.Endless, TilesLeft = 5 };
}
