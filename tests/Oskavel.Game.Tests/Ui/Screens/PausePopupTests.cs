/*
 * Opens the pause popup during a level and tries what can be reached from it: restart with its
 * confirmation, the score so far, the menu, help and the switches. The fixture's start conditions
 * set the vibration platform, without which one of the switches would be missing. Open lists the
 * popups from the lowest to the topmost, and the tests use it to check that each step back closes
 * just one of them. Each tap is followed by some play time, because popups and scenes need it to
 * appear or leave.
 */
using System.Text.RegularExpressions;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk.Vibration;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.PublisherSdk;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial.Book;

namespace Oskavel.Game.Tests.Ui.Screens;

/// <summary>On a phone, which can vibrate.</summary>
public sealed class PausePopupTests() : FirstLevelFixture(new StartConditions { Stored = static _ => Haptics.Platform = new RecordingPhone() })
{
    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    [InlineData("Escape", false)]
    public void Only_the_button_that_says_so_starts_a_level_over(string way, bool startsOver)
    {
        // A restart creates a new session object, so comparing references tells whether the level
        // began again.
        Session before = Session;
        int restarts = AnalyticsManager.Instance.GetLevelRestartCount(0, 0);
        Game.Tap("pause");
        Game.Play(Moment);
        TextOn("PausePopup").ShouldBe("Level 1");
        Game.Tap("Restart");
        Game.Play(Moment);
        Open.ShouldBe(["PausePopup", "ConfirmPopup"]);
        if (way == "Escape")
            PressEscape();
        else
            Hammer(way, frames: 5);

        Game.Play(2 * Moment);
        // No and Escape close only the question and leave the pause popup, which takes a second
        // Escape further down. Yes closes both.
        Open.ShouldBe(startsOver ? [] : ["PausePopup"]);
        Game.Play(5);
        (Session != before).ShouldBe(startsOver);
        AnalyticsManager.Instance.GetLevelRestartCount(0, 0).ShouldBe(restarts + (startsOver ? 1 : 0));

        if (!startsOver)
        {
            PressEscape();
            Game.Play(Moment);
            Open.ShouldBeEmpty();
        }
    }

    [Fact]
    public void It_tells_the_tiles_that_were_placed_and_whose_the_best_score_is()
    {
        GameModel.SetIntParam(GameKeys.BestScore, 230);
        new Player(Game).PlaceWell();
        Game.Tap("pause");
        Game.Play(Moment);
        // Removes tags such as sprites or colours. The match is lazy, so "<b>1</b>" becomes "1"; a
        // greedy one would swallow the number as well.
        string[] texts = [.. Game.Find("So far").GetAllInChildren<Label>().Select(label => Regex.Replace(label.Text, "<.*?>", ""))];
        texts.ShouldContain("Tiles placed: 1");
        texts.ShouldContain("Best of all levels: 230");
    }

    [Fact]
    public void An_endless_land_cannot_be_started_over()
    {
        // An endless land comes first and an ordinary level second, to show that the missing
        // restart button returns when the popup is used again.
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.Play(5);
        Game.Tap("pause");
        Game.Play(Moment);
        (TextOn("PausePopup"), IsSeen("Menu"), IsSeen("Restart")).ShouldBe(("Endless", true, false));

        PressEscape();
        Manager.StartLevel(LevelTypes.Main, 0, "");
        Game.Play(6);
        Game.Tap("pause");
        Game.Play(Moment);
        IsSeen("Restart").ShouldBeTrue();
    }

    [Fact]
    public void The_menu_is_one_tap_away_and_the_next_level_another()
    {
        Game.Tap("pause");
        Game.Play(Moment);
        Hammer("Menu");
        Game.Play(4);
        Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        Open.ShouldBeEmpty();

        Game.TapLevel(0);
        Game.Play(Moment);
        // The level that was left is kept, and the map offers to go on with it.
        Hammer("Continue", frames: 5);
        Game.Play(5);
        Manager.GameState.Value.ShouldBe(GameStates.Game);
    }

    [Theory]
    [InlineData(0, "Match the sides", "Out of tiles")]
    [InlineData(8, "Match the sides", "Out of tiles", "Great buildings")]
    [InlineData(20, "Match the sides", "Out of tiles", "Great buildings", "Workshops", "Eraser", "Stash")]
    public void Help_explains_what_the_player_knows_and_leads_back(int progress, params string[] topics)
    {
        // Has to be set before help is opened, since progress decides the topics: two at 0, three
        // at 8 and six at 20. Their order is checked too.
        GameModel.SetIntParam(GameKeys.Progress, progress);
        Game.Tap("pause");
        Game.Play(Moment);
        Game.Tap("How to play");
        Game.Play(2 * Moment);
        World.Require<HelpPopup>().Object.GetAllInChildren<HelpPopupButton>().Select(button => button.ButtonName.Text).ShouldBe(topics);

        for (int topic = 0; topic < topics.Length; topic++)
        {
            // The buttons are looked up anew in each round, because the book was opened and closed
            // in between.
            Game.Tap(World.Require<HelpPopup>().Object.GetAllInChildren<HelpPopupButton>().ElementAt(topic).Button.Node);
            Game.Play(2 * Moment);
            TutorialPopup book = World.Require<TutorialPopup>();
            (TextOn("TutorialPopup"), book.TotalPages.Value > 0).ShouldBe((topics[topic], true));
            // One tap fewer than there are pages: a book of three needs two taps on Next and ends
            // on the page with Got it.
            for (int page = 1; page < book.TotalPages.Value; page++)
                Game.Tap("Next");
            Game.Tap("Got it");
            Game.Play(2 * Moment);
        }

        PressEscape();
        Game.Play(2 * Moment);
        Open.ShouldBe(["PausePopup"]);
    }

    // The stored keys say what is switched off, so the first tap must make the value true and the
    // second false again.
    [Theory]
    [InlineData("sound", GameKeys.SoundDisabledKey)]
    [InlineData("music", GameKeys.MusicDisabledKey)]
    [InlineData("vibration", GameKeys.VibrationDisabledKey)]
    [InlineData("high_fps", GameKeys.LowFps)]
    public void A_switch_does_at_once_what_it_says(string name, string key)
    {
        Game.Tap("pause");
        Game.Play(Moment);
        Game.Tap(name);
        GameModel.GetBoolParam(key, false).Value.ShouldBeTrue();
        // Only the switch for the frame rate may change it, to 30; after a tap on any of the
        // others it stays at 60.
        Game.Runtime.TargetFrameRate.ShouldBe(key == GameKeys.LowFps ? 30 : 60);
        Game.Tap(name);
        GameModel.GetBoolParam(key, false).Value.ShouldBeFalse();
    }
}
