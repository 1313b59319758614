/*
 * Checks points of interest: what they preview and pay, when and where a new one appears, how
 * their turn is saved, and how a new grid is filled with them. Tests of spawning use MakeDue to
 * make a point due at once and Charge to give chosen empty slots a charge, then place tiles until
 * the manager acts. Tests of payment create the point directly and put a Forest tile on it. The
 * saved turn is checked by killing the game and going on from its store.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tests.Features.SpecialTiles;

public sealed class PointsOfInterestTests
{
    private static readonly HexCoord East = new(1, 0);

    /// <summary>
    /// The columns after the preview are tiles gained, stars paid at once and stars left as a
    /// pickup. A matching cover previews "+6" and leaves 6 stars on the board, while a point for
    /// Town under a Forest tile gives nothing.
    /// </summary>
    [Theory]
    [InlineData(PoiTypes.Cover, true, "+6", 0, 0, 6)]
    [InlineData(PoiTypes.Cover, false, null, 0, 0, 0)]
    [InlineData(PoiTypes.Tile, true, "+3", 3, 0, 0)]
    [InlineData(PoiTypes.ScoreMult, true, null, 0, 2, 0)]
    public void A_point_previews_and_pays_its_reward_once(PoiTypes type, bool hasCover, string? preview, int tiles, int stars, int starsToPickUp)
    {
        using var run = new KillableGame();
        PointsOfInterestManager points = run.World.Require<PointsOfInterestManager>();
        // After switching off and on, a handler left from the first time would show up below as a
        // doubled reward.
        points.SetEnable(false, devLockState: false);
        points.SetEnable(true, devLockState: false);
        int tilesBefore = run.Session.GetResourceCount(SessionResourceTypes.Tiles);
        if (type == PoiTypes.Cover)
            run.Board.CreateCoverPoiHex(HexCoord.Zero, hasCover ? CoverTypes.Forest : CoverTypes.Town);
        else if (type == PoiTypes.Tile)
            run.Board.CreateTilePoiHex(HexCoord.Zero, 3);
        else
            run.Board.CreateScoreMultPoiHex(HexCoord.Zero, 5);

        run.PutSolid(HexCoord.Zero, CoverTypes.Forest);
        run.Game.Step(2);
        run.Session.CurrentReward.Value.ShouldBe(stars);
        (run.World.Find<PoiRewardIndicatorItem>()?.ProgressLabel.Text).ShouldBe(preview);
        run.Manager.ApplyGameHexManipulation();

        run.Board.PoiHexes.ShouldBeEmpty();
        // Placing costs one tile, so the point for 3 tiles leaves the player 2 up and the others
        // leave him 1 down.
        run.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tilesBefore - 1 + tiles);
        run.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(stars);
        run.Board.Pickups.OfType<ScorePickUp>().Sum(pickup => pickup.RewardAmount).ShouldBe(starsToPickUp);
        // The preview gets a moment to disappear after the tile is applied.
        run.Game.Play(0.2f);
        run.World.Find<PoiRewardIndicatorItem>().ShouldBeNull();
    }

    [Fact]
    public void A_due_point_waits_for_a_charged_slot_and_its_turn_is_saved_with_that_level_only()
    {
        DirectoryInfo left;
        using (var first = new KillableGame())
        {
            MakeDue(first);
            first.PlaceSolid(HexCoord.Zero, CoverTypes.Forest);
            // The point is due already, but no slot has enough charge, so it has to wait instead
            // of being dropped.
            first.Board.PoiHexes.ShouldBeEmpty();

            // The two charges differ by one, 701 against 700, and the point must come at the 701.
            Charge(first.Board, East, 701);
            Charge(first.Board, new HexCoord(0, 1), 700);
            first.PlaceSolid(new HexCoord(-1, 0), CoverTypes.Town);
            first.Board.PoiHexes.Keys.ShouldBe([East]);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        PointsOfInterestManager points = second.World.Require<PointsOfInterestManager>();
        second.Board.GetPoiHex(East).ShouldBeOfType<CoverPoiHex>().CoverType.ShouldBe(CoverTypes.Forest);
        // The point came with the second tile, and that turn is what the save holds.
        points.GetSaveData().SpawnTurn.ShouldBe(2);

        // Starting another level must bring neither the saved turn nor the point along.
        new Player(second.Game).StartLevel(LevelTypes.Main, 1);
        points.GetSaveData().SpawnTurn.ShouldBe(0);
        second.Board.PoiHexes.ShouldBeEmpty();
    }

    [Fact]
    public void No_point_comes_on_a_board_whose_size_has_no_settings()
    {
        using var run = new KillableGame();
        // Apart from the cleared list this is the setup in which a point does appear, so the
        // missing settings alone keep the board empty.
        MakeDue(run).EndlessConfigs.Clear();
        run.PlaceSolid(HexCoord.Zero, CoverTypes.Forest);
        Charge(run.Board, East, 701);

        run.PlaceSolid(new HexCoord(-1, 0), CoverTypes.Town);

        run.Board.PoiHexes.ShouldBeEmpty();
    }

    [Fact]
    public void A_fixed_layout_wins_over_a_row()
    {
        using var run = new KillableGame();
        PointsOfInterestManager points = run.World.Require<PointsOfInterestManager>();
        points.Config.PredefinedPois = [new() { Progress = 3, PoiItems = [new(new Vec2Int(1, 0))] }];
        // The range of progress covers both 3 and 4, but the fixed layout exists for 3 alone.
        // Progress 3 therefore gives the one point at East, and 4 gives the row of three.
        points.Config.LevelsConfigs = [new() { ProgressRange = new Vec2Int(3, 4), FirstOffset = 6, StepRange = new Vec2Int(4, 5), PoiCount = 3 }];

        points.CreatePoiOnNewGrid(3);
        run.Board.PoiHexes.Keys.ShouldBe([East]);
        points.CreatePoiOnNewGrid(4);
        // The point of the first call is still there: 1 + 3.
        run.Board.PoiHexes.Count.ShouldBe(4);
    }

    [Theory]
    [InlineData(25, 1)]
    [InlineData(11, 3)]
    [InlineData(2, 5)]
    [InlineData(0, 5)]
    public void A_player_with_fewer_tiles_is_offered_more(int tilesLeft, int amount) =>
        new PointsOfInterestManagerConfig().GetTilePoiAmount(tilesLeft).ShouldBe(amount);

    /// <summary>Makes a point for a cover due from the first tile on.</summary>
    private static PointsOfInterestManagerConfig MakeDue(KillableGame run)
    {
        PointsOfInterestManager points = run.World.Require<PointsOfInterestManager>();
        // The manager is off while its settings change, so that it starts again with the new ones.
        points.SetEnable(false, devLockState: false);
        (points.Config.EndlessMinSpawnTurn, points.Config.SpawnTurnsRange) = (1, new Vec2Int(1, 1));
        // A single entry from 1 to 100 covers the size of the test board; without an entry that
        // fits, no point would come.
        points.Config.EndlessConfigs = [new() { BorderSize = new Vec2Int(1, 100) }];
        points.SetEnable(true, devLockState: false);
        return points.Config;
    }

    /// <summary>
    /// A slot gets its charge when it is created, so the existing one is removed and made anew.
    /// </summary>
    private static void Charge(GridBehaviour board, HexCoord place, int charge)
    {
        board.RemoveBoundHex(place);
        board.CreateBoundHex(place, lifeTime: 0, charge);
    }
}
