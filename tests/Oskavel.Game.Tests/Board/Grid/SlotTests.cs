/*
 * Tests the slots around placed tiles: where they open, which covers they face, how they age and
 * charge, and when they may be used. A slot exists because of a neighbouring tile, a registered
 * grid user or the start of the board, and layers can forbid it. CurrentBoundTypes counts the
 * covers that all slots face and is kept up to date as tiles come and go, so the tests compare it
 * with expected texts or a full recount. Faces and FacedCovers turn slot state into short strings
 * for that.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class SlotTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new(EmptyBoardFixture.Template(CoverTypes.Sand, 6, "Dunes"));

    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Slots_lie_around_tiles_and_know_what_they_face()
    {
        HexCoverData tile = EmptyBoardFixture.Tile((CoverTypes.Field, 3), (CoverTypes.Water, 3));
        // With one turn the field lies on sides 1 to 3 and the water on 4, 5 and 0. The slot at
        // (1,0) meets side 0, which is water, with its own side 3; the slot at (0,1) meets side 1,
        // which is field, with its side 4.
        tile.SextantRotation = 1;
        _fixture.Play(HexCoord.Zero, tile);

        Board.BoundHexes.Keys.ShouldBe(HexCoord.SingleRing(HexCoord.Zero, 1), ignoreOrder: true);
        Faces(new HexCoord(1, 0)).ShouldBe("3:Water");
        Faces(new HexCoord(0, 1)).ShouldBe("4:Field");

        _fixture.Play(new HexCoord(1, 0), EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
        // Six slots, less the one taken, plus the three that only the second tile touches.
        Board.BoundHexes.Count.ShouldBe(8);
        Faces(new HexCoord(0, 1)).ShouldBe("4:Field 5:Forest");
        // It was there when the second tile was placed; slots that come with a tile count that one too.
        Board.GetBoundHex(new HexCoord(0, 1))!.LifeTime.ShouldBe(2);
        Board.GetBoundHex(new HexCoord(2, 0))!.LifeTime.ShouldBe(1);

        // A point near the edge of the tile is still the tile's.
        Vector3 edge = new HexCoord(-1, 0).WorldPosition() / 2;
        Board.CheckBound(edge * 0.98f).ShouldBeFalse();
        Board.CheckBound(edge * 1.02f).ShouldBeTrue();

        Board.SelectGameHex(new HexCoord(1, 0));
        Board.RemoveCurrentGameHex();
        // Erasing the second tile must also take its forest off the slots that remain.
        Faces(new HexCoord(0, 1)).ShouldBe("4:Field");
    }

    [Fact]
    public void Sleeping_and_mystic_tiles_open_no_places_until_they_wake()
    {
        GameHex hex = _fixture.Put(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)), HexStates.Mystic);
        Board.RegisterHexCell(hex, isMoving: false, notify: false);
        Board.SavedPlace(hex);
        // Even a full update opens nothing around a mystic tile.
        Board.UpdateAllBoundCells();
        Board.BoundHexes.ShouldBeEmpty();

        // The change of state alone opens the six slots, with no further call to update them.
        hex.SetHexState(HexStates.Active);
        Board.BoundHexes.Count.ShouldBe(6);
    }

    [Fact]
    public void Users_keep_places_open_and_layers_close_them()
    {
        // A user holds a slot open with no tile near it, and the slot goes when the user does.
        Board.RegisterGridUser(new HexCoord(5, 5), new Wish(CoverTypes.Any));
        Board.BoundHexes.Keys.ShouldBe([new HexCoord(5, 5)]);
        Board.RemoveGridUser(new HexCoord(5, 5));
        Board.BoundHexes.ShouldBeEmpty();

        // Both conditions must hold for a slot. Of the six places around zero, only (-1,0) and
        // (0,-1) have neither Q nor R above 0; (1,-1) fails the first and (-1,1) the second.
        Board.AddGridLayer(new FakeGridLayer { IsUnlocked = place => place.Q <= 0, MayHaveSlot = place => place.R <= 0 });
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        Board.BoundHexes.Keys.ShouldBe([new HexCoord(-1, 0), new HexCoord(0, -1)], ignoreOrder: true);
    }

    [Fact]
    public void Slots_can_be_used_as_long_as_the_level_has_tiles()
    {
        Session session = _fixture.StartLevel(new SessionSetup { Biome = EmptyBoardFixture.Biome, Tiles = 1, ScoreToWin = 100 });
        BoundHex slot = Board.GetBoundHex(Board.StartGridPosition).ShouldNotBeNull();
        slot.State.ShouldBe(BoundHex.States.Bouncing);

        // The mode follows the number of tiles left: at 0 the board is read-only and the slot
        // disabled, and new tiles undo both.
        session.ChangeResource(SessionResourceTypes.Tiles, -1);
        (Board.Mode.Value, slot.State).ShouldBe((GridModes.ReadOnly, BoundHex.States.Disabled));
        session.ChangeResource(SessionResourceTypes.Tiles, 3);
        (Board.Mode.Value, slot.State).ShouldBe((GridModes.Creating, BoundHex.States.Bouncing));

        // Editor mode holds: the request for Creating after it is ignored, and a slot asked for in
        // that mode is not made.
        Board.ChangeMode(GridModes.Editor);
        Board.ChangeMode(GridModes.Creating);
        Board.Mode.Value.ShouldBe(GridModes.Editor);
        Board.CreateBoundHex(new HexCoord(9, 9), 0, 0);
        Board.GetBoundHex(new HexCoord(9, 9)).ShouldBeNull();
    }

    [Fact]
    public void Faced_covers_follow_tiles_that_are_overridden_or_set_but_not_one_that_is_only_tried()
    {
        GameHex hex = _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        // Each of the six slots faces one edge of the tile, so the counts add up to 6.
        FacedCovers().ShouldBe("Field 6");

        hex.SetCoverDataOverride(EmptyBoardFixture.Tile((CoverTypes.Forest, 4), (CoverTypes.Water, 2)));
        // The counts are read after this call, which makes the board take up the overridden covers
        // at this place.
        Board.UpdateTriInGridPos(HexCoord.Zero);
        FacedCovers().ShouldBe("Forest 4, Water 2");
        Board.CanMatch(EmptyBoardFixture.Tile((CoverTypes.Field, 6))).ShouldBeFalse();

        // One slot lies between the two tiles.
        var town = new GameHexData(new HexCoord(2, 0), 0, EmptyBoardFixture.Tile((CoverTypes.Town, 6)).ToCoverData(), HexStates.Active, 0);
        // Only the slot at (1,0) touches the town, so it counts once. SetTile opens no slots of
        // its own here; with a full ring the town would count 6.
        Board.SetTile(town, spawnDelay: 0, duration: 0, silent: true);
        FacedCovers().ShouldBe("Forest 4, Town 1, Water 2");

        // The tried tile adds no sand, and the slot under it still counts the edge that it faces.
        _fixture.Try(new HexCoord(-1, 0), EmptyBoardFixture.Tile((CoverTypes.Sand, 6)));
        FacedCovers().ShouldBe("Forest 4, Town 1, Water 2");
        Board.ClearGrid();
        FacedCovers().ShouldBe("");
    }

    /// <summary>
    /// Plays 150 turns of placing, taking back and erasing, and compares the board's running values
    /// with a simple model kept by the test.
    /// </summary>
    [Fact]
    public void Counts_ages_and_charges_stay_exact_through_a_long_game()
    {
        CoverTypes[] covers = [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water];
        // Keyed by the slot object and not by its place, so a slot that closes and opens again
        // starts from zero.
        Dictionary<BoundHex, (int LifeTime, int Charge)> expected = [];
        using IDisposable ageing = Board.OnGameHexPlacedAsObservable().Subscribe(_ =>
        {
            foreach (BoundHex slot in Board.BoundHexes.Values)
            {
                (int lifeTime, int charge) = expected.GetValueOrDefault(slot);
                int neighbours = Board.GetGameNeighborsCount(slot.GridPos);
                // Each placement ages a slot by one, and with three or more neighbours it adds
                // neighbours times the new age to the charge. A slot of age 4 with 3 neighbours
                // becomes 5 and gains 15.
                expected[slot] = (lifeTime + 1, neighbours < 3 ? charge : charge + neighbours * (lifeTime + 1));
            }
        });

        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        for (int turn = 1; turn <= 150; turn++)
        {
            // Spreads the tiles over the slots without chance, so a failure can be repeated.
            HexCoord place = Board.BoundHexes.Keys.ElementAt(turn * 7 % Board.BoundHexes.Count);
            _fixture.Try(place, EmptyBoardFixture.Tile((covers[turn % 3], 2), (covers[(turn + 1) % 3], 4)));
            // Every fourth tile is taken back, which must leave the ages, charges and counts as
            // they were.
            if (turn % 4 == 0)
                Board.RemoveCurrentHex(isRemoving: false);
            else
                Board.PlaceCurrentGameHex();
            // Erasing the oldest listed tile closes slots and opens others in the middle of the
            // game.
            if (turn % 9 == 0)
            {
                Board.SelectGameHex(Board.GameHexes.Keys.First());
                Board.RemoveCurrentGameHex();
            }

            // Counts from scratch what each slot faces on its six sides, skipping sides without a
            // tile. Comparing after each turn shows the first turn on which the running count goes
            // wrong.
            IEnumerable<KeyValuePair<CoverTypes, int>> recounted = Board.BoundHexes.Keys
                .SelectMany(slot => Enumerable.Range(0, 6).Select(side => slot.GetOuterNeighborTriGridPos(side)))
                .Where(Board.TriCells.ContainsKey)
                .CountBy(triangle => Board.TriCells[triangle].CoverType);
            Board.CurrentBoundTypes.ShouldBe(recounted, ignoreOrder: true);
        }

        // Makes sure that the game produced charges at all, since the loop below would also pass
        // on zeros.
        Board.BoundHexes.Values.ShouldContain(slot => slot.Charge > 0);
        // Slots opened since the last placement are not in the model yet and must have age and
        // charge 0.
        foreach (BoundHex slot in Board.BoundHexes.Values)
            (slot.LifeTime, slot.Charge).ShouldBe(expected.GetValueOrDefault(slot), $"at {slot.GridPos}");
    }

    [Fact]
    public void A_placement_calls_only_the_slots_whose_looks_can_change()
    {
        // This place touches the first tile but not the second one at (1,0), so only its user
        // gives a reason to call it.
        HexCoord claimed = new(0, -1);
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        Board.RegisterGridUser(claimed, new Wish(CoverTypes.Any));
        // Keeps a tile in hand, because running out would disable the slots and so call them all.
        _fixture.Hand.AddTileToTail(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        HashSet<HexCoord> called = [];
        foreach (BoundHex slot in Board.BoundHexes.Values)
            slot.OnStateChanged().Subscribe(_ => called.Add(slot.GridPos));

        _fixture.Play(new HexCoord(1, 0), EmptyBoardFixture.Tile((CoverTypes.Field, 6)));

        // Slots such as (0,1) gain a neighbour but keep their looks, so they must stay silent. The
        // set ignores repeated calls to one slot.
        called.ShouldBe([claimed]);
    }

    /// <summary>
    /// Sorted, because the order in which the board lists the covers is not part of the test.
    /// </summary>
    private string FacedCovers() => string.Join(", ", Board.CurrentBoundTypes.Select(faced => $"{faced.Key} {faced.Value}").Order());

    /// <summary>
    /// Lists the sides that face a tile as "side:cover" in rising order. Sides without a tile are
    /// left out, and a missing slot fails the test.
    /// </summary>
    private string Faces(HexCoord place)
    {
        BoundHex slot = Board.GetBoundHex(place).ShouldNotBeNull();
        return string.Join(' ', Enumerable.Range(0, 6).Where(side => slot.GetCover(side, out _)).Select(side => $"{side}:{slot.CoverScheme[side]}"));
    }
}
