/*
 * Wins the first level, builds on in it and checks that land, coins and free slots are right
 * however the player leaves and comes back. Win leads to the map with the reward taken,
 * OpenFromMap taps level 0 and the buttons of its window, and Build places tiles and saves. Do
 * carries out one named step: a button tap, the Escape key, or a restart that puts a new game into
 * _run. Tests therefore go through _run again after each step.
 */
using Oskavel.Engine.Input;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Levels;

/// <summary>A player who has won the first level opens it again from the map, and builds on.</summary>
public sealed class WonLandTests : IDisposable
{
    /// <summary>
    /// Steps with a meaning of their own in Do. Other strings are taken as the text of a button to
    /// tap.
    /// </summary>
    private const string Escape = "Escape", Kill = "Kill", Quit = "Quit", UseUpTiles = "Use up the tiles";

    private KillableGame _run = new(settings: """ "game_levels_continue_from_progress": 0, "game_feature_ui_unlocks_enabled": 0 """);

    /// <summary>
    /// Read from GameModel at each use, so it also gives the current amount after a restart.
    /// </summary>
    private static int Coins => GameModel.AmountOf(GameResourceTypes.Soft);

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData("End level", "To the map")]
    [InlineData("End level", Escape, "To the map")]
    [InlineData("End level", "Keep building", "End level", "To the map")]
    [InlineData("End level", "Keep building", Kill)]
    [InlineData("End level", Kill)]
    [InlineData("End level", Quit)]
    [InlineData("pause", "Menu")]
    [InlineData("pause", Escape, Kill)]
    [InlineData("pause", "Restart", Escape, "Menu")]
    [InlineData("pause", "Restart", "No", "Menu")]
    [InlineData(Kill)]
    [InlineData(Quit)]
    [InlineData(UseUpTiles, Escape, "End level", "To the map")]
    [InlineData(UseUpTiles, Escape, Kill)]
    public void However_it_is_left_the_land_and_what_it_has_earned_are_there_when_it_is_opened_again(params string[] way)
    {
        Win();
        OpenFromMap("Keep building");
        Build();
        // The tiles go before the snapshot is taken, so that the land is compared in its used-up
        // state.
        if (way[0] == UseUpTiles)
            UseUp();
        (string Land, int Coins) built = (_run.Describe(), Coins);

        // The first step of such a way is "Use up the tiles" again, where Do only saves.
        foreach (string step in way)
            Do(step);
        // Each way ends on the map, also a kill or quit, because a won level is not resumed by
        // itself at the next start.
        _run.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        OpenFromMap("Keep building");
        (_run.Describe(), Coins).ShouldBe(built);
        // Reopening must not hand out tiles for free: a used-up land still has no slot, and any
        // other still has one.
        _run.Board.HasWhereToPlaceTile().ShouldBe(way[0] != UseUpTiles);
        // More tiles must be available in either case, and Build shows that they can really be
        // placed.
        TakeMoreTiles();
        Build();
    }

    [Fact]
    public void It_is_begun_again_from_the_map_only_by_who_says_so_and_the_new_land_is_kept_as_well()
    {
        Win();
        OpenFromMap("Keep building");
        string first = _run.Describe();
        Do("pause");
        Do("Menu");
        // Escape and "No" both close only the question, as the window's buttons must still be
        // there for the next step. The land must be untouched after that.
        OpenFromMap("Restart", Escape, "Restart", "No", "Keep building");
        _run.Describe().ShouldBe(first);

        Do("pause");
        Do("Menu");
        // Only "Yes" starts over, which shows in the turn being back at 0.
        OpenFromMap("Restart", "Yes");
        _run.Session.Turn.Value.ShouldBe(0);
        Build();
        string second = _run.Describe();
        Do("End level");
        Do("To the map");
        // The restarted land was not won again in this test, yet the window still offers to keep
        // building it.
        OpenFromMap("Keep building");
        _run.Describe().ShouldBe(second);
    }

    [Fact]
    public void Who_has_won_with_the_last_tile_and_builds_on_can_have_more_tiles_at_once()
    {
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        Build();
        // Tiles run out before the win, so the player continues with an empty hand and no slot.
        UseUp();
        _run.Play(() => _run.Session.SetComplete(isWin: true));
        _run.Game.Play(6);
        Do("Take it");
        Do("Keep building");
        _run.Board.HasWhereToPlaceTile().ShouldBeFalse();
        TakeMoreTiles();
        // The hand was empty before, so the whole stock must equal the configured amount for level
        // 0.
        _run.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(_run.Manager.Config.GetLevelEndTilesCount(0));
        Build();
    }

    /// <summary>A great building pays its tiles some time after it is finished, and sleeping tiles wake some time after the one beside them.</summary>
    [Fact]
    public void It_has_free_slots_exactly_while_it_is_built_on_whenever_tiles_come()
    {
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        Build();
        var lesson = new TutorialSwitches();
        // A lesson hides the slots before the win and shows them again after it. The win has to
        // outweigh that, or slots would appear behind the end screen.
        lesson.SetSlots(false);
        _run.Play(() => _run.Session.SetComplete(isWin: true));
        lesson.SetSlots(true);
        _run.Board.HasWhereToPlaceTile().ShouldBeFalse("the win has ended a lesson that hid them");
        // Called once right after the win and again six seconds later, so that tiles are tried
        // both early and late in the end sequence.
        TakeLateTiles();
        _run.Game.Play(6);
        TakeLateTiles();
        Do("Take it");
        Do("Keep building");
        // The tiles that came meanwhile were not lost: slots appear as soon as the player builds
        // on.
        _run.Board.HasWhereToPlaceTile().ShouldBeTrue();
        Build();

        Do("End level");
        // The same rule holds when the player ends the level a second time.
        TakeLateTiles();
        Do("Keep building");
        Build();

        void TakeLateTiles()
        {
            _run.Session.SetResource(SessionResourceTypes.Tiles, 0);
            _run.Manager.GiveTiles(5, "test");
            // Removing a hex and updating all bound cells makes the board work out its slots again
            // with five tiles in stock, and even then none may appear. First() needs at least one
            // bound hex.
            _run.Board.RemoveBoundHex(_run.Board.BoundHexes.Keys.First());
            _run.Board.UpdateAllBoundCells();
            _run.Board.HasWhereToPlaceTile().ShouldBeFalse();
        }
    }

    /// <summary>
    /// Leaves the player on the map with level 0 won. The reward is taken here, so coins counted
    /// later do not include an open payment.
    /// </summary>
    private void Win()
    {
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        Build();
        _run.Play(() => _run.Session.SetComplete(isWin: true));
        _run.Game.Play(6);
        Do("Take it");
        Do("To the map");
    }

    private void UseUp()
    {
        // Both must be emptied: the stock of tiles in the session and those already in the hand.
        _run.Session.SetResource(SessionResourceTypes.Tiles, 0);
        _run.Hand.ClearAll();
    }

    /// <summary>
    /// Goes through the buttons as a player would, so it needs the "+" to be on screen.
    /// </summary>
    private void TakeMoreTiles()
    {
        Do("+");
        Do("Watch");
    }

    private void Build()
    {
        // Three tiles make the land clearly different from before, and the pause lets their
        // effects finish before the save.
        for (int tile = 0; tile < 3; tile++)
            _run.Play(_run.Place);
        _run.Game.Play(4);
        _run.Saves.SaveProgress(); // As it does every few seconds.
    }

    private void OpenFromMap(params string[] steps)
    {
        // Opens the window by a real tap on the map, so the level has to be on screen at that
        // moment.
        _run.Game.TapLevel(0);
        _run.Game.Play(1);
        foreach (string step in steps)
            Do(step);
        // The last step must therefore lead into the level; a list that ends in an open window
        // fails here.
        _run.Manager.GameState.Value.ShouldBe(GameStates.Game);
    }

    private void Do(string step)
    {
        switch (step)
        {
            case UseUpTiles:
                // The tiles are already gone by now. Saving stores that state, so that a kill
                // right afterwards does not bring them back.
                _run.Saves.SaveProgress();
                break;
            case Escape:
                _run.Game.Strike(Key.Escape);
                break;
            case Kill or Quit:
                // Only Quit announces the end to the game. Both then take over the stored files
                // before disposing the old game and start a new one from them.
                if (step == Quit)
                    _run.Game.Runtime.Events.Quit();
                DirectoryInfo left = _run.LeaveBehind();
                _run.Dispose();
                _run = KillableGame.After(left);
                break;
            default:
                _run.Game.Tap(step);
                break;
        }

        // Gives windows, loading and a new start time to finish before the next step looks for its
        // button.
        _run.Game.Play(6);
    }
}
