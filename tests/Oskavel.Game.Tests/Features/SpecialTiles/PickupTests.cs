/*
 * Checks how pickups lying on the board are collected and how they bear on the end of a level, on
 * leaving it and on the lesson about them. Most tests bring the session to an exact count of stars
 * and tiles, put a pickup down by hand or through a point of interest, and apply the last tile.
 * They then step the clock until the pickup is gone or the game state changes. The stars of the
 * placement itself are taken off beforehand, so that the final sums depend on the pickup alone.
 */
using System.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Features.SpecialTiles;

public sealed class PickupTests
{
    [Fact]
    public void Tiles_on_the_board_are_collected_before_a_revive_is_offered()
    {
        using var run = new KillableGame();
        // Adding 1 minus the present count leaves exactly one tile, so the placement below uses up
        // the last.
        run.Session.ChangeResource(SessionResourceTypes.Tiles, 1 - run.Session.GetResourceCount(SessionResourceTypes.Tiles));
        run.Board.SpawnTilePickUp(new Vector3(4, 0, 0), 2, bornGameTime: 0, exactLocation: true);
        run.Board.SpawnScorePickUp(new Vector3(-4, 0, 0), CoverTypes.Town, 3, bornGameTime: 0, exactLocation: true);

        run.Place();
        run.Game.Play(3);

        run.Manager.IsReviveInProcess.ShouldBeFalse();
        // The last tile brings the count to 0 and the pickup adds 2. The score pickup is still
        // there afterwards, so it was not collected along with the tiles.
        run.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(2);
        run.Board.Pickups.ShouldHaveSingleItem().ShouldBeOfType<ScorePickUp>();
    }

    /// <summary>The score bar of a shipped level has its last reward among the last stars.</summary>
    [Theory]
    [InlineData(true, false, 6, "won")]
    [InlineData(true, false, 7, "paid")]
    [InlineData(true, true, 6, "paid")]
    [InlineData(true, true, 7, "offered")]
    [InlineData(false, false, 6, "won")]
    [InlineData(false, false, 7, "offered")]
    [InlineData(false, false, 7, "lost")]
    public void Stars_that_the_last_tile_leaves_on_the_board_count_before_the_level_ends(bool asShipped, bool isEndless, int missing, string outcome)
    {
        using var run = new KillableGame(asShipped: asShipped);
        // Lessons can hold back tile creation, so they are switched off before the level is
        // played.
        run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        if (isEndless)
        {
            run.Manager.StartNewEndless(DifficultyTypes.Normal, run.Session.GenerationRule, BiomeTypes.Standard);
            run.Game.StepUntil(() => run.Session.LevelType == LevelTypes.Endless && run.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        }

        // An endless level has no score to win; there the next reward of the score bar is the
        // target.
        int target = isEndless ? run.World.Require<ScoreManager>().CurrentReward.Value!.TargetScore : run.Session.ScoreToWin;
        run.Session.SetResource(SessionResourceTypes.Stars, target - missing);
        run.Game.Play(10); // The score bar pays what it has reached by now.
        HexCoord place = run.Board.BoundHexes.Keys.First();
        // A Forest tile on a point that asks for Forest leaves a pickup of 6 stars. With 6 missing
        // the target is reached exactly, and with 7 missing the level ends one star short.
        run.Board.CreateCoverPoiHex(place, CoverTypes.Forest);
        run.PutSolid(place, CoverTypes.Forest);
        // Applying the tile will add its current reward. Taking the same amount off first makes
        // the two cancel out, so the pickup's 6 stars are the whole change.
        run.Session.ChangeResource(SessionResourceTypes.Stars, -run.Session.CurrentReward.Value);
        run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        // A session that has been continued before gets no further offer, which turns "offered"
        // into "lost" for the same count of stars.
        if (outcome == "lost")
            run.Session.IncreaseContinuesCount();
        run.Manager.ApplyGameHexManipulation();
        // When the last pickup has just gone, the level must still be running with no revive
        // offered; the outcome is decided in the seconds after that.
        run.Game.StepUntil(() => !run.Board.Pickups.Any());
        (run.Manager.GameState.Value, run.Manager.IsReviveInProcess).ShouldBe((GameStates.Game, false));
        run.Game.Play(5);

        run.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(target - missing + 6);
        // The states of the session come first, since they are final. A level that goes on counts
        // as "paid" if the score bar has put a tile in the hand. "forgotten" is no expected
        // outcome, so a level stuck without a tile fails the test.
        string found = run.Session switch
        {
            { State.Value: Session.States.Win } => "won",
            { State.Value: Session.States.Lose } => "lost",
            _ when run.Manager.IsReviveInProcess => "offered",
            _ => run.Hand.GetCurrentTile() == null ? "forgotten" : "paid",
        };
        found.ShouldBe(outcome);
    }

    [Fact]
    public void Who_leaves_right_after_the_last_tile_wins_by_the_stars_on_the_board_only_on_coming_back()
    {
        const int Stars = 6;
        using var run = new KillableGame(asShipped: true);
        run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        run.Place();
        // The pickup below holds exactly the stars that are missing, so collecting it is enough to
        // win.
        run.Session.SetResource(SessionResourceTypes.Stars, run.Session.ScoreToWin - Stars);
        run.Game.Play(10); // The score bar pays what it has reached by now.
        run.Board.SpawnScorePickUp(new Vector3(4, 0, 0), CoverTypes.Town, Stars, bornGameTime: 0, exactLocation: true);
        run.Put();
        run.Session.ChangeResource(SessionResourceTypes.Stars, -run.Session.CurrentReward.Value);
        run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        run.Manager.ApplyGameHexManipulation();
        // No step is played between the last tile and the exit, so the pickup is still on the
        // board when the player leaves.
        run.Manager.ExitToMainMenu("");
        run.Game.StepUntil(() => run.Manager.GameState.Value == GameStates.MainMenu);
        GameModel.Progress.ShouldBe(0, "a win on the way out would show no results and pay nothing");

        // Continuing restores the level with its pickup, and the win now leads to the results
        // screen.
        run.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        run.Game.StepUntil(() => run.Manager.GameState.Value == GameStates.LevelResults);
        run.Session.State.Value.ShouldBe(Session.States.Win);
    }

    [Fact]
    public void The_lesson_holds_the_board_only_while_a_pickup_lies_on_it()
    {
        using var run = new KillableGame(static store => store.SetInt(GameKeys.Progress, 5));
        var player = new Player(run.Game);
        player.StartLevel(LevelTypes.Main, 4);
        TutorialController lessons = run.World.Require<TutorialController>();
        // With the other steps completed, the one about pickups is left as the lesson to run.
        foreach (TutorialStep other in run.World.FindAll<TutorialStep>(includeInactive: true).Where(step => step is not CollectPickUpTutorialStep))
            other.Completed = true;
        lessons.SetEnable(true, devLockState: false);

        run.Board.SpawnScorePickUp(Vector3.Zero, CoverTypes.Town, 3, bornGameTime: 0, exactLocation: true);
        run.Manager.TileCreationEnabled.Value.ShouldBeFalse();
        run.Game.Play(3);
        lessons.CurrentStep.Value!.CurrentTextBox!.IsHidden.ShouldBeFalse();
        // Changing the level removes the pickup before it is tapped. The board must be released,
        // but the step must stay open for the next pickup.
        player.StartLevel(LevelTypes.Main, 5);
        run.Game.Step(2);
        run.Manager.TileCreationEnabled.Value.ShouldBeTrue();
        lessons.IsStepCompleted(nameof(CollectPickUpTutorialStep)).ShouldBeFalse();

        run.Board.SpawnScorePickUp(new Vector3(2, 0, 0), CoverTypes.Town, 3, bornGameTime: 0, exactLocation: true);
        lessons.CurrentStep.Value!.CurrentTextBox!.IsHidden.ShouldBeTrue(); // It first leads the view to the new pickup.
        run.Game.Play(3);
        lessons.CurrentStep.Value.ShouldBeOfType<CollectPickUpTutorialStep>().CurrentFinger.ShouldNotBeNull();
        run.Game.Tap(player.PointOf(run.Board.Pickups.Single().VisualRoot.Position));

        lessons.IsStepCompleted(nameof(CollectPickUpTutorialStep)).ShouldBeTrue();
        run.Manager.TileCreationEnabled.Value.ShouldBeTrue();
        // These are the 3 stars of the second pickup; the first one went with its level.
        run.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(3);
    }
}
