/*
 * Ends the first level by a win or a loss and follows the result screen to its ways out: reward,
 * advertisement, map, retry and building on. The tests stand in an abstract class, and the nested
 * Classic and Contemporary run them once for each skin. Each test creates its own FirstLevel
 * instead of inheriting the fixture, because the settings differ from test to test and have to be
 * known before the game starts. FirstLevel opens the fixture's members to the tests and brings the
 * game to the result screen through Win or Lose.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Tests.Ui.Screens;

/// <summary>What the result screens of both skins do alike.</summary>
public abstract class LevelResultTests(UISetTypes skin)
{
    [Fact]
    public void A_won_level_pays_once_and_leads_on()
    {
        using var fixture = new FirstLevel(skin);
        fixture.Win();
        fixture.Sees("Take it").ShouldBeTrue();
        // The button is pressed over twenty frames, yet the coins must equal one reward. They are
        // compared again on the map, because leaving must not pay a second time.
        fixture.HammerOn("Take it");
        fixture.Play(2);
        fixture.Coins.ShouldBe(fixture.Reward);

        fixture.HammerOn("To the map");
        fixture.Play(4);
        fixture.State.ShouldBe(GameStates.MainMenu);
        fixture.Coins.ShouldBe(fixture.Reward);
        // Level ids count from zero, so 1 is the level after the one just won.
        fixture.PlayFromMap(1);
        fixture.LevelId.ShouldBe(1);
    }

    [Fact]
    public void A_talent_raises_what_the_card_shows_as_far_as_what_it_pays()
    {
        using var fixture = new FirstLevel(skin);
        // Set before the win, so that the card is already built with the raised reward.
        GameModel.SetIntParam("Perk_LevelRewardInc", 2);
        fixture.Win();
        fixture.Play(4);
        // The card writes gains with a plus sign. Without it they can be compared with the totals,
        // which works because a new game begins with no coins or gems.
        string[] shown = [.. fixture.TextsOn("Amounts").Select(text => text.TrimStart('+'))];
        fixture.HammerOn("Take it");
        fixture.Play(2);
        shown.ShouldBe([$"{fixture.Coins}", $"{fixture.Gems}"]);
        fixture.Coins.ShouldBeGreaterThan(fixture.Reward);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_advertisement_doubles_the_reward(bool isWatched)
    {
        // The skip delay of two seconds decides when Decline appears: it is missing right after
        // the win and there two seconds later.
        using var fixture = new FirstLevel(skin, """ "ads_level_complete_popup_x2": 0, "game_popup_skip_delay": 2 """);
        fixture.Win();
        fixture.Sees("Decline").ShouldBeFalse();
        fixture.Play(2);
        fixture.Sees("Decline").ShouldBeTrue();
        fixture.HammerOn(isWatched ? "Take double" : "Decline");
        fixture.Play(6);
        fixture.Coins.ShouldBe(fixture.Reward * (isWatched ? 2 : 1));
    }

    [Fact]
    public void Without_advertisements_there_is_no_offer()
    {
        using var fixture = new FirstLevel(skin, "\"ads_level_complete_popup_x2\": 0");
        // The setting for the double reward is the same as in the test above, so only this mode
        // can have removed the offer.
        GameModel.SetIntParam(GameKeys.Monetization.AdsMode, 3);
        fixture.Win();
        fixture.Sees("Take double").ShouldBeFalse();
        fixture.Sees("Take it").ShouldBeTrue();
    }

    [Fact]
    public void A_lost_level_can_be_tried_again_at_once_and_left_after_a_while()
    {
        using var fixture = new FirstLevel(skin);
        fixture.Lose();
        // Lose sets 12 stars, and the level asks for 30.
        fixture.TextsOn("Lose").ShouldContain("<sprite index=0> 12/30");
        fixture.Sees("Decline").ShouldBeFalse();
        fixture.Play(2);
        fixture.Sees("Decline").ShouldBeTrue();
        fixture.HammerOn("Try again");
        fixture.Play(5);
        fixture.State.ShouldBe(GameStates.Game);
        fixture.Sees("Lose").ShouldBeFalse();
    }

    [Theory]
    [InlineData(true, "To the map")]
    [InlineData(false, "Try again")]
    [InlineData(false, "Decline")]
    public void The_card_keeps_its_shape_and_takes_no_second_click_while_the_loading_screen_covers_it(bool isWon, string wayOut)
    {
        using var fixture = new FirstLevel(skin);
        if (isWon)
        {
            fixture.Win();
            fixture.HammerOn("Take it");
        }
        else
        {
            fixture.Lose();
        }

        // Gives the card time to settle and Decline time to appear before size and restart count
        // are noted for the comparison.
        fixture.Play(2);
        (Vector2 size, int restarts) = (fixture.CardSize, fixture.Restarts);
        // Twenty frames of pressing may add one restart for Try again and none for the other two.
        // The button has to stay visible afterwards, since a card that lost it would change shape
        // under the loading screen.
        fixture.HammerOn(wayOut);
        fixture.Sees(wayOut).ShouldBeTrue();
        (fixture.CardSize, fixture.Restarts).ShouldBe((size, restarts + (wayOut == "Try again" ? 1 : 0)));
    }

    [Fact]
    public void A_player_who_may_builds_on_after_a_win()
    {
        using var fixture = new FirstLevel(skin, "\"game_levels_continue_from_progress\": 0");
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        fixture.Win();
        fixture.HammerOn("Take it");
        fixture.HammerOn("Keep building");
        fixture.State.ShouldBe(GameStates.Game);
        // Exactly one continue, although the button was hammered.
        fixture.Continues.ShouldBe(1);
        fixture.Sees("Win").ShouldBeFalse();
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(9, true)]
    public void The_map_opens_the_land_of_a_won_level_also_where_its_result_does_not_yet(int unlockedAt, bool isLocked)
    {
        // With 0 the result screen offers to build on; with 9 it shows the lock, because the first
        // level comes too early. The map offers it in both cases.
        using var fixture = new FirstLevel(skin, StartConditions.BuildingOnFrom(unlockedAt));
        fixture.Win();
        fixture.HammerOn("Take it");
        (fixture.Sees("Building on is locked"), fixture.Sees("Keep building")).ShouldBe((isLocked, !isLocked));

        fixture.HammerOn("To the map");
        fixture.Play(4);
        fixture.OpenFromMap(0);
        fixture.Sees("Keep building").ShouldBeTrue();
    }

    /// <summary>
    /// The test runner creates only concrete classes, so the inherited tests run through this class
    /// and the next. A further skin needs a class of its own here.
    /// </summary>
    public sealed class Classic() : LevelResultTests(UISetTypes.Classic);

    public sealed class Contemporary() : LevelResultTests(UISetTypes.Contemporary);

    /// <summary>
    /// The settings are pasted into a list of JSON members after a comma. They must be members
    /// without braces, and when they are empty the list ends in that comma.
    /// </summary>
    private sealed class FirstLevel(UISetTypes skin, string settings = "")
        : FirstLevelFixture(StartConditions.InSkin(skin, $""" "game_feature_ui_unlocks_enabled": 0, {settings} """))
    {
        public GameStates State => Manager.GameState.Value;
        /// <summary>
        /// Read from the level's own data, so the expected coins follow when the reward is
        /// rebalanced.
        /// </summary>
        public int Reward => World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 0)!.Data.SoftReward;
        public int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;
        public int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;
        public int LevelId => Session.Id;
        public int Continues => Session.ContinuesCount;
        public int Restarts => AnalyticsManager.Instance.GetLevelRestartCount(0, (int)LevelTypes.Main);
        public Vector2 CardSize => Game.FindNode("Result").Size;

        public void Win()
        {
            Session.IsComplete.Value = true;
            ShowResult();
        }

        public void Lose()
        {
            // The stars must be set before the failure, so that the result screen finds them when
            // it opens.
            Session.SetResource(SessionResourceTypes.Stars, 12);
            Session.SetFail(Session.LoseReason.Default);
            ShowResult();
        }

        public bool Sees(string name) => IsSeen(name);

        /// <summary>
        /// Waits first, so that a button which is just appearing can be hit, and then presses for
        /// twenty frames to catch actions that would run twice.
        /// </summary>
        public void HammerOn(string name)
        {
            Game.Play(Moment);
            Hammer(name, frames: 20);
        }

        public void Play(float seconds) => Game.Play(seconds);

        public void OpenFromMap(int level)
        {
            Game.TapLevel(level);
            Game.Play(Moment);
        }

        public void PlayFromMap(int level)
        {
            Game.TapLevel(level);
            HammerOn("Play");
            Play(4);
        }

        public IEnumerable<string> TextsOn(string name) => Game.Find(name).GetAllInChildren<Label>().Select(label => label.Text);

        /// <summary>
        /// Sets the state directly instead of waiting for the level to end. Asking for the base
        /// class finds the screen of either skin and fails here, not in a later step, when none has
        /// opened.
        /// </summary>
        private void ShowResult()
        {
            Manager.SetGameState(GameStates.LevelResults);
            Game.Play(Moment);
            World.Require<LevelResultScreenBase>().IsActive.ShouldBeTrue();
        }
    }
}
