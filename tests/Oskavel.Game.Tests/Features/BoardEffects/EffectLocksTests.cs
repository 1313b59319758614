/*
 * Checks the effects that close cells: areas opened by keys, areas opened by a countdown of turns,
 * and blocks that spread. An area consists of a flag, which holds the count, and locks with the
 * same subgroup. Opening begins when a tile is placed and ends after some time, so many tests step
 * in between the two with a resume, a restart or a pending tile and check that the board stays
 * whole.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Features.BoardEffects;

public sealed class EffectLocksTests : EffectRulesFixture
{
    /// <summary>
    /// Both cells touch Start, so the first tile would give them slots if they were not locked.
    /// </summary>
    private static readonly HexCoord Flag = At(-1), Lock = At(0, -1);

    [Fact]
    public void Keys_count_for_every_flag_of_their_group_and_open_the_areas_that_are_full()
    {
        // The 2 keys of group 1 count for both of its flags: 0/2 becomes full and opens, 2/5
        // becomes 4/5 and stays shut. The flag of group 2 keeps its 0/1.
        Lay(
            new Hex(Start, new KeysForLocksEffect(2, groupId: 1)),
            new Hex(Flag, new FlagForLocksEffect(0, 2, 1, subGroupId: 7)),
            new Hex(Lock, new LockWithKeysEffect(0, 2, 1, subGroupId: 7), new ScoreAddEffect(3)),
            new Hex(At(1), new FlagForLocksEffect(2, 5, 1, subGroupId: 8)),
            new Hex(At(0, 1), new LockWithKeysEffect(0, 5, 1, subGroupId: 8)),
            new Hex(At(4), new FlagForLocksEffect(0, 1, 2, subGroupId: 9)));

        // Right after the tile the area counts as unlocked, but its slots come only when the
        // opening is over.
        Place(Start);
        (Board.IsGridPosUnlocked(Lock), Board.CheckBound(Lock)).ShouldBe((true, false));
        Pass(2);

        (EffectsAt(Flag), EffectsAt(Lock)).ShouldBe((null, "ScoreAdd 3"));
        new[] { Flag, Lock, At(1), At(0, 1) }.Select(Board.CheckBound).ShouldBe([true, true, false, false]);
        Model.GetHex(At(1))!.GetEffect<FlagForLocksEffect>().ShouldBeOfType<FlagForLocksEffect>().GetLastAmount().ShouldBe(2);
        // One key is still missing: 5 - 4.
        TooltipAt(At(0, 1)).ShouldContain("1");
        EffectsAt(At(4)).ShouldEndWith("0/1");
    }

    [Fact]
    public void A_countdown_ticks_with_each_tile_but_not_when_the_level_is_resumed()
    {
        LayTurnArea(turns: 2, new Hex(At(1), new KeysForLocksEffect(1)));
        // This tile takes the countdown from 2 to 1; the resume must leave it at 1.
        Place(Start);

        Resume();

        TooltipAt(Lock).ShouldContain("1");
        new[] { Flag, Lock, At(1) }.Select(Board.CheckBound).ShouldBe([false, false, true]);
        Place(At(1));
        Pass(2);
        Model.Hexes.Count.ShouldBe(0);
        Board.CheckBound(Lock).ShouldBeTrue();
    }

    [Fact]
    public void An_area_that_is_opening_when_the_game_is_killed_is_open_afterwards()
    {
        LayTurnArea(turns: 1);
        Place(Start);

        // Resumes before the opening has had time to end; the result is checked without further
        // waiting.
        Resume();

        Model.Hexes.Count.ShouldBe(0);
        Board.CheckBound(Lock).ShouldBeTrue();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Slots_of_an_opening_area_age_with_the_next_tile_whether_the_level_is_resumed_or_not(bool isResumed)
    {
        LayTurnArea(turns: 1);
        Place(Start);
        if (isResumed)
            Resume();

        Place(At(1));
        Pass(2);

        // Both slots must exist and have aged by one tile. A missing slot gives null and fails.
        new[] { Flag, Lock }.Select(place => Board.GetBoundHex(place)?.LifeTime).ShouldBe([1, 1]);
    }

    [Fact]
    public void A_restart_while_an_area_is_opening_leaves_the_new_board_whole()
    {
        // A long opening, so that the restart falls into it. Pass(11) then outlasts it and would
        // show an old opening that still acts on the new board.
        Manager.Config.MainViewConfig.FlagWithTurnsUnlockAnimationTime = 10;
        LayTurnArea(turns: 1);
        Place(Start);

        Restart();
        LayTurnArea(turns: 5);
        Pass(11);

        Model.Hexes.Keys.ShouldBe([Flag, Lock]);
    }

    [Fact]
    public void An_area_that_opens_beside_a_pending_tile_leaves_no_slot_adrift()
    {
        // At(2) shares the area's subgroup and opens with it, but touches only the pending tile.
        // Cancelling must take that slot away too, leaving the 6 around Start.
        LayTurnArea(turns: 1, new Hex(At(2), new LockWithTurnsEffect(1)));
        Place(Start);
        Put(At(1));

        Pass(2);
        Site.Manager.CancelGameHexManipulation();

        Board.BoundHexes.Keys.Count().ShouldBe(6);
    }

    [Fact]
    public void A_block_spreads_until_a_tile_beside_it_breaks_it()
    {
        // Before is 1, so the first tile makes it spread to its 6 neighbours; all 7 blocks then
        // start from After, which is 3.
        Lay(new Hex(At(2), new BoundBlockEffect(1, 3)));

        Place(Start);

        Model.Hexes.Values.Select(hex => hex.ToString()).ShouldBe(Enumerable.Repeat("BoundBlock Before3 After3", 7));
        Board.CheckBound(At(1)).ShouldBeFalse();

        // This tile touches At(1) and breaks the block there, while the one at At(2) only counts
        // down from 3 to 2.
        Place(At(0, 1));

        (EffectsAt(At(1)), EffectsAt(At(2))).ShouldBe(("No effects", "BoundBlock Before2 After3"));
        Board.CheckBound(At(1)).ShouldBeTrue();
    }

    [Fact]
    public void Blocks_never_take_the_last_free_slot()
    {
        // The ring surrounds all 6 slots of Start and each block spreads at the first tile; one
        // slot must still stay free.
        Lay([.. HexCoord.SingleRing(Start, 2).Select(place => new Hex(place, new BoundBlockEffect(1, 1)))]);

        Place(Start);

        Board.BoundHexes.Count.ShouldBe(1);
    }

    [Fact]
    public void Switching_off_frees_the_locked_cells_and_switching_on_starts_empty()
    {
        LayTurnArea(turns: 5);
        Place(Start);

        Manager.SetEnable(false, devLockState: false);
        // Placing on the locked cell works only because the effects are off.
        Place(Lock);
        Manager.SetEnable(true, devLockState: false);

        Model.Hexes.Count.ShouldBe(0);
    }

    [Fact]
    public void An_unreadable_effect_in_a_saved_level_costs_only_itself()
    {
        Lay(new Hex(At(3), new HardAddEffect(1), new ScoreAddEffect(4)));
        Place(Start);

        var saves = Site.World.Require<SaveManager>();
        string guid = Site.Session.Guid;
        Site.Save();
        // Renames one effect type in the saved text to something that cannot be read, then stores
        // it under the session's own key so that the next load meets it.
        string damaged = Json.Write(saves.LoadSessionByGuid(guid)).Replace("\"HardAdd\"", "\"Plum\"", StringComparison.Ordinal);
        Game.Runtime.Preferences.SetText(Session.GetSessionSaveKey(guid), damaged);

        SessionData saved = saves.LoadSessionByGuid(guid).ShouldNotBeNull();

        Game.ExpectErrors("EffectType 'Plum' cast to enum error");
        // The other effect on the same cell and the placed tile survive.
        saved.Grid!.BoardEffectsData!.ToString().ShouldBe("ScoreAdd 4");
        saved.Grid.Cells!.Count.ShouldBe(1);
    }

    /// <summary>
    /// The flag carries the countdown and the lock belongs to it through subgroup 1; a further lock
    /// with that number opens along with them.
    /// </summary>
    private void LayTurnArea(int turns, params Hex[] others) =>
        Lay([new Hex(Flag, new FlagForLocksTurnEffect(turns, 1)), new Hex(Lock, new LockWithTurnsEffect(1)), .. others]);

    private string TooltipAt(HexCoord place) => Controller.GetTooltipText(ConfigAssets.Get<TooltipManagerConfig>(), place);
}
