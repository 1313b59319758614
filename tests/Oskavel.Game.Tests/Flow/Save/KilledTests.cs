/*
 * Checks what a player finds after the process has ended at an awkward moment: the land, the pay
 * for a level and the way to its results. The tests play a KillableGame, copy its store with
 * LeaveBehind while it still runs, and then either look into the copy with Read or Describe, or
 * start another run on it with After. A run that is started on a copy owns that folder and deletes
 * it in Dispose, while a copy that is merely looked into has to be deleted by the test.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Tests.Flow.Save;

public sealed class KilledTests
{
    /// <summary>
    /// Plays and saves by chance, and kills the process at some moment: between two frames, while a tile is tried, in the middle
    /// of a placement or of a save. What is there afterwards was there before, and is no older than the last save.
    /// </summary>
    [Fact]
    public void A_level_goes_on_as_it_was_whenever_the_process_is_killed()
    {
        // The copy is compared at every kill, but only kills 0, 10, 20 and so on up to 90 go on
        // with a new run, which makes ten starts.
        const int Kills = 100, KillsToOneStart = 10;
        // The fixed seed repeats the same sequence of moves, so the kill number in a failure
        // message can be reproduced.
        var random = new Random(5);
        KillableGame run = KillableGame.InEndlessLand();
        // States that a kill may leave behind, oldest first. The variable saved is the index of
        // the oldest one that is still acceptable, so it has to start again at 0 whenever this
        // list does.
        List<string> moments = [run.Describe()];
        int saved = 0;
        for (int kill = 0; kill < Kills; kill++)
        {
            DirectoryInfo? left = null;
            for (int i = random.Next(4); i > 0; i--)
            {
                run.Play(run.Place);
                // A placement uses up a tile. Giving one back keeps the land from running dry over
                // the many turns.
                run.Session.ChangeResource(SessionResourceTypes.Tiles, 1);
                moments.Add(run.Describe());
            }

            // Next(6) gives 0 to 5, and 5 has no case: then the process is killed between two
            // frames with nothing special going on.
            switch (random.Next(6))
            {
                case 0:
                    // Losing the focus has to store the game, so from here on a copy that holds an
                    // older moment is a failure.
                    run.Game.Runtime.Events.Focus(false);
                    run.Game.Runtime.Events.Focus(true);
                    saved = moments.Count - 1;
                    break;
                case 1:
                    // The tile is only tried, not confirmed, when the pause stores the game. The
                    // copy must therefore match the last moment in the list, which doesn't know
                    // that tile.
                    run.Play(run.Put);
                    run.Game.Runtime.Events.Pause(true);
                    run.Game.Runtime.Events.Pause(false);
                    saved = moments.Count - 1;
                    run.Play(run.Manager.CancelGameHexManipulation);
                    break;
                case 2:
                    KillAt(run.Board.OnGameHexPlacedAsObservable(), run.Place);
                    break;
                case 3:
                    KillAt(run.Manager.OnTurnCompleteAsObservable(), run.Place);
                    break;
                case 4:
                    KillAt(run.Saves.OnSessionSavedAsObservable(), run.Saves.SaveProgress);
                    break;
            }

            // KillAt may have taken the copy already, in the middle of an action. Only the other
            // cases are copied here.
            left ??= run.LeaveBehind();
            // A state that was never recorded gives -1 and fails, as saved is at least 0. The last
            // index matters because equal states repeat: after a kill without a placement the list
            // is [A, A], and with saved = 1 the first index, 0, would fail wrongly.
            int now = moments.LastIndexOf(run.Describe(left));
            now.ShouldBeGreaterThanOrEqualTo(saved, $"kill {kill}");
            if (kill % KillsToOneStart == 0)
            {
                // Dispose deletes only the folder of the old run. The copy passes to the new run,
                // so it isn't deleted here.
                run.Dispose();
                run = KillableGame.After(left);
                run.Describe().ShouldBe(moments[now]);
                moments = [moments[now]];
                saved = 0;
            }
            else
            {
                left.Delete(recursive: true);
                // KillAt lets its action finish after the copy was taken, so the run may be a turn
                // further than the list. Without this entry the next copy could hold an unknown
                // state.
                moments.Add(run.Describe());
            }

            void KillAt<T>(Observable<T> moment, Action action)
            {
                using IDisposable killer = moment.Subscribe(_ => left ??= run.LeaveBehind());
                // The action runs inside a frame and goes on to its end, but the subscription
                // keeps just the copy of the first event. The check for null makes sure that the
                // event came at all.
                run.Play(action);
                left.ShouldNotBeNull();
            }
        }

        run.Dispose();
    }

    /// <summary>Otherwise the level would pay again, or have paid nothing.</summary>
    [Fact]
    public void What_a_level_pays_is_there_exactly_when_the_level_knows()
    {
        using KillableGame run = KillableGame.InEndlessLand();
        // Stores turn 0, so that the first copies have a state from before the payment to show.
        run.Saves.SaveProgress();
        run.Play(run.Place);
        run.World.Require<MonetizationManager>().AddResourceWithMovingPoints(GameResourceTypes.Soft, 10, new Vector2(0.5f), "test");

        List<(int Turn, int Soft)> left = [];
        // An empty list yields the default (0, 0), so the loop starts, and it ends with the first
        // copy that holds the coins.
        TestGame.RepeatUntil(() => left.LastOrDefault().Soft >= 10, () =>
        {
            run.Saves.FinishWriting(); // However slow the worker thread is, a save that was begun is stored in the next frames.
            run.Game.Step(4);
            DirectoryInfo folder = run.LeaveBehind();
            left.Add(run.Read(folder, static (store, saved) => (saved.Turn, store.GetInt(nameof(GameResourceTypes.Soft)))));
            folder.Delete(recursive: true);
        }, limit: 100);

        // A copy with (1, 0) would have lost the pay, and one with (0, 10) would let the player
        // earn it again.
        left.Distinct().ShouldBe([(0, 0), (1, 10)]);
    }

    [Fact]
    public void What_a_level_pays_while_the_player_leaves_it_is_not_paid_again()
    {
        using KillableGame run = KillableGame.InEndlessLand();
        string guid = run.Session.Guid;
        run.Manager.ExitToMainMenu("");
        // The exit has been asked for, but the tile is placed before the menu is reached. Both the
        // turn and its coins still have to be stored.
        run.Play(run.Place);
        run.World.Require<MonetizationManager>().AddResourceWithMovingPoints(GameResourceTypes.Soft, 10, new Vector2(0.5f), "test");
        run.Game.Play(10);

        run.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(10);
        run.Saves.LoadSessionByGuid(guid)!.Turn.ShouldBe(1);
    }

    [Theory]
    [InlineData(GameStates.LevelEnd)]
    [InlineData(GameStates.LevelResults)]
    public void A_win_that_has_not_paid_shows_its_results_at_the_next_start_and_pays_once(GameStates killedIn)
    {
        // Both values outlive the run they come from: the copy lies in a folder of its own, and
        // the reward is compared two starts later.
        DirectoryInfo left;
        int reward;
        using (var won = new KillableGame())
        {
            won.Play(() => won.Session.SetComplete(isWin: true));
            won.Game.StepUntil(() => won.Manager.GameState.Value == killedIn, seconds: 0.25f);
            (reward, left) = (won.Session.RewardData.Soft, won.LeaveBehind());
        }

        using (KillableGame resumed = KillableGame.After(left))
        {
            resumed.World.Require<GameScreen>().Object.GetAllInChildren<Group>()
                .ShouldNotContain(counter => counter.Alpha > 0 && counter.Alpha < 1, "counters of a level that isn't played fade");
            resumed.Game.Play(6);
            resumed.Game.Tap("Take it");
            // The copy is taken right after the tap, long before any coins could have finished
            // flying, yet the last run must find them paid.
            resumed.Game.Step();
            left = resumed.LeaveBehind();
        }

        using KillableGame paid = KillableGame.After(left);
        (paid.Manager.GameState.Value, GameModel.Progress, GameModel.AmountOf(GameResourceTypes.Soft)).ShouldBe((GameStates.MainMenu, 1, reward));
    }

    [Fact]
    public void A_win_that_has_not_paid_opens_on_a_land_without_free_slots()
    {
        DirectoryInfo left;
        using (var won = new KillableGame())
        {
            won.Play(won.Place);
            won.Play(() => won.Session.SetComplete(isWin: true));
            left = won.LeaveBehind();
        }

        using (var game = new TestGame())
        {
            World world = game.StartGame(new StartConditions { DataFolder = left.FullName });
            // Waits for the loading screen to come and then to go. With the second wait alone the
            // test could pass before the screen was up. StartGame is used directly, so that the
            // board can be looked at in just this moment.
            game.StepUntilInRealTime(() => LoadingManager.Instance.HidesGame);
            game.StepUntilInRealTime(() => !LoadingManager.Instance.HidesGame);
            world.Require<GameManager>().GameState.Value.ShouldBe(GameStates.LevelStart);
            GridBehaviour board = world.Require<GridBehaviour>();
            board.BoundHexes.ShouldNotBeEmpty();
            board.HasWhereToPlaceTile().ShouldBeFalse();
        }

        // No KillableGame has taken over this copy, so the test deletes it, after the game that
        // used it has been disposed.
        left.Delete(recursive: true);
    }

    [Fact]
    public void A_win_that_has_not_paid_fills_the_bag_of_coins_once()
    {
        DirectoryInfo left;
        using (var won = new KillableGame())
        {
            won.Play(() => won.Session.SetComplete(isWin: true));
            GameModel.GetIntParam(GameKeys.Monetization.SoftBagCharge, 0).Value.ShouldBeGreaterThan(0);
            // Emptying the bag makes a second filling visible: anything above 0 after the restart
            // would come from there.
            GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 0);
            won.Game.Play(6);
            left = won.LeaveBehind();
        }

        using KillableGame resumed = KillableGame.After(left);
        resumed.Game.StepUntil(() => resumed.Manager.GameState.Value == GameStates.LevelResults, seconds: 0.25f);
        GameModel.GetIntParam(GameKeys.Monetization.SoftBagCharge, 0).Value.ShouldBe(0);
    }

    [Fact]
    public void The_level_after_a_resumed_one_begins_in_the_middle_of_the_view()
    {
        const int WithStonesFarFromTheMiddle = 48;
        DirectoryInfo left;
        using (var run = new KillableGame())
        {
            StartLevel(run, WithStonesFarFromTheMiddle);
            run.Play(run.Saves.SaveProgress);
            left = run.LeaveBehind();
        }

        using KillableGame resumed = KillableGame.After(left);
        // Makes sure that the far-off level was really resumed; otherwise the focus below would
        // prove nothing.
        resumed.Session.Id.ShouldBe(WithStonesFarFromTheMiddle);
        StartLevel(resumed, 5);
        resumed.Manager.FocusPosition.Value.ShouldBe(Vector3.Zero);

        static void StartLevel(KillableGame run, int id)
        {
            run.Manager.StartLevel(LevelTypes.Main, id, "");
            // The state alone isn't enough, since it can still be that of the level before. The id
            // shows that the new one has begun.
            run.Game.StepUntilInRealTime(() => run.Session.Id == id && run.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        }
    }

    /// <summary>An update may give a level another board, rule or goal. Whoever is in the middle of it finds the land as it was.</summary>
    [Theory]
    [InlineData("""{"PredefineId": "Brambles"}""")]
    [InlineData("""{"RegionsId": "MorningMist"}""")]
    [InlineData("""{"LevelRulesData": [{"Type": "RotationBlockBooster", "UsedCount": 30}]}""")]
    [InlineData("{}")]
    public void A_land_in_progress_goes_on_as_it_began_when_its_level_has_changed(string former)
    {
        const int Level = 90;
        DirectoryInfo left;
        string before;
        using (var run = new KillableGame(store => store.SetInt(GameKeys.Progress, Level), asShipped: true, settings: "\"game_feature_tutorial_enabled\": 0"))
        {
            LevelsConfiguration levels = ConfigAssets.Get<LevelsManagerConfig>().Configuration;
            // The former text sets just what differs. The odd score of 123 shows in the comparison
            // whether the goal is still the one the land began with, and the sector variants are
            // borrowed from the first level.
            LevelConfiguration changed = Json.Read<LevelConfiguration>(former)!;
            (changed.LevelId, changed.ScoreToWin, changed.SectorVariantsInRange) = (Level, 123, levels.LevelsConfigurations![0].SectorVariantsInRange);
            // Only this run gets the added configuration. The second one starts without it, as
            // after an update.
            levels.LevelsConfigurations.Add(changed);
            run.Manager.StartLevel(LevelTypes.Main, Level, "");
            // The pattern also copes with a session that is still null, where reading Id directly
            // would throw.
            run.Game.StepUntilInRealTime(() => run.Session is { Id: Level } && run.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
            run.Game.Play(6);
            run.Play(run.Place);
            run.Saves.SaveProgress();
            (before, left) = (Describe(run), run.LeaveBehind());
        }

        using KillableGame updated = KillableGame.After(left, asShipped: true);
        Describe(updated).ShouldBe(before);
        updated.Play(updated.Place);
        updated.Session.Turn.Value.ShouldBe(2);

        // Adds what the description of the run leaves out and a changed level could alter: score
        // to win, rule, used bonuses and goals.
        static string Describe(KillableGame run) => Json.Write((
            run.Describe(), run.Session.ScoreToWin, run.Session.GenerationRule,
            run.World.Require<BonusManager>().UsedBonuses, run.World.Require<GoalsManager>().Goals.Select(goal => (goal.GoalType, goal.CurrentProgress.Value, goal.TargetProgress))));
    }

    [Fact]
    public void A_level_that_fails_to_load_leads_to_the_map_and_is_won_once_it_loads_again()
    {
        var run = new KillableGame();
        // The points are still on their way when the game is saved, so the win is in the store but
        // has not been counted in Progress.
        run.Play(() => run.Manager.AddScoreInWorldPos(Vector3.Zero, run.Session.ScoreToWin));
        run.Saves.SaveProgress();
        DirectoryInfo left = run.LeaveBehind();
        run.Dispose();

        run = KillableGame.After(left, prepare: static _ =>
        {
            // The hook ignores the preferences. It is used because it runs before the level is
            // loaded.
            World world = Runtime.Current.World;
            // The manager can be found only after its scene has loaded, hence the subscription
            // within a subscription. For a scene without it Find gives null and nothing happens.
            world.SceneLoaded += _ => world.Find<GameManager>()?.OnSessionPreparingAsObservable().Subscribe(_ => throw new InvalidOperationException("A fault"));
        });
        (run.Manager.GameState.Value, GameModel.Progress).ShouldBe((GameStates.MainMenu, 0));
        run.Game.ExpectErrors("A fault");
        left = run.LeaveBehind();
        run.Dispose();

        using KillableGame next = KillableGame.After(left);
        // The failed start must have kept the record of the level, or there would be nothing to
        // continue and to win.
        next.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        next.Game.StepUntilInRealTime(() => GameModel.Progress == 1, seconds: 0.25f);
    }

    [Fact]
    public void A_won_level_has_paid_exactly_when_it_says_so()
    {
        using var run = new KillableGame();
        run.Play(() => run.Session.SetComplete(isWin: true));
        run.Game.Play(6);
        int reward = run.Session.RewardData.Soft;

        List<(bool IsPaid, int Soft)> left = [];
        while (left.Count < 30)
        {
            // The tap waits for the first copy, so that the list surely begins with an unpaid
            // state. The other 29 copies, four frames apart, cover the payment.
            if (left.Count == 1)
                run.Game.Tap("Take it");
            run.Game.Step(4);
            DirectoryInfo folder = run.LeaveBehind();
            left.Add(run.Read(folder, static (store, _) =>
                (store.GetInt(Level.GetLevelRewardKey(LevelTypes.Main, 0)) > 0, store.GetInt(nameof(GameResourceTypes.Soft)))));
            folder.Delete(recursive: true);
        }

        left.Distinct().ShouldBe([(false, 0), (true, reward)]);
    }
}
