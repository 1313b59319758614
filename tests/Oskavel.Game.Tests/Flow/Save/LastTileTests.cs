/*
 * Places the last tile of a level, saves before what it earned has arrived, and checks how the
 * next run goes on. InLevel opens the level without its tutorial, and Place puts and confirms a
 * tile without letting a frame pass, so that points and tiles are still in flight when
 * SaveProgress is called. The next run is then stepped until everything has settled.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>The shipped game is saved and killed while what the last tile of a level has earned is still in flight.</summary>
public sealed class LastTileTests
{
    /// <summary>
    /// The goals of this level must include MatchCoverType, or the row that expects a loss would be
    /// won.
    /// </summary>
    private const int LevelWithMatchGoal = 15;

    [Theory]
    [InlineData(GoalType.CollectStars, 1, false, true)]
    [InlineData(GoalType.CollectStars, 7, true, true)]
    [InlineData(GoalType.MatchCoverType, 1, false, true)]
    [InlineData(GoalType.MatchCoverType, 2, false, false)]
    public void The_level_is_won_if_the_points_in_flight_or_on_the_board_complete_its_goals(GoalType open, int missing, bool leavesStars, bool isWon)
    {
        using KillableGame run = InLevel();
        // The goal named by open gets the target under test and the others need just 1, so that it
        // alone decides. Two Forest tiles side by side reach a match target of 1, but not one of
        // 2.
        foreach (BaseGoal goal in run.World.Require<GoalsManager>().Goals)
            goal.TargetProgress = goal.GoalType == open ? missing : 1;
        Place(run, 0);
        run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        run.Session.IncreaseContinuesCount(); // No more tiles are offered.
        if (leavesStars)
            run.Board.CreateCoverPoiHex(run.Board.StartGridPosition + new HexCoord(1, 0), CoverTypes.Forest);
        Place(run, 1);
        run.Board.Pickups.Any().ShouldBe(leavesStars);
        // The win isn't known to the session yet. Saving has to work it out from what is still
        // due.
        run.Session.IsComplete.Value.ShouldBeFalse();
        run.Saves.SaveProgress();
        (run.Saves.GetLevelSaveEntry(LevelTypes.Main, LevelWithMatchGoal) != null).ShouldBe(isWon);

        using KillableGame next = KillableGame.After(run.LeaveBehind(), asShipped: true);
        // 40 steps of a quarter second make 10 seconds, enough to reach the results or the menu.
        next.Game.Step(40, seconds: 0.25f);
        next.Manager.GameState.Value.ShouldBe(isWon ? GameStates.LevelResults : GameStates.MainMenu);
        GameModel.Progress.ShouldBe(isWon ? LevelWithMatchGoal + 1 : LevelWithMatchGoal);
    }

    [Theory]
    [InlineData("production", 1)]
    [InlineData("filled hole", 3)]
    public void The_level_goes_on_with_the_tiles_in_flight(string source, int tiles)
    {
        using KillableGame run = InLevel();
        run.World.Require<ScoreManager>().AddBlocker(run.Manager);
        // Production needs a row: tiles in columns 0 and 1, then the last in column 2. The hole
        // lies in column 1, beside the start tile.
        HexCoord last = run.Board.StartGridPosition + new HexCoord(source == "production" ? 2 : 1, 0);
        Place(run, 0, isProduction: source == "production");
        if (source == "production")
            Place(run, 1);
        else
            Surround(run, last);
        run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        Place(run, last);
        // The only tile is used up and the earned ones haven't been added, so the level looks lost
        // to whoever reads just this number.
        run.Session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Value.ShouldBe(0);
        run.Saves.SaveProgress();

        using KillableGame next = KillableGame.After(run.LeaveBehind(), asShipped: true);
        next.Game.Step(20, seconds: 0.25f);
        (next.Manager.GameState.Value, next.Manager.IsReviveInProcess).ShouldBe((GameStates.Game, false));
        next.Session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Value.ShouldBe(tiles);
        next.Hand.GetCurrentTile().ShouldNotBeNull();
    }

    private static KillableGame InLevel()
    {
        var run = new KillableGame(store => store.SetInt(GameKeys.Progress, LevelWithMatchGoal), asShipped: true);
        run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        run.Manager.StartLevel(LevelTypes.Main, LevelWithMatchGoal, "");
        run.Game.StepUntilInRealTime(() => run.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        return run;
    }

    private static void Surround(KillableGame run, HexCoord hole)
    {
        // A hex has six neighbours. The tile at the start position is one of them, so five more
        // close the ring.
        for (int placed = 1; placed < 6; placed++)
            Place(run, ProductionFixture.SlotBeside(run.Board, hole));
    }

    private static void Place(KillableGame run, int column, bool isProduction = false) =>
        Place(run, run.Board.StartGridPosition + new HexCoord(column, 0), isProduction);

    /// <summary>
    /// Unlike the placement of KillableGame this doesn't step the game, which is what keeps the
    /// earnings in flight until the caller saves.
    /// </summary>
    private static void Place(KillableGame run, HexCoord place, bool isProduction = false)
    {
        ProductionFixture.Put(run.World, place, CoverTypes.Forest, isProduction);
        run.Manager.ApplyGameHexManipulation();
    }
}
