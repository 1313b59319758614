/*
 * Follows levels from launch to results, menu or failure, partly by touch through the Player and
 * partly by calling the GameManager directly. The constructor launches the game and steps until
 * the first level can be played, so each test begins in the state Game. Tests about order
 * subscribe to the manager's events, collect them as text in a list named told and compare the
 * whole list. The two layouts at the end are added to the manager to make the start of a level
 * fail or take time.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Shell.LoadingScreens;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>Levels from their start to their end.</summary>
public sealed class LevelTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Player _player;

    public LevelTests()
    {
        _player = new Player(_game);
        _game.Launch();
        // The GameManager may not exist in the first frames. Find then gives null, the comparison
        // is false and the stepping goes on.
        _player.StepUntil(() => _player.World.Find<GameManager>()?.GameState.Value == GameStates.Game);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_level_of_30_tiles_is_played_by_taps_alone()
    {
        Level first = _player.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 0)!;
        // Borrows biome and rule from the first level but sets its own limits: with 30 tiles the
        // 1000 stars stay out of reach, so the level ends by running out.
        var setup = new SessionSetup { Biome = first.Biome, GenerationRule = first.Data.GenRule, Tiles = 30, ScoreToWin = 1000 };
        _player.World.Require<ScoreManager>().SetEnable(false, devLockState: false); // It would give more tiles.
        Task start = _player.Manager.StartSession(setup, CancellationToken.None);
        // The start is stepped to its end instead of awaited, because the test itself has to move
        // the frames on.
        _player.StepUntil(() => start.IsCompleted);

        for (int turn = 1; turn <= 30; turn++)
        {
            // Taken before the placement, after which the hand has already moved on to the next
            // tile.
            HexCoverData tile = _player.Hand.GetCurrentTile()!;
            _player.PlaceWell();
            _player.Session.Turn.Value.ShouldBe(turn);
            _player.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(30 - turn);
            _player.Board.GetPlacedTilesCount().ShouldBe(turn);
            _player.Board.GameHexes.Values.Last().HexCoverData.ShouldBe(tile);
            // The hand stays at three tiles while enough remain. After turn 28 it holds 2, and
            // after turn 30 none.
            _player.Hand.Tiles.Count.ShouldBe(Math.Min(3, 30 - turn));
        }

        _player.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBeGreaterThan(30);
        _game.Play(4);
        _game.Tap("Decline");
        _player.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelResults);
        _player.Session.State.Value.ShouldBe(Session.States.Lose);
        GameModel.GetIntParam(GameKeys.GlobalLevel, 0).Value.ShouldBe(30);
        _game.Lines.ShouldNotContain(line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void The_tile_that_wins_is_placed_to_the_end_before_the_level_ends()
    {
        List<string> told = [];
        GameManager manager = _player.Manager;
        manager.OnCellPlacementConfirmedAsObservable().Subscribe(_ => told.Add("confirmed"));
        manager.OnLevelResultsAsObservable().Subscribe(session => told.Add($"won at turn {session.Turn.Value}"));
        // This first tile is placed before the subscription below exists, so the second one wins.
        // Its own "confirmed" is cleared from the list afterwards.
        _player.PlaceWell();
        // Supplies the winning stars in the middle of a placement, before it is confirmed. The
        // manager has to finish the placement first and only then end the level.
        _player.Board.OnGameHexPlacedAsObservable()
            .Subscribe(_ => _player.Session.SetResource(SessionResourceTypes.Stars, _player.Session.ScoreToWin));
        told.Clear();

        _player.PlaceWell();
        told.ShouldBe(["confirmed", "won at turn 2"]);
        manager.GameState.Value.ShouldBe(GameStates.LevelEnd);
        GameModel.GetIntParam(GameKeys.Progress, 0).Value.ShouldBe(1);
        // A tap on a slot beside the first tile must not start a new placement once the level has
        // ended.
        _player.Tap(HexCoord.Zero.Neighbor(3));
        _player.Pending.ShouldBeNull();

        _player.StepUntil(() => manager.GameState.Value == GameStates.LevelResults);
    }

    [Fact]
    public void A_tile_that_waits_when_the_winning_stars_land_is_taken_back()
    {
        _player.PlaceWell();
        // The stars are still flying when the next tile is put down, so that tile is waiting for
        // confirmation at the moment the win arrives. It must vanish without joining the board.
        _player.Manager.AddScoreInVpPos(new Vector2(0.5f), _player.Session.ScoreToWin);
        _player.Tap(HexCoord.Zero.Neighbor(3));
        _player.Pending.ShouldNotBeNull();

        _player.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelEnd);
        _player.Pending.ShouldBeNull();
        _player.Board.GameHexes.Count.ShouldBe(1);
    }

    [Fact]
    public void Tiles_that_still_fly_when_the_level_is_won_show_no_slots_around_the_finished_land()
    {
        _player.PlaceWell();
        _player.Manager.AddTilesInViewportPosToHead(new Vector2(0.5f), [_player.Hand.GetCurrentTile()!.CopyWithNewId()], "");
        _player.Session.SetComplete(isWin: true);
        // Checked without stepping a frame, while the granted tile is still on its way. Its
        // arrival in the hand mustn't have opened slots again.
        _player.Board.BoundHexes.Values.ShouldAllBe(slot => slot.State == BoundHex.States.Disabled);
    }

    [Fact]
    public void Of_two_starts_at_once_only_the_later_one_leads_to_a_level()
    {
        List<string> told = [];
        _player.Manager.OnSessionStartedAsObservable().Subscribe(session => told.Add($"{session.LevelType} {session.Id}"));
        _player.Manager.OnAfterGameStateChangedAsObservable().Subscribe(state => told.Add($"{state}"));
        // The second start comes one frame later and replaces the first. The list must then show a
        // single run through the states and no session for level 2.
        _player.Manager.StartLevel(LevelTypes.Main, 2, "");
        _game.Step();
        _player.Manager.StartLevel(LevelTypes.Main, 3, "");
        _game.Play(1);
        _player.Manager.GameState.Value.ShouldBe(GameStates.LevelDeconstruction);
        _player.StepUntil(() => _player.Manager.GameState.Value == GameStates.Game);
        _game.Play(3);

        told.ShouldBe(["LevelDeconstruction", "LevelStart", "Game", "Main 3"]);
        // A fresh board has one slot. More would be left over from the abandoned start or the
        // level before.
        _player.Board.BoundHexes.Count.ShouldBe(1);
    }

    [Fact]
    public void A_level_that_fails_to_start_leads_to_the_main_menu_and_is_logged_although_the_game_log_is_off()
    {
        GameDebug.LogsEnabled = false;
        Session before = _player.Session;
        _player.Manager.AddPredefineProcessor(new BrokenLayout());
        _player.Manager.StartLevel(LevelTypes.Main, 2, "");
        _player.StepUntil(() => _player.Manager.GameState.Value == GameStates.MainMenu);
        // Plays on after the menu is reached, so that a late remainder of the failed start would
        // show up in the checks below.
        _game.Play(5);

        _player.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        _player.Manager.Session.Value.ShouldBeNull();
        _player.Manager.GetSessionTurnCount().ShouldBe(-1);
        _player.Board.BoundHexes.ShouldBeEmpty();
        // The session from before the failure is no longer the current one, so a turn counted on
        // it must not change the saved progress.
        before.TurnInc();
        GameModel.GetIntParam(GameKeys.Progress, 0).Value.ShouldBe(0);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("This layout is broken.");
    }

    [Fact]
    public void A_part_that_fails_when_the_level_is_left_keeps_nobody_behind_the_loading_screen()
    {
        // Throws on each of these states. Starting level 1 passes LevelDeconstruction, and leaving
        // it passes LevelDeconstruction and MainMenu, which makes the three exceptions expected at
        // the end.
        _player.Manager.OnAfterGameStateChangedAsObservable()
            .Where(static state => state is GameStates.LevelDeconstruction or GameStates.MainMenu)
            .Subscribe(static _ => throw new InvalidOperationException("This part is broken."));
        _player.Manager.StartLevel(LevelTypes.Main, 1, "");
        _player.StepUntil(() => _player.Manager.GameState.Value == GameStates.Game && _player.Session.Id == 1);
        _player.Manager.ExitToMainMenu("");
        _game.Play(6);
        _player.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        // The loading camera being off shows that the loading screen has really gone, not just
        // that the state has changed.
        LoadingManager.Instance.Camera.Enabled.ShouldBeFalse();
        _game.TakeExceptions().Count.ShouldBe(3);
    }

    [Fact]
    public void The_loading_bar_is_full_once_the_map_is_ready()
    {
        _player.Manager.ExitToMainMenu("");
        _player.StepUntil(() => _player.Manager.GameState.Value == GameStates.MainMenu);
        _game.Runtime.World.Require<GameLoadingScreen>().ProgressText.Text.ShouldBe("100%");
    }

    [Fact]
    public void Leaving_a_level_that_has_just_ended_stays_in_the_menu()
    {
        Session left = _player.Session;
        _player.Manager.TryLoseGame(left, Session.LoseReason.Default);
        // One second after the loss, the end of the level is still under way. Its remaining steps
        // must not pull the player out of the menu during the 5 seconds that follow.
        _game.Play(1);
        _player.Manager.ExitToMainMenu("");
        _game.Play(5);
        _player.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        // Completing the abandoned session afterwards must have no effect on the state either.
        left.SetComplete(isWin: true);
        _player.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
    }

    [Fact]
    public void Every_part_of_a_layout_begins_before_the_first_is_done()
    {
        List<string> told = [];
        var slow = new Layout(told, "slow");
        _player.Manager.AddPredefineProcessor(slow);
        // The same object is added twice but must run once, as the single "slow begins" below
        // shows.
        _player.Manager.AddPredefineProcessor(slow);
        _player.Manager.AddPredefineProcessor(new Layout(told, "slower"));
        _player.Manager.StartNewEndless(DifficultyTypes.Normal, _player.Session.GenerationRule, BiomeTypes.WildWest);
        _player.StepUntil(() => _player.Session.LevelType == LevelTypes.Endless && _player.Manager.GameState.Value == GameStates.Game);

        // Both layouts wait equally long, so two beginnings before the first end prove that they
        // run side by side and not one after the other.
        told.ShouldBe(["slow begins", "slower begins", "slow ends", "slower ends"]);
        GameModel.GetIntParam(GameKeys.EndlessCounterKey, 0).Value.ShouldBe(1);
    }

    [Fact]
    public void A_change_of_state_is_told_in_four_steps_and_takes_back_a_waiting_tile()
    {
        List<string> told = [];
        _player.Tap(HexCoord.Zero);
        _player.Pending.ShouldNotBeNull();
        GameManager manager = _player.Manager;
        manager.OnBeforeGameStateChangedAsObservable().Subscribe(state => told.Add($"before {state}, {manager.GameState.Value}"));
        // A reactive property passes on its current value at subscription. Skip leaves that out,
        // so that only the change is recorded.
        manager.GameState.Skip(1).Subscribe(state => told.Add($"is {state}"));
        manager.OnGameStateChangedAsObservable().Subscribe(state => told.Add($"on {state}"));
        manager.OnAfterGameStateChangedAsObservable().Subscribe(state => told.Add($"after {state}"));
        manager.OnCellPlacementCanceledAsObservable().Subscribe(_ => told.Add("canceled"));

        // Setting the state that is already current must tell nobody anything.
        manager.SetGameState(GameStates.Game);
        told.ShouldBeEmpty();
        manager.SetGameState(GameStates.Spectator);
        // The first step still sees the old state, Game. The waiting tile is canceled after the
        // "on" step and before the "after" step, so listeners to the last one find it already
        // taken back.
        told.ShouldBe(["before Spectator, Game", "is Spectator", "on Spectator", "canceled", "after Spectator"]);
        manager.CreateMode.Value.ShouldBe(CreateModes.None);
    }

    private sealed class BrokenLayout : IPredefineProcessor
    {
        /// <summary>
        /// Throws straight from the call, before there is a task, so the failure must be caught
        /// there as well as while awaiting.
        /// </summary>
        public Task StartProcess(LevelPredefineData? data) => throw new InvalidOperationException("This layout is broken.");
    }

    /// <summary>
    /// Notes its beginning and end around a wait of half a second, which leaves time for another
    /// layout to begin in between.
    /// </summary>
    private sealed class Layout(List<string> told, string name) : IPredefineProcessor
    {
        public async Task StartProcess(LevelPredefineData? data)
        {
            told.Add($"{name} begins");
            await Wait.Seconds(0.5f);
            told.Add($"{name} ends");
        }
    }
}
