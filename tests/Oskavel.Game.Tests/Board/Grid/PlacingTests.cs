/*
 * Follows a tile through its life on the board: tried on a slot, turned, placed, taken back,
 * replaced, erased or cleared. Trying makes it the current tile without adding it to GameHexes,
 * registering joins it to its neighbours, and placing makes it stay and moves the slots. Several
 * tests call Listen once the setup is done and then wrap each action in Told, which returns just
 * the events that action raised. The order of those events is part of what is checked, since
 * listeners may rely on it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk;
using R3;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class PlacingTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new(
        EmptyBoardFixture.Template(CoverTypes.Forest, 6, "Wood", "Forest"), EmptyBoardFixture.Template(CoverTypes.Field, 6, "Rich field", "Field", level: 2));
    /// <summary>
    /// Shared log of one test: the subscriptions made in Listen write to it, and Told empties it
    /// before each action.
    /// </summary>
    private readonly List<string> _told = [];

    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void One_placement_is_told_step_by_step()
    {
        Board.PlaceHex(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)), 0, HexStates.Active);
        Board.UpdateAllBoundCells();
        HexCoverData tile = EmptyBoardFixture.Tile((CoverTypes.Field, 3), (CoverTypes.Forest, 3));
        _fixture.Hand.AddTileToHead(tile);
        QuendleApp.init();
        _fixture.Game.Step();
        QuendleExt.GetQuendleGameConfig().game_tiles_autoupgrade_enabled = 1;
        // Called after the setup so that the events of the first tile and the hand stay out of the
        // log.
        Listen();

        // Only the current tile changes here; the grid is not touched until the tile is
        // registered.
        Told(() => Board.TryToCreateCell(new HexCoord(1, 0).WorldPosition(), tile, 2).ShouldBeTrue())
            .ShouldBe(["current (1,0)"]);
        Told(() => Board.RegisterCurrentGameHex(isMoving: false)).ShouldBe(
        [
            "grid (1,0)",
            // The manager still had the turn of the last tile, so this one is turned to its own while it is registered.
            "grid (1,0)", "transmutation (1,0)", "rotated 2 -> 2", "after rotated", "connections 1",
            "registered (1,0)", "connections 1",
        ]);
        // A turn repeats the round of transmutation, rotation and connections, but not the
        // registration.
        Told(() => _fixture.Manager.SetCurrentTileSextantRotation(3)).ShouldBe(
            ["grid (1,0)", "transmutation (1,0)", "rotated 2 -> 3", "after rotated", "connections 1"]);
        // The slot under the tile goes and three come. The tile at (1,0) has six neighbours: one
        // is the first tile, two already have slots, and (2,0), (1,1) and (2,-1) are new. Slots
        // change before "placed" is told, so its listeners see the new ones. The mode turns to
        // ReadOnly before the hand reports 0.
        Told(Board.PlaceCurrentGameHex).ShouldBe(
        [
            "before placed (1,0)", "current none", "grid (1,0)", "connection results 1", "level (1,0)", "level (0,0)",
            "slot gone (1,0)", "slot (2,0)", "slot (1,1)", "slot (2,-1)",
            "bounds 1.7", "placed (1,0)", "connections none", "after cell placed (1,0)",
            "largest Field", "largest Forest", "land (1,0)",
            "mode ReadOnly", "hand 0", "after placed (1,0)",
        ]);
    }

    [Fact]
    public void Where_woods_grow_at_once_they_follow_each_turn_of_the_tile_beside_them()
    {
        QuendleApp.init();
        _fixture.Game.Step();
        QuendleExt.GetQuendleGameConfig().game_upgrade_mode = (int)UpgradeModes.Instant;
        // On this straight line the level equals the number of matching edges, so one touching
        // edge gives level 1.
        Board.Config.CoverLevelByNeighborsCount = Curve.Straight((0, 0), (6, 6));
        GameHex wood = _fixture.Play(HexCoord.Zero, Wood());
        _fixture.Try(new HexCoord(1, 0), EmptyBoardFixture.Tile((CoverTypes.Forest, 3), (CoverTypes.Field, 3)));

        // The tile at (1,0) touches the wood with its side 3. Its forest starts on sides 0 to 2
        // and moves on by the turn: turn 3 covers sides 3 to 5 and turn 2 covers 2 to 4, so both
        // match. Turn 0 covers 0 to 2 and turn 4 covers 4, 5 and 0, so neither does. Going back to
        // 0 shows that a level is also lost again.
        foreach ((int turn, int level) in new[] { (3, 1), (0, 0), (4, 0), (2, 1) })
        {
            _fixture.Manager.SetCurrentTileSextantRotation(turn);
            wood.HexCoverData!.Elements[0].Level.ShouldBe(level, $"turned {turn} times");
        }
    }

    /// <summary>
    /// The limit itself is already too far: 0.39 counts and 0.4 does not.
    /// </summary>
    [Theory]
    [InlineData(0.39f, true)]
    [InlineData(0.4f, false)]
    public void A_tap_must_be_near_the_centre_of_a_slot(float distance, bool isMeant)
    {
        _fixture.Hand.AddTileToHead(Wood());
        Board.UpdateStartBoundHex(new HexCoord(0, 2));
        // The tap is also 5 above the board, which must not count towards the distance.
        Vector3 tap = new HexCoord(0, 2).WorldPosition() + new Vector3(0, 5, distance);

        Board.TryToCreateCell(tap, Wood(), 0).ShouldBe(isMeant);
        // Even an accepted tap only makes a current tile; nothing is placed yet.
        Board.GameHexes.ShouldBeEmpty();
    }

    [Fact]
    public void A_tap_does_nothing_where_no_tile_can_go()
    {
        Board.TryToCreateCell(HexCoord.Zero, Wood(), 0).ShouldBeFalse("There is no slot.");
        _fixture.Play(HexCoord.Zero, Wood());
        Board.TryToCreateCell(HexCoord.Zero, Wood(), 0).ShouldBeFalse("A tile lies there.");
        // Placing with an empty hand makes the board read-only and its slots disabled, so a tile
        // in hand is needed for the one override below to be what refuses.
        _fixture.Hand.AddTileToHead(Wood());
        Board.GetBoundHex(new HexCoord(1, 0))!.SetBoundOverrideState(BoundHex.States.Disabled);
        Board.TryToCreateCell(new HexCoord(1, 0), Wood(), 0).ShouldBeFalse("The slot is disabled.");

        // A preprocessor that returns null vetoes the tile. This one refuses places with a
        // negative Q, so (-1,0) fails while (0,1) passes.
        Board.AddHexCoverDataPreprocessor((place, tile) => place.Q < 0 ? null : tile);
        Board.TryToCreateCell(new HexCoord(-1, 0).WorldPosition(), Wood(), 0).ShouldBeFalse("A feature is against it.");
        Board.TryToCreateCell(new HexCoord(0, 1).WorldPosition(), Wood(), 0).ShouldBeTrue();
    }

    [Fact]
    public void A_frozen_tile_lies_as_it_is_until_it_is_placed()
    {
        HexCoverData tile = Wood();
        tile.HexState = HexStates.RotationDisable;
        _fixture.Try(HexCoord.Zero, tile);
        GameHex hex = Board.CurrentGameHex.Value!;
        Listen();

        // The turn is refused without any event, and it is not kept for later: the rotation is
        // still 0 after placing.
        Told(() => _fixture.Manager.SetCurrentTileSextantRotation(2)).ShouldBeEmpty();
        hex.Object.Rotation.ShouldBe(Quaternion.Identity);

        Board.PlaceCurrentGameHex();
        // The frozen state ends with the placement, which makes the tile an ordinary active one.
        hex.HexState.Value.ShouldBe(HexStates.Active);
        tile.SextantRotation.ShouldBe(0);
    }

    [Fact]
    public void A_tile_can_be_taken_back()
    {
        GameHex first = _fixture.Play(HexCoord.Zero, Wood());
        _fixture.Try(new HexCoord(1, 0), Wood());
        Listen();

        // The False at the end marks a tile that was taken back and not erased; erasing a placed
        // tile reports True.
        Told(() => Board.RemoveCurrentHex(isRemoving: false))
            .ShouldBe(["current none", "grid (1,0)", "removed (1,0) False", "connections none"]);
        Board.GameHexes.Keys.ShouldBe([HexCoord.Zero]);
        Board.BoundHexes.Count.ShouldBe(6);
        // Both woods had joined into one area while the second was tried. Its six parts must be
        // gone again, leaving 6 and not 12.
        Board.Areas.Values.ShouldHaveSingleItem().Size.ShouldBe(6);
        first.Neighbors.ShouldBeEmpty();
        // The place of the current cell is remembered after the tile has gone.
        Board.GetCurrentCellPos().ShouldBe(new HexCoord(1, 0).WorldPosition());

        // Leaves time for the removed tile to be destroyed, so that the world holds only the first
        // one.
        _fixture.Game.Play(1);
        _fixture.Game.Runtime.World.FindAll<GameHex>().ShouldBe([first]);
    }

    [Fact]
    public void Placed_tiles_can_be_erased_down_to_the_first_slot()
    {
        _fixture.Play(HexCoord.Zero, Wood());
        _fixture.Play(new HexCoord(1, 0), Wood());
        Board.TryToRemoveCell(HexCoord.Zero.WorldPosition()).ShouldBeFalse("There is no tile to put in its place.");

        _fixture.Hand.AddTileToHead(Wood());
        // This only picks the tile up as the current one; RemoveCurrentGameHex below does the
        // erasing.
        Board.TryToRemoveCell(HexCoord.Zero.WorldPosition()).ShouldBeTrue();
        Listen();
        Told(Board.RemoveCurrentGameHex).ShouldContain("removed (0,0) True");
        // The ring of the remaining tile includes the erased place, which is a slot again. Slots
        // that only the erased tile held open are gone.
        Board.BoundHexes.Keys.ShouldBe(HexCoord.SingleRing(new HexCoord(1, 0), 1), ignoreOrder: true);
        Board.GetBoundHex(HexCoord.Zero)!.State.ShouldBe(BoundHex.States.Active);

        Board.SelectGameHex(new HexCoord(1, 0));
        Board.RemoveCurrentGameHex();
        // With the last tile gone the board falls back to one slot at its start, so play can begin
        // again.
        Board.BoundHexes.Keys.ShouldBe([Board.StartGridPosition]);
        Board.Areas.ShouldBeEmpty();
    }

    [Fact]
    public void A_tile_that_replaces_another_leaves_nothing_of_it()
    {
        GameHex neighbour = _fixture.Play(HexCoord.Zero, Wood());
        GameHex old = _fixture.Play(new HexCoord(1, 0), Wood());
        // No removal is asked for first: placing on an occupied place has to destroy the old tile
        // itself.
        Board.PlaceHex(new HexCoord(1, 0), Wood(), 0, HexStates.Active);

        old.IsDestroyed.ShouldBeTrue();
        neighbour.Neighbors.Values.ShouldBe([Board.GetGameHex(new HexCoord(1, 0))]);
        // Two woods of six parts make 12; an area of 18 would still hold the replaced tile.
        Board.Areas.Values.ShouldHaveSingleItem().Size.ShouldBe(12);
    }

    [Fact]
    public void No_slot_looks_free_when_the_last_tile_is_placed()
    {
        _fixture.Play(HexCoord.Zero, Wood());
        _fixture.Try(new HexCoord(1, 0), Wood());
        // The mode changes while the tile is still being tried, so the three slots that its
        // placement opens must come up disabled as well.
        Board.ChangeMode(GridModes.ReadOnly);
        Board.PlaceCurrentGameHex();

        // Six slots around the first tile, less the one taken, plus three new ones make 8.
        Board.BoundHexes.Count.ShouldBe(8);
        Board.BoundHexes.Values.ShouldAllBe(slot => slot.State == BoundHex.States.Disabled);
        Board.HasWhereToPlaceTile().ShouldBeFalse();
    }

    [Fact]
    public void A_cleared_board_is_empty_but_ready()
    {
        _fixture.Play(HexCoord.Zero, Wood());
        int there = 0;
        // The event must come before anything is removed, so that listeners can still read the
        // tiles.
        Board.OnBeforeGridClearingAsObservable().Subscribe(_ => there = Board.GameHexes.Count);
        Board.ClearGrid();

        there.ShouldBe(1);
        (Board.GameHexes.Count, Board.BoundHexes.Count, Board.TriCells.Count, Board.Areas.Count).ShouldBe((0, 0, 0, 0));
        (Board.CoverTypesTotalStats.Count, Board.GetCoverTypeMaxAreaStats(CoverTypes.Forest)).ShouldBe((0, 0));
        // The objects leave the world by the next step, not necessarily within the call.
        _fixture.Game.Step();
        _fixture.Game.Runtime.World.FindAll<GridHexBase>().ShouldBeEmpty();
        // Must work without any further setup, which shows that clearing leaves a usable board.
        _fixture.Play(HexCoord.Zero, Wood());
    }

    [Fact]
    public void A_board_at_rest_takes_no_memory()
    {
        _fixture.Play(HexCoord.Zero, Wood());
        _fixture.Play(new HexCoord(1, 0), Wood());
        // Lets the effects of placing run out first, because their memory is not what is measured.
        _fixture.Game.Play(5);

        _fixture.Game.MemoryTaken(frames: 60).ShouldBe(0);
    }

    private static HexCoverData Wood() => EmptyBoardFixture.Tile((CoverTypes.Forest, 6));

    /// <summary>
    /// Subscribes the log to the board's events, in one format per event. Skip(1) drops the value
    /// that a reactive property hands over on subscribing, so only changes are logged. Call it once
    /// per test: a second call would log each event twice.
    /// </summary>
    private void Listen()
    {
        Board.CurrentGameHex.Skip(1).Subscribe(hex => _told.Add($"current {hex?.GridPos.ToString() ?? "none"}"));
        Board.Mode.Skip(1).Subscribe(mode => _told.Add($"mode {mode}"));
        Board.ConnectionResult.Skip(1).Subscribe(result => _told.Add($"connections {result?.MatchingCount.ToString() ?? "none"}"));
        Board.BoundHexes.Added.Subscribe(slot => _told.Add($"slot {slot.Key}"));
        Board.BoundHexes.Removed.Subscribe(slot => _told.Add($"slot gone {slot.Key}"));
        Board.OnBeforeGameHexPlaced.Subscribe(hex => _told.Add($"before placed {hex.GridPos}"));
        Board.OnAfterGameHexPlaced.Subscribe(hex => _told.Add($"after placed {hex.GridPos}"));
        Board.OnBoundsEncapsulated.Subscribe(bounds => _told.Add(FormattableString.Invariant($"bounds {bounds.Size.X:0.0}")));
        Board.OnGameHexRegisteredAsObservable().Subscribe(data => _told.Add($"registered {data.HexCoord}"));
        Board.OnGameHexPlacedAsObservable().Subscribe(hex => _told.Add($"placed {hex.GridPos}"));
        Board.OnAfterGameHexPlacedAsObservable().Subscribe(hex => _told.Add($"after cell placed {hex.GridPos}"));
        Board.OnGameHexRemovedAsObservable().Subscribe(data => _told.Add($"removed {data.HexCoord} {data.IsErased}"));
        Board.OnGameHexTransmutationAsObservable().Subscribe(place => _told.Add($"transmutation {place}"));
        Board.OnGameHexRotatedAsObservable().Subscribe(data => _told.Add($"rotated {data.PrevSextantRotation} -> {data.SextantRotation}"));
        Board.OnAfterGameHexRotatedAsObservable().Subscribe(_ => _told.Add("after rotated"));
        Board.OnConnectionResultsAsObservable().Subscribe(result => _told.Add($"connection results {result.MatchingCount}"));
        Board.OnHexGridUpdatedAsObservable().Subscribe(place => _told.Add($"grid {place}"));
        Board.OnHexCoverLevelChangeAsObservable().Subscribe(hex => _told.Add($"level {hex.GridPos}"));
        Board.OnLandChanged.Subscribe(hex => _told.Add($"land {hex.GridPos}"));
        Board.CoverTypeMaxAreaChangedAsObservable().Subscribe(cover => _told.Add($"largest {cover}"));
        _fixture.Hand.Tiles.CountChanged.Subscribe(count => _told.Add($"hand {count}"));
    }

    /// <summary>
    /// Runs one action and returns what it raised. The result is a copy, because the next call
    /// clears the shared list.
    /// </summary>
    private List<string> Told(Action play)
    {
        _told.Clear();
        play();
        return [.. _told];
    }
}
