/*
 * Tests the life of a tile on the board: placing, turning, waking, showing, levelling, overrides
 * and removal. Put creates a hex that is still to be placed, while Lay goes through PlaceHex and
 * returns the hex found there. Timed effects are run with Game.Play before their outcome is read.
 * Several tests also look into the HexCoverData, because the hex writes state, turn and levels
 * back into it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class GameHexTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new(EmptyBoardFixture.Template(CoverTypes.Forest, 6, "Wood", "Forest"));

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void A_tile_comes_to_the_board_drops_and_settles()
    {
        GameHex hex = _fixture.Put(new HexCoord(1, 0), Wood());
        List<bool> placed = [];
        // Landing signals the byUser value given to Place, so the subscription has to come first.
        hex.OnAfterPlacedManuallyAsObservable().Subscribe(placed.Add);

        _fixture.Game.Play(0.5f);
        hex.HexPlace.Value.ShouldBe(HexPlaces.Placing);
        // While the tile hovers, its visual is detached from the hex; landing hangs it back there
        // at zero offset and full scale.
        hex.VisualTransform.Parent.ShouldBeNull();
        hex.VisualTransform.Position.Y.ShouldBeGreaterThan(0);

        hex.Place(byUser: true);
        _fixture.Game.Play(0.5f);
        hex.HexPlace.Value.ShouldBe(HexPlaces.Field);
        placed.ShouldBe([true]);
        hex.VisualTransform.Parent.ShouldBe(hex.Object);
        hex.VisualTransform.LocalPosition.ShouldBe(Vector3.Zero);
        hex.VisualTransform.LocalScale.ShouldBe(Vector3.One);
    }

    /// <summary>
    /// Sextants run against the sign of the angle, 60 degrees each: -300 gives 5, 60 gives -1, and
    /// -150, which is 2.5, gives 2. The result keeps its sign and is not brought into 0 to 5.
    /// </summary>
    [Theory]
    [InlineData(-300, 5)]
    [InlineData(60, -1)]
    [InlineData(-150, 2)]
    public void An_angle_between_two_sextants_counts_as_the_lesser_turn(float degrees, int sextants)
    {
        HexCoverData tile = Wood();
        GameHex hex = _fixture.Put(HexCoord.Zero, tile);

        hex.UpdateCellRotation(degrees, withNotify: true);

        hex.SextantRotation.Value.ShouldBe(sextants);
        tile.SextantRotation.ShouldBe(0, "only a whole turn is written into the tile");
    }

    [Fact]
    public void A_frozen_tile_refuses_to_turn_and_thaws_when_it_is_placed()
    {
        HexCoverData tile = Wood(), shown = Wood();
        GameHex hex = _fixture.Put(HexCoord.Zero, tile, HexStates.RotationDisable);
        hex.SetCoverDataOverride(shown);
        int tries = 0, changes = 0;
        hex.OnRotationTryAsObservable().Subscribe(_ => tries++);
        _fixture.Board.OnHexStateChanged.Subscribe(_ => changes++);

        // With withNotify the frozen tile reports a try and stays. Without it the freeze is
        // bypassed, and the turn is written into both the tile and its override.
        hex.SetSextantRotation(2, withNotify: true);
        (tries, hex.SextantRotation.Value).ShouldBe((1, 0));
        hex.SetSextantRotation(2, withNotify: false);
        (tries, hex.SextantRotation.Value, tile.SextantRotation, shown.SextantRotation).ShouldBe((1, 2, 2, 2));

        hex.Place(byUser: true);
        hex.HexState.Value.ShouldBe(HexStates.Active);
        (tile.HexState, shown.HexState).ShouldBe((HexStates.Active, HexStates.Active), "saved games must not freeze it again");
        // Thawing through Place does not raise the board's OnHexStateChanged.
        changes.ShouldBe(0);
    }

    [Fact]
    public void An_active_tile_wakes_all_that_sleep_beside_it()
    {
        GameHex first = Lay(new HexCoord(1, 0), HexStates.Disable), second = Lay(new HexCoord(2, 0), HexStates.Disable);
        GameHex mystic = Lay(new HexCoord(3, 0), HexStates.Mystic), beyond = Lay(new HexCoord(4, 0), HexStates.Disable);
        _fixture.Board.UpdateBound(new HexCoord(2, 0));
        // Sleeping tiles offer no free slots, so UpdateBound has made none.
        _fixture.Board.BoundHexes.Count.ShouldBe(0);

        // Waking passes from neighbour to neighbour, from (0, 0) to (1, 0) to (2, 0). The mystic
        // tile at (3, 0) neither changes nor passes it on, so (4, 0) sleeps on.
        Lay(HexCoord.Zero, HexStates.Active);

        (first.HexState.Value, second.HexState.Value).ShouldBe((HexStates.Active, HexStates.Active));
        (mystic.HexState.Value, beyond.HexState.Value).ShouldBe((HexStates.Mystic, HexStates.Disable));
        second.HexCoverData!.HexState.ShouldBe(HexStates.Active);
        _fixture.Board.BoundHexes.ContainsKey(new HexCoord(2, 1)).ShouldBeTrue("there are free slots around a tile that has woken");
        // Three active tiles of 6 sides make 18; the mystic and the sleeping one add nothing.
        _fixture.Board.CoverTypesTotalStats.Values.Sum().ShouldBe(3 * 6, "tiles that have woken are counted, as they are after a resume");
    }

    /// <summary>
    /// The hidden tile's own distance of 3 decides, inclusively: an active tile at 3 reveals it,
    /// one at 4 does not. A disabled tile fails at 3 but still reveals its direct neighbour.
    /// </summary>
    [Theory]
    [InlineData(3, HexStates.Active, true)]
    [InlineData(3, HexStates.Disable, false)]
    [InlineData(1, HexStates.Disable, true)]
    [InlineData(4, HexStates.Active, false)]
    public void A_hidden_tile_shows_when_something_near_shows(int distance, HexStates state, bool isSeen)
    {
        GameHex hidden = _fixture.Put(HexCoord.Zero, Wood(), visibilityDistance: 3);
        GameHex other = _fixture.Put(new HexCoord(distance, 0), Wood(), state, visibilityDistance: 9);
        hidden.IsVisible.Value.ShouldBeFalse();

        other.UpdateVisibilityByDistance(9);

        other.IsVisible.Value.ShouldBeTrue();
        hidden.IsVisible.Value.ShouldBe(isSeen);
    }

    [Fact]
    public void Woods_rise_with_the_woods_around_them()
    {
        // The straight curve makes the level equal to the number of like neighbours: two woods and
        // a town beside the first wood give it 2.
        _fixture.Board.Config.CoverLevelByNeighborsCount = Curve.Straight((0, 0), (6, 6));
        GameHex hex = Lay(HexCoord.Zero);
        Lay(new HexCoord(1, 0));
        GameHex town = Lay(new HexCoord(0, 1), tile: EmptyBoardFixture.Tile((CoverTypes.Town, 6)));
        GameHex last = Lay(new HexCoord(-1, 0));
        CoverElement wood = hex.HexCoverData!.Elements[0];

        _fixture.Board.UpgradeTiles(HexCoord.Zero);
        wood.Level.ShouldBe(2);
        town.HexCoverData!.Elements[0].Level.ShouldBe(0);

        _fixture.Board.ReservedHexCoords.Add(HexCoord.Zero);
        hex.RemoveNeighbor(last);
        wood.Level.ShouldBe(2, "a reserved place takes no levels");
        _fixture.Board.ReservedHexCoords.Clear();
        hex.UpdateElementLevelsByNeighborsCount();
        wood.Level.ShouldBe(1);
        // 1 - 5 would be -4, but the level stops at 0.
        hex.ChangeSectorLevel(wood, -5);
        wood.Level.ShouldBe(0);
    }

    [Fact]
    public void Woods_that_wake_have_the_height_that_their_neighbours_give_them()
    {
        _fixture.Board.Config.CoverLevelByNeighborsCount = Curve.Straight((0, 0), (6, 6));
        GameHex[] woods = [.. Enumerable.Range(0, 3).Select(x => Lay(new HexCoord(x, 0), HexStates.Disable))];

        woods[0].SetHexState(HexStates.Active);

        // Waking the first wakes the whole row, and the levels count the woods beside each: one at
        // the ends, two in the middle.
        woods.Select(static hex => hex.HexCoverData!.Elements[0].Level).ShouldBe([1, 2, 1]);
    }

    [Fact]
    public void An_override_is_shown_in_place_of_the_tile_until_it_ends_or_becomes_the_tile()
    {
        HexCoverData tile = Wood(), other = EmptyBoardFixture.Tile((CoverTypes.Town, 6));
        GameHex hex = _fixture.Put(HexCoord.Zero, tile);
        List<HexCoverData?> shown = [];
        hex.OnHexCoverDataUpdatedAsObservable().Subscribe(shown.Add);

        // Nothing is overridden yet, so this call signals nothing: five calls leave four entries
        // in the list.
        hex.ApplyCoverDataOverride();
        hex.SetCoverDataOverride(other);
        hex.ResetOverride();
        hex.SetCoverDataOverride(other);
        hex.ApplyCoverDataOverride();

        shown.ShouldBe([other, tile, other, other]);
        hex.OriginalHexCoverData.ShouldBe(other);
        // Once applied, the override is the tile itself, so a reset has nothing older to return
        // to.
        hex.ResetOverride();
        hex.HexCoverData.ShouldBe(other);
    }

    [Fact]
    public void What_is_taken_back_shrinks_and_gives_its_covers_back()
    {
        GameHex hex = _fixture.Put(HexCoord.Zero, Wood());
        // Visual and cover are fetched before the removal, since they are reached through the hex,
        // which is destroyed.
        SceneObject visual = hex.VisualTransform;
        Cover cover = ((HexVisual)hex.HexVisual!).Covers.Single();

        // The shrinking is still under way after 0.3 and over by 0.6. Hex and visual are then
        // destroyed, while the cover lives on in the pool.
        hex.SoftDestroy();
        _fixture.Game.Play(0.3f);
        visual.Alive().ShouldBeTrue();
        _fixture.Game.Play(0.3f);

        (hex.Alive(), visual.Alive(), cover.Alive()).ShouldBe((false, false, true));
        cover.InPool.Value.ShouldBeTrue();
    }

    private static HexCoverData Wood() => EmptyBoardFixture.Tile((CoverTypes.Forest, 6));

    private GameHex Lay(HexCoord place, HexStates state = HexStates.Active, HexCoverData? tile = null)
    {
        _fixture.Board.PlaceHex(place, tile ?? Wood(), sextantRotation: 0, state);
        return _fixture.Board.GetGameHex(place)!;
    }
}
