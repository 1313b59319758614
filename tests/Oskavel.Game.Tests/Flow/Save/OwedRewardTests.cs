/*
 * Ends the program between the moment something is earned and the moment the player has it, and
 * checks that it comes exactly once afterwards. It covers the rewards of the score bar, landmarks,
 * chests, collections, the pay for a win and tiles that were bought. Tests that need several
 * starts keep the current run in a variable, replace it through Restart and dispose the last one
 * in a finally block. InLevelWithLandmark and ReachLandmark bring a level to the point just before
 * a landmark is offered, and Reveal reads what a chest shows.
 */
using Oskavel.Engine.Input;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Lessons;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>What the player has earned, but not been given yet when the program was closed.</summary>
public sealed class OwedRewardTests
{
    /// <summary>
    /// The first level has a landmark among the rewards of its score bar, the second is where the
    /// lesson about placing a production tile can be met.
    /// </summary>
    private const int LevelWithLandmark = 2, LevelWithWorkshops = 11;

    [Theory]
    [InlineData(0.05f, "runs onto the bar")]
    [InlineData(1, "has reached the target")]
    [InlineData(2.5f, "is paid")]
    public void A_target_of_the_score_bar_is_paid_once(float seconds, string moment)
    {
        using KillableGame run = KillableGame.InEndlessLand();
        // Reward and tiles are read before any stars are added, because the bar moves on to its
        // next reward after paying.
        RewardScoreItem reward = run.World.Require<ScoreManager>().CurrentReward.Value!;
        int tiles = run.Session.GetResourceCount(SessionResourceTypes.Tiles);
        // Stops one star short and lets the bar catch up, so that the seconds of the row are
        // counted from the crossing. The two stars after that lead one past the target.
        run.Session.ChangeResource(SessionResourceTypes.Stars, reward.TargetScore - 1);
        run.Game.Play(2);
        run.Session.ChangeResource(SessionResourceTypes.Stars, 2);
        run.Game.Play(seconds);
        run.Game.Runtime.Events.Quit();

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        next.Game.Play(6);
        next.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + reward.Amount, moment);
    }

    [Theory]
    [InlineData(0, "run onto the bar")]
    [InlineData(0.7f, "have reached the target")]
    [InlineData(5, "have been paid for")]
    public void Coins_that_the_stars_have_reached_are_there_once_when_the_level_is_won(float secondsBefore, string moment)
    {
        // The numbers belong together: this level has a target of 35 stars that pays 15 coins, and
        // the wait below depends on it.
        const int LevelWithCoins = 3, Target = 35, Coins = 15;
        using var run = new KillableGame(static store => store.SetInt(GameKeys.Progress, LevelWithCoins));
        new Player(run.Game).StartLevel(LevelTypes.Main, LevelWithCoins);
        var bar = run.World.Require<ScoreManager>();
        run.Session.SetResource(SessionResourceTypes.Stars, Target - 1);
        // The bar first has to pass any earlier targets. Going on before it stands at 34 with this
        // reward next would test some other reward.
        run.Game.StepUntil(() => bar.CurrentReward.Value is { Type: ScoreRewardTypes.Soft, TargetScore: Target, Amount: Coins } && bar.Score.Value == Target - 1);
        run.Session.SetResource(SessionResourceTypes.Stars, Target + 1);
        run.Game.Play(secondsBefore);
        run.Play(() => run.Session.SetComplete(isWin: true));
        // Taken right after the win, while the run itself plays on. Both the run and the copy must
        // end with 15 coins, however far the payment had come.
        DirectoryInfo left = run.LeaveBehind();
        run.Game.Play(2);
        // GameModel is static, so this run is checked before the next one is started.
        GameModel.AmountOf(GameResourceTypes.Soft).ShouldBe(Coins, moment);

        using KillableGame next = KillableGame.After(left);
        next.Game.Play(2);
        GameModel.AmountOf(GameResourceTypes.Soft).ShouldBe(Coins, moment);
    }

    [Theory]
    [InlineData(0, "run onto the bar")]
    [InlineData(0.7f, "have reached the target")]
    [InlineData(5, "have been paid for")]
    public void Tiles_that_the_stars_have_reached_are_there_once_for_who_builds_on_after_the_win(float secondsBefore, string moment)
    {
        using KillableGame run = new();
        RewardScoreItem reward = run.World.Require<ScoreManager>().CurrentReward.Value!;
        // The tiles are compared below, which means something only if the first target of the bar
        // pays tiles.
        reward.Type.ShouldBe(ScoreRewardTypes.Tiles);
        int tiles = run.Session.GetResourceCount(SessionResourceTypes.Tiles);
        run.Session.SetResource(SessionResourceTypes.Stars, reward.TargetScore);
        run.Game.Play(secondsBefore);
        run.Play(() => run.Session.SetComplete(isWin: true));
        // The winner could go on building, so the tiles must have arrived by now, and the kill
        // comes only after that.
        run.Game.Play(6);
        run.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + reward.Amount, moment);

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        next.Game.Play(6);
        next.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + reward.Amount, moment);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_landmark_is_offered_again_only_if_it_was_not_taken(bool isTaken)
    {
        using KillableGame run = InLevelWithLandmark();
        // Each pass lifts the stars to the next target and gives the bar time to pay. The loop
        // ends when the landmark is offered, or when the bar has no more rewards.
        while (run.World.Require<ScoreManager>().CurrentReward.Value is { } reward && run.World.Find<UniqueTilesUnlockPopup>() == null)
        {
            run.Session.SetResource(SessionResourceTypes.Stars, reward.TargetScore);
            run.Game.Play(6);
        }

        if (isTaken)
            run.Game.Tap("Take it");
        run.Game.Step();
        run.Game.Runtime.Events.Quit();

        using KillableGame next = KillableGame.After(run.LeaveBehind(), asShipped: true);
        next.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        next.Game.Play(6);
        (next.World.Find<UniqueTilesUnlockPopup>() == null).ShouldBe(isTaken);
        // A landmark that was taken lies in the hand as one unique tile. Otherwise the hand has
        // none and the popup is open again.
        next.Hand.Tiles.Count(static tile => tile.TileType == CoverRarityTypes.Unique).ShouldBe(isTaken ? 1 : 0);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.2f)]
    [InlineData(1.6f)]
    public void Who_goes_to_the_menu_while_a_landmark_is_on_its_way_is_offered_it_on_coming_back(float secondsAfterTarget)
    {
        using KillableGame run = InLevelWithLandmark();
        // Returns in the moment the bar reaches the target, so the seconds of the row say how far
        // the landmark has come on its way to the popup.
        ReachLandmark(run);
        run.Game.Play(secondsAfterTarget);
        run.Manager.ExitToMainMenu("");
        run.Game.Play(5);
        run.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        // The menu is no place for the offer. It has to wait for the level it belongs to.
        run.World.Find<UniqueTilesUnlockPopup>().ShouldBeNull();

        // Continues the stored level instead of beginning it anew, as only that one owes the
        // landmark.
        run.Manager.StartLevel(LevelTypes.Main, LevelWithLandmark, "", isContinue: true);
        run.Game.StepUntil(() => run.World.Find<UniqueTilesUnlockPopup>() != null);
    }

    [Theory]
    [InlineData(0, "map")]
    [InlineData(1.5f, "map")]
    [InlineData(2.5f, "next run")]
    [InlineData(5, "next run")]
    [InlineData(5, "results")]
    [InlineData(0, "same level")]
    [InlineData(1.5f, "next level")]
    public void A_landmark_that_is_reached_while_the_level_is_being_won_is_offered_in_the_next_calm_moment_and_once(float secondsBefore, string where)
    {
        // Can't be a using variable, because Restart replaces it. The finally block disposes
        // whichever run is the last.
        KillableGame run = InLevelWithLandmark();
        try
        {
            ReachLandmark(run);
            run.Game.Play(secondsBefore);
            run.Play(() => run.Session.SetComplete(isWin: true));
            run.Game.StepUntil(() => run.Manager.GameState.Value == GameStates.LevelResults);
            run.Game.Play(2);
            // The case of results has no branch here: the player stays, and the offer has to come
            // over the results.
            if (where == "same level")
                run.Manager.SetGameState(GameStates.Game);
            else if (where == "next level")
                run.Manager.StartLevel(LevelTypes.Main, LevelWithLandmark + 1, "");
            else if (where == "map")
                run.Manager.ExitToMainMenu("");
            else if (where == "next run")
                run = Restart(run);

            run.Game.StepUntil(() => run.World.Find<UniqueTilesUnlockPopup>() != null);
            // An offer that was seen but not answered must come again after a kill. Restart leaves
            // the results for the map, so the case that tests the results is left out.
            if (where != "results")
                run = Restart(run);
            run.Game.StepUntil(() => run.World.Find<UniqueTilesUnlockPopup>() != null);
            run.Game.Play(1);
            // The results have a button of the same name, so the one to tap is looked up inside
            // the popup.
            run.Game.Tap(run.World.Require<UniqueTilesUnlockPopup>().Object.GetAllInChildren<Button>().Find(static button => button.Object.Name == "Take it")!.Node);
            run.Game.Play(4);
            run.World.Find<UniqueTilesUnlockPopup>().ShouldBeNull();
            // Counts the landmarks received: a second offer that was accepted as well would make
            // it 2.
            GameModel.GetIntParam(GameKeys.Unique.UnlockedTilesCounter, 0).Value.ShouldBe(1);
            run = Restart(run);
            run.Game.Play(4);
            run.World.Find<UniqueTilesUnlockPopup>().ShouldBeNull();
        }
        finally
        {
            run.Dispose();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_chest_of_a_level_that_is_left_before_its_results_comes_on_the_map_and_once(bool isKilled)
    {
        const int LevelWithChest = 14;
        KillableGame run = new(static store => store.SetInt(GameKeys.Progress, LevelWithChest), asShipped: true);
        try
        {
            run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
            new Player(run.Game).StartLevel(LevelTypes.Main, LevelWithChest);
            run.Play(() => run.Session.SetComplete(isWin: true));
            // One second is too short for the results to appear, so the level is left with its
            // chest still owed.
            run.Game.Play(1);
            run.Manager.ExitToMainMenu("");
            run.Game.StepUntil(() => run.Manager.GameState.Value == GameStates.MainMenu);
            if (isKilled)
                run = Restart(run);

            run.Game.StepUntil(() => run.World.Find<ChestPopup>() != null);
            // Read when the popup appears, before anything is revealed. That it is unchanged at
            // the end shows that the coins of the chest were given before the reveal, and not
            // again after a restart.
            int coins = GameModel.AmountOf(GameResourceTypes.Soft);
            // Killed with the popup open, so the chest has to be shown once more before it can be
            // closed.
            run = Restart(run);
            Reveal(run);
            run.Game.Tap("Continue");
            run.Game.Play(1);
            run = Restart(run);
            run.Game.Play(4);
            run.World.Find<ChestPopup>().ShouldBeNull("What it held has been shown again.");
            GameModel.AmountOf(GameResourceTypes.Soft).ShouldBe(coins);
            // One chest was opened in spite of three or four starts.
            run.Store.GetInt(ChestManager.SaveKey(ChestPlacement.Level)).ShouldBe(1);
            run.World.Require<LevelsManager>().GetChestReceived(LevelTypes.Main, LevelWithChest).ShouldBeTrue();
        }
        finally
        {
            run.Dispose();
        }
    }

    [Fact]
    public void A_chest_that_an_older_release_owes_comes_as_well()
    {
        using var run = new KillableGame(
            static store =>
            {
                store.SetInt(GameKeys.Progress, 15);
                // The list as such a release stored it: the entry names a level instead of a
                // chest, leaves the landmark empty and has the level type as a number.
                store.SetText("OwedRewards", $$"""[{"Landmark":"","LevelType":{{(int)LevelTypes.Main}},"LevelId":14}]""");
            },
            asShipped: true);
        run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        run.Game.StepUntil(() => run.World.Find<ChestPopup>() != null);
    }

    [Theory]
    [InlineData(ChestPlacement.Biome, false)]
    [InlineData(ChestPlacement.CommonX1, true)]
    public void Who_closes_the_window_while_a_chest_opens_sees_what_it_held_at_each_start_until_the_popup_is_closed(ChestPlacement placement, bool isKilled)
    {
        KillableGame run = new(static store => store.SetInt(GameKeys.Progress, 14), asShipped: true);
        try
        {
            run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
            run.Play(() => run.World.Require<ChestManager>().OpenChest(placement));
            (string shown, int coins) = (Reveal(run), GameModel.AmountOf(GameResourceTypes.Soft));
            // The run above was the first start. The second and third must show the same cards and
            // leave the coins alone, as nobody has tapped Continue yet.
            for (int start = 2; start <= 3; start++)
            {
                // Closing the window tells the game that it ends, a kill doesn't. Neither may lose
                // what the chest held.
                if (!isKilled)
                    run.Game.Runtime.Events.Quit();
                run = Restart(run);
                (Reveal(run), GameModel.AmountOf(GameResourceTypes.Soft)).ShouldBe((shown, coins), $"start {start}");
            }

            // Only this tap settles the matter, so the start after it has to come without the
            // popup.
            run.Game.Tap("Continue");
            run.Game.Play(1);
            run = Restart(run);
            run.Game.Play(4);
            run.World.Find<ChestPopup>().ShouldBeNull();
            GameModel.AmountOf(GameResourceTypes.Soft).ShouldBe(coins);
        }
        finally
        {
            run.Dispose();
        }
    }

    [Fact]
    public void A_collection_that_is_complete_just_before_the_program_ends_is_shown_at_each_start_until_its_popup_is_closed()
    {
        KillableGame run = new(static store => store.SetInt(GameKeys.Progress, 14), asShipped: true);
        try
        {
            run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
            run.World.Require<ChestManager>().SetEnable(false, devLockState: true); // Landmarks come without chests too.
            // All landmarks that the collection requires are unlocked within one frame, which
            // completes it without playing for them.
            run.Play(() =>
            {
                foreach (string landmark in run.World.Require<CollectionsManager>().GetCollectionById("WildWest_1")!.RequiredUniqueIds)
                    GameModel.SetUnlock(landmark, UnlockState.Unlocked, "");
            });
            for (int start = 2; start <= 3; start++)
            {
                run = Restart(run);
                run.Game.StepUntil(() => run.World.Find<CollectionPopup>() != null);
                // Being on the screen for a second doesn't count as seen. Only closing the popup
                // does.
                run.Game.Play(1);
            }

            run.Game.Tap("Continue");
            run.Game.Play(1);
            run = Restart(run);
            run.Game.Play(4);
            run.World.Find<CollectionPopup>().ShouldBeNull();
        }
        finally
        {
            run.Dispose();
        }
    }

    [Fact]
    public void A_collection_that_a_win_completes_is_shown_on_the_map_and_not_over_the_finished_land()
    {
        using KillableGame run = InLevelWithLandmark();
        run.Play(() =>
        {
            // The win comes first and the collection is completed in the same frame, so its popup
            // is due when the level is already over.
            run.Session.SetComplete(isWin: true);
            foreach (string landmark in run.World.Require<CollectionsManager>().GetCollectionById("WildWest_1")!.RequiredUniqueIds)
                GameModel.SetUnlock(landmark, UnlockState.Unlocked, "");
        });
        run.Game.Play(6);
        // Six seconds lead to the results, and the popup must have held back until then.
        run.World.Find<CollectionPopup>().ShouldBeNull();
        run.Manager.ExitToMainMenu("");
        run.Game.StepUntil(() => run.World.Find<CollectionPopup>() != null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_level_without_tiles_or_the_offer_of_more_goes_on_only_while_the_score_bar_owes_some(bool isOwed)
    {
        using var run = new KillableGame(store => store.SetInt(GameKeys.Progress, 6));
        run.Manager.StartLevel(LevelTypes.Main, 6, "");
        run.Game.Play(6);
        // Uses up the offer of more tiles, so that the level can go on only with those from the
        // bar.
        run.Session.IncreaseContinuesCount();
        RewardScoreItem reward = run.World.Require<ScoreManager>().CurrentReward.Value!;
        reward.Type.ShouldBe(ScoreRewardTypes.Tiles);
        // With the exact target the bar owes its tiles. With one point less it owes nothing, and
        // the level is lost.
        run.Manager.AddScoreInWorldPos(default, reward.TargetScore - (isOwed ? 0 : 1));
        // Set after the points were added, so the level is saved without any tile while the reward
        // is still on its way.
        run.Session.SetResource(SessionResourceTypes.Tiles, 0);
        run.Saves.SaveProgress();

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        (next.Saves.GetLevelSaveEntry(LevelTypes.Main, 6) != null).ShouldBe(isOwed);
        next.Game.Play(6);
        next.Manager.GameState.Value.ShouldBe(isOwed ? GameStates.Game : GameStates.MainMenu);
        if (isOwed)
        {
            // Starting from 0, the count must be just what the bar has paid. Twice the amount
            // would mean that it paid again.
            next.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(reward.Amount);
            next.Manager.IsReviveInProcess.ShouldBeFalse();
            next.Hand.GetCurrentTile().ShouldNotBeNull();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lesson_that_asks_for_a_tile_waits_for_those_that_the_score_bar_owes(bool isClosed)
    {
        KillableGame run = new(static store => store.SetInt(GameKeys.Progress, LevelWithWorkshops), asShipped: true);
        try
        {
            // All lessons but this one are marked as done, so no other can take its place.
            run.World.CompleteLessons(static step => step is not ProductionSimplePlacementTutorialStep);
            new Player(run.Game).StartLevel(LevelTypes.Main, LevelWithWorkshops);
            run.Play(run.Place);
            run.Hand.AddTileToHead(run.World.Require<ProductionSimpleManager>().GenerateForcedByCoverType(CoverTypes.Forest));
            // Added last, the common tile is at the head and is placed next. The production tile
            // becomes the current one only after that, which is when the lesson begins.
            run.Hand.AddTileToHead(run.Hand.Generator.GenerateCommon());
            run.Play(run.Place);
            new Newcomer(run.Game).ReadOn();
            run.Game.Play(2);
            // The premise of the test: the lesson has finished talking and waits for a tile to be
            // placed.
            Lesson().ShouldBeOfType<ProductionSimplePlacementTutorialStep>().CurrentTextBox!.WaitsForTap.ShouldBeFalse("it asks for the tile");

            RewardScoreItem reward = run.World.Require<ScoreManager>().CurrentReward.Value!;
            reward.Type.ShouldBe(ScoreRewardTypes.Tiles);
            run.Session.SetResource(SessionResourceTypes.Stars, reward.TargetScore);
            // The tile the lesson asks for is no longer there, and more are owed by the bar. The
            // lesson has to wait for them instead of being lost.
            run.Session.SetResource(SessionResourceTypes.Tiles, 0);
            if (isClosed)
            {
                run.Game.Runtime.Events.Quit();
                // Restart would switch the tutorial off, so the steps are written out here. The
                // copy comes before Dispose, which deletes the folder.
                DirectoryInfo left = run.LeaveBehind();
                run.Dispose();
                run = KillableGame.After(left, asShipped: true);
            }

            run.Game.StepUntil(() => run.Session.GetResourceCount(SessionResourceTypes.Tiles) == reward.Amount);
            run.Game.StepUntil(() => Lesson() is ProductionSimplePlacementTutorialStep);
        }
        finally
        {
            run.Dispose();
        }

        TutorialStep? Lesson() => run.World.Require<TutorialController>().CurrentStep.Value;
    }

    [Fact]
    public void A_won_level_that_has_not_paid_resumes_with_the_way_to_its_results_and_can_be_built_on_then()
    {
        using var run = new KillableGame();
        // A won level must be resumed even though it has no tiles to go on with.
        run.Session.SetResource(SessionResourceTypes.Tiles, 0);
        run.Play(() => run.Session.SetComplete(isWin: true));
        run.Game.Play(6);
        run.Manager.GameState.Value.ShouldBe(GameStates.LevelResults);
        run.Play(run.Saves.ForgotCurrentGame); // Earlier releases let the player go to the map before the level had paid.

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        // Continuing leads back to the land, from where the player can still end the level and
        // take the pay.
        GoOn(next);
        next.Manager.GameState.Value.ShouldBe(GameStates.Game);
        next.Game.Tap("End level");
        next.Game.Play(6);
        next.Game.Tap("Take it");
        next.Game.Play(3);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(next.Session.RewardData.Soft);
        // Without this the comparison above would also hold if both were 0.
        next.Session.RewardData.Soft.ShouldBeGreaterThan(0);
        next.Game.Runtime.Events.Quit();

        using KillableGame last = KillableGame.After(next.LeaveBehind());
        GoOn(last);
        last.Manager.GameState.Value.ShouldBe(GameStates.Game);
        // After the payment the same land can be built on, not a new one of the same level.
        last.Session.Guid.ShouldBe(run.Session.Guid);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void Who_closes_the_game_at_the_offer_of_more_tiles_is_offered_them_again_unless_they_were_declined(bool isEndless, bool isDeclined)
    {
        using KillableGame run = isEndless ? KillableGame.InEndlessLand() : new KillableGame(static store => store.SetInt(GameKeys.Progress, 1));
        if (!isEndless)
            new Player(run.Game).StartLevel(LevelTypes.Main, 1);
        // The last tile: placing it brings the offer, which the next lines make sure of.
        run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        run.Play(run.Place);
        run.Game.Play(1);
        run.Manager.IsReviveInProcess.ShouldBeTrue();
        // Closing with false is the answer no, after which the level is over. Leaving it open has
        // to bring the offer back.
        if (isDeclined)
            run.World.Require<LevelEndAdsPopup>().CloseWithResult(false);
        run.Game.Play(1);
        run.Game.Runtime.Events.Quit();

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        next.Game.Play(8);
        next.Manager.IsReviveInProcess.ShouldBe(!isDeclined);
        next.Manager.GameState.Value.ShouldBe(isDeclined ? GameStates.MainMenu : GameStates.Game);
    }

    [Theory]
    [InlineData(0.05f, "while the offer closes")]
    [InlineData(1, "while the tiles fly")]
    [InlineData(5, "when all is over")]
    public void Tiles_that_were_bought_to_go_on_are_there_once(float seconds, string moment)
    {
        using KillableGame run = KillableGame.InEndlessLand();
        // The offer can be paid for only from a certain continuation on. If that is the third, two
        // are counted as used, and the next is the first with a Buy button.
        int used = run.Manager.Config.BuyButtonActiveFromContinuation - 1;
        for (int i = 0; i < used; i++)
            run.Session.IncreaseContinuesCount();
        int tiles = run.Manager.Config.GetLevelEndTilesCount(used), cost = run.Manager.Config.GetLevelEndBuyCost(used);
        // One more than the price, so that exactly 1 is left if the tiles were paid for once.
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, cost + 1);
        run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        run.Play(run.Place);
        run.Game.Play(1);
        run.Game.Tap("Buy");
        run.Game.Play(seconds);
        run.Game.Runtime.Events.Quit();

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        next.Game.Play(3);
        GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value.ShouldBe(1);
        // The last tile was placed before, so the count starts at 0 and must equal the tiles
        // bought, wherever they were when the program closed.
        next.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles, moment);
        next.Session.ContinuesCount.ShouldBe(used + 1, moment);
    }

    /// <summary>
    /// The tutorial is off because its lessons would get in the way of stepping through the level.
    /// The caller owns the run and disposes it.
    /// </summary>
    private static KillableGame InLevelWithLandmark()
    {
        var run = new KillableGame(static store => store.SetInt(GameKeys.Progress, LevelWithLandmark), asShipped: true);
        run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        run.Manager.StartLevel(LevelTypes.Main, LevelWithLandmark, "");
        run.Game.StepUntilInRealTime(() => run.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        return run;
    }

    private static void ReachLandmark(KillableGame run)
    {
        var bar = run.World.Require<ScoreManager>();
        // Goes through the rewards before the landmark, each with time to be paid. A pattern that
        // fails on null also ends the loop when there are no more rewards, so the level must have
        // a landmark.
        while (bar.CurrentReward.Value is { Type: not ScoreRewardTypes.UniqTile } before)
        {
            run.Session.SetResource(SessionResourceTypes.Stars, before.TargetScore);
            run.Game.Play(4);
        }

        RewardScoreItem landmark = bar.CurrentReward.Value!;
        run.Session.SetResource(SessionResourceTypes.Stars, landmark.TargetScore);
        // Returns as soon as the bar shows the target, before the landmark is offered. Callers
        // count their seconds from here.
        run.Game.StepUntil(() => bar.Score.Value == landmark.TargetScore);
    }

    /// <summary>Waits for the end of a chest's reveal, and returns what its cards say.</summary>
    private static string Reveal(KillableGame run)
    {
        // A popup that is resumed may be at its end already and have Continue but no Skip.
        run.Game.StepUntil(() => IsSeen("Skip") || IsSeen("Continue"));
        // Struck in both cases. The popup has to stay open with Continue, since callers decide
        // when to close it.
        run.Game.Strike(Key.Escape);
        run.Game.StepUntil(() => IsSeen("Continue"));
        // The labels of all cards in one string, so that two reveals can be compared as a whole.
        return string.Join(", ", run.World.Require<ChestPopup>().Object.GetAllInChildren<DropBase>().SelectMany(static card => card.Object.GetAllInChildren<Label>()).Select(static label => label.Text));

        // Without a popup the expression is null, and the comparison with true turns that into
        // false.
        bool IsSeen(string button) => run.World.Find<ChestPopup>()?.Object.GetAllInChildren<Button>().Exists(found => found.Object.Name == button) == true;
    }

    /// <summary>Kills the game and starts it again. Results that haven't paid come first, and are left for the map.</summary>
    private static KillableGame Restart(KillableGame run)
    {
        // The copy has to be taken first, as Dispose deletes the folder of the old run. The next
        // run owns the copy.
        DirectoryInfo left = run.LeaveBehind();
        run.Dispose();
        KillableGame next = KillableGame.After(left, asShipped: true);
        next.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        next.Game.Play(1);
        // A win that hasn't paid resumes at its results, where the popups for the map don't come.
        // A run in another state is returned as it is.
        if (next.Manager.GameState.Value is GameStates.LevelEnd or GameStates.LevelResults)
            next.Manager.ExitToMainMenu("");
        return next;
    }

    private static void GoOn(KillableGame run)
    {
        run.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        // 15 seconds cover a resumed win as well, which first has to find its way back to the
        // land.
        run.Game.Play(15);
    }
}
