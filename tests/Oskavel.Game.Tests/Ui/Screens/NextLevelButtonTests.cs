/*
 * Covers the mode in which a won level goes on and a button leads to its results. The settings
 * passed to the fixture switch that mode on from the first level and ask for a tooltip every three
 * tiles. Win waits until the session has moved on to its continued state, and GoToResults then
 * presses the button and waits for the result screen, so the two are called in that order. The two
 * nested classes repeat the tests for each skin.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tests.Ui.Screens;

/// <summary>The first level, in which the player stays after the win.</summary>
public abstract class NextLevelButtonTests(UISetTypes skin) : FirstLevelFixture(StartConditions.InSkin(skin, """
    "game_stay_on_level_mode_enabled_from_level": 1, "game_feature_goals_enabled": 1, "game_next_level_tooltip_period": 3,
    "game_feature_ui_unlocks_enabled": 0, "game_levels_continue_from_progress": 0
    """))
{
    private const string EndLevel = "End level";

    [Fact]
    public void The_button_comes_a_moment_after_the_win_leads_to_the_reward_and_is_gone_in_the_next_level()
    {
        Game.Play(3);
        IsSeen(EndLevel).ShouldBeFalse();
        Win();
        // After 1.3 seconds the button is still missing; GoToResults allows three seconds more
        // before it presses.
        Game.Play(1.3f);
        IsSeen(EndLevel).ShouldBeFalse();
        GoToResults();
        IsSeen("Take it").ShouldBeTrue();

        Manager.StartLevel(LevelTypes.Main, 1, "");
        Game.Play(8);
        IsSeen(EndLevel).ShouldBeFalse();
    }

    [Fact]
    public void A_level_that_was_won_before_can_be_ended_and_built_on_again_and_again()
    {
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        Win();
        GoToResults();
        Game.Tap("Take it");
        Manager.StartLevel(LevelTypes.Main, 0, "");
        Game.Play(5);
        // This is turn 1. The loop goes through the results twice and places one tile after each,
        // so turns 2 and 3 show that the same land continues and does not begin anew.
        new Player(Game).PlaceWell();
        for (int turn = 2; turn <= 3; turn++)
        {
            GoToResults();
            Game.Tap("Keep building");
            Game.Play(3);
            // A second star target would mean that an earlier display was left behind when
            // building went on.
            World.FindAll<MovingPointsTarget>().Where(static target => target.MovingPointType == MovingPointTypes.Star)
                .ShouldHaveSingleItem("The stars show once, and fly there.");
            new Player(Game).PlaceWell();
            Session.Turn.Value.ShouldBe(turn);
        }
    }

    [Fact]
    public void A_won_level_that_begins_again_says_first_that_it_has_no_goal_and_an_empty_board_has_no_results()
    {
        Win();
        GoToResults();
        Game.Tap("Take it");
        Game.Play(3);
        Game.Tap("To the map");
        Game.Play(6);
        // Noted after the reward was paid, so that any further payment for the same level would
        // show at the end.
        int coins = GameModel.AmountOf(GameResourceTypes.Soft);
        Game.TapLevel(0);
        Game.Play(1);
        IsRead("free_play_note").ShouldBeTrue();

        Game.Tap("Restart");
        Game.Play(8);
        (IsRead("next_level_free_play"), IsRead("next_level_won")).ShouldBe((true, false));
        // GoToResults can't be used here: with no tile placed the button leads straight to the
        // main menu, and waiting for the result screen would be in vain.
        Hammer(EndLevel, frames: 5);
        Game.Play(6);
        (Manager.GameState.Value, GameModel.AmountOf(GameResourceTypes.Soft)).ShouldBe((GameStates.MainMenu, coins));
    }

    [Fact]
    public void Every_few_tiles_it_reminds_the_player_and_its_score_keeps_up()
    {
        var player = new Player(Game);
        Win();
        Game.Play(3);
        Label[] numbers = [.. World.Require<NextLevelScorePlaceholder>().Object.GetAllInChildren<Label>()];
        // With a period of three, the tooltip must be up after tiles 3 and 6 and at no other tile.
        for (int tile = 1; tile <= 6; tile++)
        {
            player.PlaceWell();
            Game.Step(2);
            World.FindAll<Tooltip>().Any(tooltip => tooltip.Object.GetInChildren<Label>()?.Text == Localization.LocalizeCode("next_level_tooltip"))
                .ShouldBe(tile % 3 == 0, $"after tile {tile}");
            // Six seconds in steps of a tenth let the tooltip leave and the score count up before
            // the next tile.
            Game.Step(60, seconds: 0.1f);
            numbers[0].Text.ShouldBe($"<sprite index=0> {Session.GetResourceCount(SessionResourceTypes.Stars)}");
        }

        // The second label shows what the pending tile would earn. It fades in while the tile lies
        // there and must be fully transparent after the tile is taken back.
        player.PutBest();
        Game.Play(0.6f);
        numbers[1].Text.ShouldBe($"+{Session.CurrentReward.Value}");
        numbers[1].Object.Require<Group>().Alpha.ShouldBeGreaterThan(0.5f);
        player.Cancel();
        Game.Play(1);
        numbers[1].Object.Require<Group>().Alpha.ShouldBe(0);
    }

    /// <summary>
    /// Looks for the localized text of a code among the labels in the world, so it holds whatever
    /// the wording or the node's name.
    /// </summary>
    private bool IsRead(string textCode) => World.FindAll<Label>().Any(label => label.Text == Localization.LocalizeCode(textCode));

    /// <summary>
    /// Completes the session and returns only when it has reached its continued state, in which
    /// tiles can be placed again.
    /// </summary>
    private void Win()
    {
        Session.SetComplete(isWin: true);
        Game.StepUntil(() => Session.State.Value == Session.States.Continued, seconds: 0.1f);
    }

    /// <summary>
    /// Needs a land whose button leads to results; on an empty board the awaited state never comes.
    /// The last wait lets the screen's own buttons appear.
    /// </summary>
    private void GoToResults()
    {
        Game.Play(3);
        Hammer(EndLevel, frames: 5);
        Game.StepUntil(() => Manager.GameState.Value == GameStates.LevelResults, seconds: 0.1f);
        Game.Play(2 * Moment);
    }

    public sealed class Classic() : NextLevelButtonTests(UISetTypes.Classic);

    public sealed class Contemporary() : NextLevelButtonTests(UISetTypes.Contemporary);
}
