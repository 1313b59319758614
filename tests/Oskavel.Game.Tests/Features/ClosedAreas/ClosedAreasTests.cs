/*
 * Checks that a closed area pays its stars exactly once, whether the closing tile is cancelled,
 * confirmed, saved, or pending while something else pays out. Most tests start from
 * WithOneGapLeft, a two-tile forest with a single open slot, and close it with water, which
 * matches nothing there. Put leaves a tile pending and Place confirms it, so the star count shows
 * what was paid at which moment. The last two tests cover the feature when it is not switched on
 * and the reward table on its own.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.ClosedAreas;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Features.ClosedAreas;

public sealed class ClosedAreasTests
{
    [Fact]
    public void An_area_shows_its_stars_and_pays_them_once_when_an_unlike_tile_closes_it()
    {
        using KillableGame run = WithOneGapLeft(out HexCoord gap);
        Indicator(run).Object.GetInChildren<Label>()!.Text.ShouldBe("2");

        // While the water is pending the area counts as closed and its 2 stars appear as the
        // current reward; cancelling has to open it again.
        Put(run, gap, CoverTypes.Water);
        Indicator(run).Area.IsClosed.Value.ShouldBeTrue();
        run.Session.CurrentReward.Value.ShouldBe(2);
        run.Manager.CancelGameHexManipulation();
        Indicator(run).Area.IsClosed.Value.ShouldBeFalse();

        Place(run, gap, CoverTypes.Water);
        Stars(run).ShouldBe(3, "One for the match and two for the area.");
        run.World.FindAll<AreaIndicatorOnScreen>().ShouldBeEmpty();

        var areas = run.World.Require<AreasManager>();
        // Refreshes the gap's cells and switches the manager off and on, so that it could find the
        // paid area anew. The next forest tile is cut off from the area by the water, so the total
        // has to stay at 3.
        run.Board.UpdateTriInGridPos(gap);
        areas.SetEnable(false, devLockState: false);
        areas.SetEnable(true, devLockState: false);
        Place(run, gap + new HexCoord(1, 0), CoverTypes.Forest);
        Stars(run).ShouldBe(3);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Killed_or_left_around_the_closing_tile_the_area_pays_once(bool isConfirmed, bool isLeft)
    {
        DirectoryInfo left;
        HexCoord gap;
        using (KillableGame first = WithOneGapLeft(out gap))
        {
            Put(first, gap, CoverTypes.Water);
            // Without the confirm, the closing tile is not part of the saved board, so the second
            // game has to lay it again before the area can pay.
            if (isConfirmed)
                first.Play(first.Manager.ApplyGameHexManipulation);
            if (isLeft)
            {
                first.Manager.ExitToMainMenu("");
                first.Game.StepUntilInRealTime(() => first.Manager.GameState.Value == GameStates.MainMenu, seconds: 0.25f);
                first.World.Require<AreasManager>().Areas.ShouldBeEmpty();
                first.Manager.StartLevel(LevelTypes.Main, 0, "", true);
                first.Game.StepUntilInRealTime(() => first.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
            }

            first.Play(first.Saves.SaveProgress);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        if (!isConfirmed)
            Place(second, gap, CoverTypes.Water);
        // One more tile after the resume gives an area that was already paid the chance to pay
        // again. The total is 3 in all three cases: one star for the forest match and two for the
        // area.
        Place(second, gap + new HexCoord(1, 0), CoverTypes.Forest);
        Stars(second).ShouldBe(3);
    }

    [Fact]
    public void An_area_that_only_a_pending_tile_closes_pays_nothing_when_a_stone_opens()
    {
        using KillableGame run = WithOneGapLeft(out HexCoord gap);
        var stones = run.World.Require<MysticManager>();
        HexCoord touching = run.Board.StartGridPosition + new HexCoord(-2, 0);
        foreach (int side in (int[])[2, 3])
            run.Board.PlaceHex(touching.Neighbor(side), stones.GenerateMysticHexCoverData(MysticActivationResultType.Copy, 6, 1, null), 0, HexStates.Mystic);
        Put(run, touching, CoverTypes.Water);
        run.Manager.ApplyGameHexManipulation();
        // Read after the confirm, so that the final check sees only what is paid from here on.
        int before = Stars(run);

        // Closes the area with a pending tile while a stone is still opening. The stone's payout
        // must not include the area's 2 stars, because the tile is then cancelled and they are
        // earned by the later Place.
        Put(run, gap, CoverTypes.Water);
        run.Game.StepUntil(() => !stones.AnyMysticInProcess.Value);
        run.Manager.CancelGameHexManipulation();
        Place(run, gap, CoverTypes.Water);

        Stars(run).ShouldBe(before + 2 + 2, "for the second stone and the area, once each");
    }

    [Fact]
    public void As_shipped_no_area_is_tracked()
    {
        using var run = new KillableGame();
        Place(run, run.Board.StartGridPosition, CoverTypes.Forest);
        Place(run, run.Board.StartGridPosition + new HexCoord(1, 0), CoverTypes.Forest);
        run.World.Require<AreasManager>().Areas.ShouldBeEmpty();
    }

    [Fact]
    public void The_reward_table_answers_by_size_and_by_step()
    {
        // Sizes 6 to 8 give 2 and 9 to 12 give 3, while 13 is past the table and gives 0. Size 10
        // is the second of the four sizes in its range, hence progress 2 and step 4.
        var config = new AreasManagerConfig { RewardItems = [new(new(6, 8), 2), new(new(9, 12), 3)] };
        (config.GetMinAreaSize(), config.GetAreaReward(7), config.GetAreaReward(13), config.IsMaxReward(3)).ShouldBe((6, 2, 0, true));
        (config.GetAreaReward(10, out int progress, out int step), progress, step).ShouldBe((3, 2, 4));
        // With an empty table the minimum is the largest int, so no real area reaches it.
        new AreasManagerConfig().GetMinAreaSize().ShouldBe(int.MaxValue);
    }

    /// <summary>Two forest tiles, and around them single tiles of other covers, which match nothing.</summary>
    private static KillableGame WithOneGapLeft(out HexCoord gap)
    {
        var run = new KillableGame(store => store.SetInt("AreasManager_Enabled", 1));
        HexCoord start = run.Board.StartGridPosition;
        HexCoord[] forest = [start, start + new HexCoord(1, 0)];
        gap = start + new HexCoord(2, 0);
        foreach (HexCoord place in forest)
            Place(run, place, CoverTypes.Forest);

        CoverTypes[] others = [CoverTypes.Town, CoverTypes.Field, CoverTypes.Plain];
        // Neighbouring hexes differ in Q + 2R by 1 or 2, up to sign, and never by a multiple of 3,
        // so no two touching tiles get the same cover. This keeps the ring from earning stars of
        // its own. The index is normalised because coordinates can be negative.
        foreach (HexCoord place in forest.SelectMany(tile => HexCoord.SingleRing(tile, 1)).Distinct().Except([.. forest, gap]))
            Place(run, place, others[MathExt.NormalizeCycledIndex(place.Q + 2 * place.R, 3)]);
        return run;
    }

    private static void Put(KillableGame run, HexCoord place, CoverTypes cover) => ProductionFixture.Put(run.World, place, cover, isProduction: false);

    private static void Place(KillableGame run, HexCoord place, CoverTypes cover)
    {
        Put(run, place, cover);
        run.Play(run.Manager.ApplyGameHexManipulation);
    }

    private static int Stars(KillableGame run) => run.Session.GetResourceCount(SessionResourceTypes.Stars);

    /// <summary>
    /// Steps a frame first so that the indicator can catch up with the board. It also fails unless
    /// there is exactly one, so callers check that as well.
    /// </summary>
    private static AreaIndicatorOnScreen Indicator(KillableGame run)
    {
        run.Game.Step();
        return run.World.FindAll<AreaIndicatorOnScreen>().ShouldHaveSingleItem();
    }
}
