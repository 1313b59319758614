/*
 * Wins the first level under awkward conditions and checks that its soft currency reward is
 * credited exactly. One test wins with popups open, one leaves a won level from different game
 * states and then plays it again, and one leaves while the stars are still flying. All of them
 * drive the game the base fixture provides, by tapping buttons or calling the manager, and then
 * step it until the expected state is reached.
 */
using System.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>However the player is busy when the level is won, and however it is left, it pays once.</summary>
public sealed class WonLevelTests : FirstLevelFixture
{
    private static int Coins => GameModel.AmountOf(GameResourceTypes.Soft);

    [Theory]
    [InlineData("pause")]
    [InlineData("pause", "How to play")]
    [InlineData("pause", "Restart")]
    [InlineData("Tiles left")]
    public void What_the_player_has_opened_in_a_level_closes_when_the_level_is_won(params string[] taps)
    {
        foreach (string tap in taps)
        {
            Game.Tap(tap);
            Game.Play(2 * Moment);
        }

        Open.ShouldNotBeEmpty();
        Session won = Session;
        // The score travels as flying stars, so the win comes some steps later, and the popups
        // from the taps are still open when it does.
        Manager.AddScoreInVpPos(new Vector2(0.5f), won.ScoreToWin);
        Game.StepUntil(() => Manager.GameState.Value == GameStates.LevelResults);
        Game.Play(Moment);
        Open.ShouldBeEmpty();
        Game.Tap("Take it");
        Game.Play(2);
        (Manager.Session.Value, Coins).ShouldBe((won, won.RewardData.Soft));
    }

    [Theory]
    [InlineData(GameStates.LevelEnd, "menu")]
    [InlineData(GameStates.LevelEnd, "restart")]
    [InlineData(GameStates.LevelEnd, "endless land")]
    [InlineData(GameStates.LevelResults, "menu")]
    [InlineData(GameStates.LevelResults, "restart")]
    [InlineData(GameStates.Game, "menu")]
    [InlineData(GameStates.Game, "restart")]
    public void A_won_level_that_is_left_before_its_results_have_paid_pays_and_not_again(GameStates leftIn, string way)
    {
        // A threshold of 1 is used only for the rows that leave in the Game state; the others get
        // 0, so that the won level moves on to LevelEnd and LevelResults.
        QuendleExt.GetQuendleGameConfig().game_stay_on_level_mode_enabled_from_level = leftIn == GameStates.Game ? 1 : 0;
        Session won = Session;
        won.SetComplete(isWin: true);
        Game.StepUntil(() => Manager.GameState.Value == leftIn);
        Action leave = way switch
        {
            "menu" => () => Manager.ExitToMainMenu(""),
            "restart" => () => Manager.StartLevel(LevelTypes.Main, 0, ""),
            _ => () => Manager.StartNewEndless(DifficultyTypes.Normal, won.GenerationRule, won.Biome.Value),
        };
        leave();
        Game.StepUntil(() => Manager.Session.Value != won && !LoadingManager.Instance.InProgress.Value);
        Game.Play(2);
        Coins.ShouldBe(won.RewardData.Soft);

        // Starting the same level again brings back a session already marked as rewarded, and
        // leaving it must not raise the coins a second time.
        new Player(Game).StartLevel(LevelTypes.Main, 0);
        Session.IsRewardReceived.Value.ShouldBeTrue();
        Manager.ExitToMainMenu("");
        Game.Play(5);
        Coins.ShouldBe(won.RewardData.Soft);
    }

    [Theory]
    [InlineData("Menu")]
    [InlineData("Restart", "Yes")]
    public void Who_leaves_while_the_winning_stars_fly_sees_the_results_first(params string[] taps)
    {
        Session won = Session;
        Game.Tap("pause");
        Game.Play(Moment);
        foreach (string tap in taps)
        {
            // The score is added just before the last tap, the one that leaves: before "Menu" in
            // the first row, before "Yes" in the second. The stars are therefore still in flight
            // at that moment.
            if (tap == taps[^1])
                Manager.AddScoreInVpPos(new Vector2(0.5f), won.ScoreToWin);
            Game.Tap(tap);
            Game.Play(Moment);
        }

        Game.Play(6);
        (Manager.GameState.Value, Manager.Session.Value).ShouldBe((GameStates.LevelResults, won));
        Open.ShouldBeEmpty();
    }
}
