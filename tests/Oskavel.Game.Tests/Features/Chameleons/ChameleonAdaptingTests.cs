/*
 * Checks how a chameleon tile takes on the covers it faces, when such a preview is undone and when
 * a cover is kept. xUnit builds a new instance for each test, so each one begins on a freshly
 * started level. Tests lay tiles with the fixture's Place, which confirms at once, or with Put,
 * which leaves the tile pending so that Player can turn, cancel or confirm it. They then compare
 * SidesOf strings, which list board sides 0 to 5 whatever the tile's rotation.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using static Oskavel.Game.Board.Covers.CoverTypes;

namespace Oskavel.Game.Tests.Features.Chameleons;

public sealed class ChameleonAdaptingTests : IDisposable
{
    private static readonly HexCoord Middle = HexCoord.Zero;

    private readonly ChameleonFixture _level = new(""" "game_feature_chameleon_rotation_enable": 1 """);

    public ChameleonAdaptingTests() => _level.Start(LevelTypes.Main, 0);

    public void Dispose() => _level.Dispose();

    [Fact]
    public void It_takes_what_it_faces_while_it_is_moved_and_turned_and_gives_it_back_when_cancelled()
    {
        // Side d of a hex faces side d + 3 of its neighbour. So apart touches Middle with its side
        // 0 alone, while between touches Middle with side 4 and the water tile with side 5.
        HexCoord between = Middle.Neighbor(1), apart = Middle.Neighbor(3);
        _level.Place(Middle, Forest);
        _level.Place(Middle.Neighbor(0), Water);

        _level.Put(apart, (Chameleon, 6));
        _level.SidesOf(apart).ShouldBe("Fo ** ** ** ** **");
        _level.Game.Play(1);
        _level.Player.Tap(between);
        _level.SidesOf(between).ShouldBe("** ** ** ** Fo Wa");
        _level.Player.Turn(2);
        _level.Player.Pending!.SextantRotation.Value.ShouldBe(2);
        // The turn changes the rotation but not the string, because the covers follow the
        // neighbours and not the tile's own pieces.
        _level.SidesOf(between).ShouldBe("** ** ** ** Fo Wa");
        _level.Board.ConnectionResult.Value!.HexConnections.Count(connection => connection.IsNeighbourHasSameCover).ShouldBe(2);

        _level.Player.Cancel();
        _level.Player.Hand.GetCurrentTile()!.ToString().ShouldBe("Chameleon:6");
        // Two whole tiles of six cells remain, so the cancelled preview has left nothing on the
        // board.
        _level.Board.TriCells.Count.ShouldBe(12);
        _level.Chameleons.PlacedSessionChameleonCount.ShouldBe(0);

        _level.Game.Play(1);
        _level.Player.Tap(between);
        _level.Player.Confirm();
        _level.SidesOf(between).ShouldBe("** ** ** ** Fo Wa");
        // One star for each of the two matching sides; the forest and water tiles earned nothing
        // when they were laid side by side.
        _level.Player.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(2);
        _level.Events("chameleon_placed").ShouldHaveSingleItem().ShouldContain("""{\"Forest\":1,\"Water\":1}""");
    }

    [Fact]
    public void An_open_side_follows_a_later_tile_and_keeps_its_cover_only_once_that_is_confirmed()
    {
        HexCoord beside = Middle.Neighbor(0);
        _level.Place(Middle, Chameleon);
        _level.Events("chameleon_placed").ShouldHaveSingleItem().ShouldContain("\"{}\"");

        _level.Put(beside, (Field, 3), (Town, 3));
        // Side 0 of Middle faces side 3 of the new tile, which has field on sides 0 to 2 and town
        // on 3 to 5. One turn brings field from side 2 to side 3.
        _level.SidesOf(Middle).ShouldBe("To ** ** ** ** **");
        _level.Player.Turn(1);
        _level.SidesOf(Middle).ShouldBe("Fi ** ** ** ** **");
        _level.Player.Cancel();
        _level.SidesOf(Middle).ShouldBe("** ** ** ** ** **");

        _level.Place(beside, Water);
        // Cancelling a tile on another side shows that undoing a preview leaves the confirmed
        // water alone.
        _level.Put(Middle.Neighbor(2), (Forest, 6));
        _level.Player.Cancel();
        _level.SidesOf(Middle).ShouldBe("Wa ** ** ** ** **");
        _level.Chameleons.PlacedSessionChameleonCount.ShouldBe(1);
    }

    [Fact]
    public void The_cover_in_its_middle_goes_on_joining_its_sides_as_others_change()
    {
        _level.Place(Middle, Chameleon);
        foreach ((int side, CoverTypes cover) in ((int, CoverTypes)[])[(1, Water), (4, Water), (0, Field), (3, Field)])
            _level.Place(Middle.Neighbor(side), cover);

        _level.SidesOf(Middle).ShouldBe("Fi Wa ** Fi Wa **");
        // The two water tiles lie on opposite sides and don't touch, so they join only through the
        // chameleon: 6 + 6 cells and its two water sides make 14. The fields come last to show
        // that they don't cut this link.
        _level.Board.CalculateSingleCoverMatch(Middle.GetTriGridPos(1), out _).ShouldBe(14);
    }

    [Fact]
    public void Sides_that_face_each_other_wait_until_they_are_shut_in_and_then_take_the_cover_around_them()
    {
        HexCoord second = Middle.Neighbor(0), last = Middle.Neighbor(5);
        _level.Place(Middle, Chameleon);
        _level.Place(second, Chameleon);
        for (int side = 1; side < 5; side++)
            _level.Place(Middle.Neighbor(side), Field);
        (string, string) open = ("** Fi Fi Fi Fi **", "** ** Fi ** ** **"), closed = ("Fi Fi Fi Fi Fi To", "Fi Fi Fi Fi Fi Fi");
        Both().ShouldBe(open);

        // Side 2 of this tile (town) faces Middle and side 1 (field) faces second. With Middle now
        // surrounded, the two facing sides turn to field, and so do the sides of second that
        // border empty slots.
        _level.Put(last, (Field, 2), (Town, 4));
        Both().ShouldBe(closed);
        _level.Player.Cancel();
        Both().ShouldBe(open);

        _level.Put(last, (Field, 2), (Town, 4));
        _level.Player.Confirm();
        // This water touches side 0 of second, which is field by now and has to stay so.
        _level.Place(second.Neighbor(0), Water);
        Both().ShouldBe(closed);

        (string, string) Both() => (_level.SidesOf(Middle), _level.SidesOf(second));
    }

    [Fact]
    public void A_tile_that_a_feature_lays_changes_it_for_good()
    {
        _level.Place(Middle, Chameleon);
        // Goes straight to the board, without the hand or a pending state, so no confirm follows
        // that could make the town stick. The cancelled field afterwards shows that it did.
        _level.Board.PlaceHex(Middle.Neighbor(0), EmptyBoardFixture.Tile((Town, 6)), 0, HexStates.Active);

        _level.Put(Middle.Neighbor(3), (Field, 6));
        _level.Player.Cancel();

        _level.SidesOf(Middle).ShouldBe("To ** ** ** ** **");
    }

    [Fact]
    public void Switched_off_it_takes_its_preview_back_and_changes_no_more()
    {
        _level.Place(Middle, Chameleon);
        _level.Put(Middle.Neighbor(0), (Field, 6));

        _level.Chameleons.SetEnable(false, devLockState: false);
        _level.Player.Pending.ShouldBeNull();
        _level.Place(Middle.Neighbor(0), Field);
        _level.SidesOf(Middle).ShouldBe("** ** ** ** ** **");

        _level.Chameleons.SetEnable(true, devLockState: false);
        // The town is taken up on side 1, but the field laid while the feature was off is not
        // caught up on, so side 0 stays open.
        _level.Place(Middle.Neighbor(1), Town);
        _level.SidesOf(Middle).ShouldBe("** To ** ** ** **");
        _level.Chameleons.PlacedSessionChameleonCount.ShouldBe(1);
    }

    [Fact]
    public void The_best_slot_for_it_is_the_one_with_the_most_neighbours()
    {
        _level.Place(Middle, Forest);
        _level.Place(Middle.Neighbor(0), Water);

        HexCoverData tile = _level.Chameleons.GenerateChameleon(force: true, "HudOffer")!;
        _level.Board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out int score, out _);

        (score, _level.Board.GetGameNeighborsCount(place)).ShouldBe((2, 2));
        _level.Events("chameleon_obtained").ShouldHaveSingleItem().ShouldContain("HudOffer");
    }
}
