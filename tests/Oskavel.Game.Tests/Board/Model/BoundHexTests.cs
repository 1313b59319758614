/*
 * Tests the free slots that the board offers beside laid tiles: their state for the tile in hand,
 * their age and charge, the covers they see and how they shrink out of view. Lay puts a tile
 * straight on the board and makes slots around it, Take puts one in the hand, and Confirm goes the
 * whole way from hand to board. Slot looks up the one at Place, so a tile must lie beside Place
 * first.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class BoundHexTests : IDisposable
{
    private static readonly HexCoord Place = new(0, 1);

    private readonly EmptyBoardFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// A null leaves out the wish at Place or the tile in hand. Water meets a wish for Water, and
    /// so does Chameleon, while Field is refused. A wish for Any takes a common tile but refuses a
    /// unique one, which is welcome where there is no wish.
    /// </summary>
    [Theory]
    [InlineData(null, CoverTypes.Field, BoundHex.States.Active)]
    [InlineData(CoverTypes.Water, CoverTypes.Water, BoundHex.States.ActivePlus)]
    [InlineData(CoverTypes.Water, CoverTypes.Chameleon, BoundHex.States.ActivePlus)]
    [InlineData(CoverTypes.Water, CoverTypes.Field, BoundHex.States.Disabled)]
    [InlineData(CoverTypes.Any, CoverTypes.Field, BoundHex.States.Active)]
    [InlineData(CoverTypes.Any, CoverTypes.Field, BoundHex.States.Disabled, CoverRarityTypes.Unique)]
    [InlineData(null, CoverTypes.Field, BoundHex.States.Active, CoverRarityTypes.Unique)]
    [InlineData(CoverTypes.Water, null, BoundHex.States.Active)]
    public void It_tells_how_well_the_next_tile_goes_there(
        CoverTypes? wanted, CoverTypes? cover, BoundHex.States state, CoverRarityTypes rarity = CoverRarityTypes.Common)
    {
        Lay(HexCoord.Zero);
        if (wanted is { } wish)
            _fixture.Board.RegisterGridUser(Place, new Wish(wish));
        if (cover is { } next)
            Take(EmptyBoardFixture.Tile(rarity, (next, 6)));

        Slot.State.ShouldBe(state);
    }

    [Fact]
    public void While_a_tile_is_placed_the_others_look_disabled_and_can_still_be_chosen()
    {
        _fixture.Board.UpdateStartBoundHex(HexCoord.Zero);
        _fixture.Board.GetBoundHex(HexCoord.Zero)!.State.ShouldBe(BoundHex.States.Bouncing);
        Lay(HexCoord.Zero);
        Take(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));

        // The tile is now pending at (1, 0). State takes that into account and
        // StateWithoutPendingTile does not.
        _fixture.Board.TryToCreateCell(new HexCoord(1, 0), _fixture.Hand.GetCurrentTile(), 0).ShouldBeTrue();
        Slot.State.ShouldBe(BoundHex.States.Disabled);
        Slot.StateWithoutPendingTile.ShouldBe(BoundHex.States.Active);

        _fixture.Board.RemoveCurrentHex(isRemoving: false);
        Slot.State.ShouldBe(BoundHex.States.Active);
    }

    [Fact]
    public void An_override_outlives_what_is_computed()
    {
        Lay(HexCoord.Zero);
        Take(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Board.RegisterGridUser(Place, new Wish(CoverTypes.Water));

        // Field against a wish for Water computes to Disabled, so Active can only come from the
        // override. Setting None lifts the override, and Disabled shows again.
        Slot.SetBoundOverrideState(BoundHex.States.Active);
        _fixture.Board.CallGridUsersUpdate();
        Slot.State.ShouldBe(BoundHex.States.Active);
        Slot.SetBoundOverrideState(BoundHex.States.None);
        Slot.State.ShouldBe(BoundHex.States.Disabled);
    }

    [Fact]
    public void It_ages_with_every_tile_and_gathers_charge_between_enough_of_them()
    {
        Lay(HexCoord.Zero);
        Lay(new HexCoord(1, 0), HexStates.Mystic);
        Confirm(new HexCoord(-1, 1));
        // The two tiles put down by Lay have not aged the slot; the confirmed one has.
        Slot.LifeTime.ShouldBe(1);
        Slot.Charge.ShouldBe(3);

        // Charge adds up: the 3 stays and this tile brings 4 * 2, which makes 11.
        Confirm(new HexCoord(-1, 2));
        (Slot.LifeTime, Slot.Charge).ShouldBe((2, 3 + 4 * 2));
        _fixture.Board.GetBoundHex(new HexCoord(-1, 3))!.LifeTime.ShouldBe(1, "it hears of the tile that it was made for");
    }

    [Fact]
    public void What_neighbours_show_counts_only_while_they_are_there()
    {
        Lay(HexCoord.Zero);
        Slot.GetCover(4, out CoverTypes cover).ShouldBeTrue();
        cover.ShouldBe(CoverTypes.Forest);

        Slot.SetCoverMask(4, false);
        // Sides wrap round, so -2 is side 4 again (-2 + 6). The mask hides the cover from
        // GetCover, yet CoverScheme keeps it.
        Slot.GetCover(-2, out cover).ShouldBeFalse();
        cover.ShouldBe(CoverTypes.None);
        Slot.CoverScheme[4].ShouldBe(CoverTypes.Forest);
    }

    [Theory]
    [InlineData(CoverTypes.Any, BoundHex.States.Active)]
    [InlineData(CoverTypes.Water, BoundHex.States.ActivePlus)]
    public void What_is_seen_of_it_shrinks_away_when_the_player_can_place_no_more(CoverTypes wanted, BoundHex.States state)
    {
        Lay(HexCoord.Zero);
        _fixture.Board.RegisterGridUser(Place, new Wish(wanted));
        Take(EmptyBoardFixture.Tile((CoverTypes.Water, 6)));
        Slot.State.ShouldBe(state);
        _fixture.Game.Step();

        _fixture.Board.HideBoundHexes(true);
        _fixture.Game.Play(0.1f);
        (IsDrawn(), Slot.Object.LocalScale.X is > 0 and < 1).ShouldBe((true, true));
        float size = Slot.Object.LocalScale.X;
        // Showing halfway through the shrinking keeps the size reached instead of jumping back to
        // 1.
        _fixture.Board.HideBoundHexes(false);
        (IsDrawn(), Slot.Object.LocalScale.X).ShouldBe((true, size), "tiles landed");
        _fixture.Board.HideBoundHexes(true);
        _fixture.Game.Play(0.2f);
        IsDrawn().ShouldBeFalse();
        _fixture.Board.HideBoundHexes(false);
        // No time passes between these two calls: a slot that had vanished vanishes again at once,
        // without a second shrinking.
        _fixture.Board.HideBoundHexes(true);
        IsDrawn().ShouldBeFalse("it was hidden before");
        _fixture.Board.HideBoundHexes(false);
        (IsDrawn(), Slot.Object.LocalScale.X).ShouldBe((true, 1));

        bool IsDrawn() => Slot.Object.Children.Any(static part => part.ActiveSelf);
    }

    private BoundHex Slot => _fixture.Board.GetBoundHex(Place)!;

    private void Lay(HexCoord place, HexStates state = HexStates.Active)
    {
        _fixture.Board.PlaceHex(place, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)), sextantRotation: 0, state);
        _fixture.Board.UpdateBound(place);
        _fixture.Board.HideBoundHexes(false);
    }

    private void Take(HexCoverData tile)
    {
        _fixture.Hand.AddTileToTail(tile);
        _fixture.Hand.UpdateCurrentTile();
    }

    /// <summary>Places a tile as the player does.</summary>
    private void Confirm(HexCoord place)
    {
        // TryToCreateCell is handed the hand's current tile, so the hand has to be filled first.
        // The cell is then pending until the last two calls register and place it.
        Take(EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
        _fixture.Board.TryToCreateCell(place, _fixture.Hand.GetCurrentTile(), 0).ShouldBeTrue();
        _fixture.Board.RegisterCurrentGameHex(isMoving: false);
        _fixture.Board.PlaceCurrentGameHex();
    }
}
