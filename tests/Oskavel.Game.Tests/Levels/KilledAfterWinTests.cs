/*
 * Plays through a win in several KillableGame runs, where LeaveBehind ends one and After starts
 * the next on the folder it left. Each run is cut off at a chosen moment: in the end states, while
 * the biome popup is open, or after the saved game was dropped. The later runs must then deliver
 * the popup, chest or coins from what was stored.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.Levels;

/// <summary>What a win brings still comes, and only once, when the program is killed before the player has got it.</summary>
public sealed class KilledAfterWinTests
{
    /// <summary>
    /// Stored as the progress, so that winning this level is the step that opens the next biome.
    /// </summary>
    private const int LastLevelOfFirstBiome = 4;

    [Theory]
    [InlineData(GameStates.LevelEnd)]
    [InlineData(GameStates.LevelResults)]
    public void A_new_biome_and_its_chest_come_on_the_map_of_the_next_run_and_not_again(GameStates killedIn)
    {
        DirectoryInfo afterWin, whileShown;
        using (var first = new KillableGame(
            store => store.SetInt(GameKeys.Progress, LastLevelOfFirstBiome), asShipped: true, settings: "\"game_feature_tutorial_enabled\": 0"))
        {
            new Player(first.Game).StartLevel(LevelTypes.Main, LastLevelOfFirstBiome, seconds: 0.1f);
            first.Play(() => first.Session.SetComplete(isWin: true));
            // Steps of 0.1 seconds let the run stop inside the wanted state before the flow moves
            // on.
            first.Game.StepUntil(() => first.Manager.GameState.Value == killedIn, seconds: 0.1f);
            afterWin = first.LeaveBehind();
        }

        using (KillableGame second = KillableGame.After(afterWin, asShipped: true))
        {
            // Whichever state the first run was killed in, the second has to arrive at the results
            // without being told to.
            second.Game.StepUntil(() => second.Manager.GameState.Value == GameStates.LevelResults, seconds: 0.1f);
            second.Game.Play(1);
            second.Game.Tap("Take it");
            second.Manager.ExitToMainMenu("");
            second.Game.StepUntil(() => second.World.Find<BiomeUnlockPopup>() != null, seconds: 0.1f);
            second.Game.Play(1);
            // Killed with the popup still open and not dismissed. Having been shown is enough for
            // it not to return.
            whileShown = second.LeaveBehind();
        }

        using KillableGame third = KillableGame.After(whileShown, asShipped: true);
        // Three seconds of play give a second popup the time to appear before its absence is
        // checked.
        third.Game.Step(30, 0.1f);
        third.World.Find<BiomeUnlockPopup>().ShouldBeNull();
        third.Store.GetInt(ChestManager.SaveKey(ChestPlacement.Biome)).ShouldBe(1);
    }

    [Fact]
    public void A_bonus_level_can_be_continued_to_collect_the_coins_that_it_promised()
    {
        DirectoryInfo afterWin;
        using (var first = new KillableGame(store => store.SetInt(GameKeys.Progress, 23)))
        {
            new Player(first.Game).StartLevel(LevelTypes.Bonus, 0, seconds: 0.1f);
            // The change is the difference to 1, so a count of 10 is changed by -9 and the tile
            // placed next is the last.
            first.Session.ChangeResource(SessionResourceTypes.Tiles, 1 - first.Session.GetResourceCount(SessionResourceTypes.Tiles));
            first.Place();
            first.Game.StepUntil(() => first.Manager.GameState.Value == GameStates.LevelResults, seconds: 0.1f);
            first.Play(first.Saves.ForgotCurrentGame); // Earlier releases let the player go to the map before the level had paid.
            afterWin = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(afterWin);
        second.Game.Step(30, 0.1f);
        Level level = second.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Bonus, 0)!;
        second.World.Require<PopupManager>().Open<StartLevelPopupBase, StartLevelPopupArgs>(StartLevelPopupArgs.Of(level, second.Saves));
        second.Game.Play(1);
        second.Game.Tap("Continue");
        second.Game.Step(80, 0.1f);
        second.Game.Tap("End level");
        second.Game.StepUntil(() => second.Manager.GameState.Value == GameStates.LevelResults, seconds: 0.1f);
        second.Game.Play(1);
        second.Game.Tap("Take it");
        second.Game.Play(4);
        // Guards the comparison below, which would also hold for a reward of zero that was never
        // paid.
        level.Data.SoftReward.ShouldBePositive();
        // Equality rules out a reward paid twice as well as one that is missing.
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(level.Data.SoftReward);
    }
}
