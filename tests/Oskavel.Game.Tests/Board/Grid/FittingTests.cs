/*
 * Checks the questions the grid answers about itself: where and how a tile fits best, which covers
 * the free slots ask for, and how large the areas are. The tests play tiles around the middle and
 * then query the board; the expected numbers follow from which sides face each other. One test
 * adds a FakeGridLayer whose lock reads _isLocked, so that a slot can be locked midway.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class FittingTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new();
    private bool _isLocked;

    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void A_tile_is_turned_to_where_it_earns_most()
    {
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 1), (CoverTypes.Water, 5)));
        _fixture.Play(new HexCoord(1, -1), EmptyBoardFixture.Tile(CoverRarityTypes.Unique, (CoverTypes.Forest, 6)));
        // Unturned, Field is on side 0 and Forest on side 1. A turn of 3 brings them to sides 3
        // and 4, where both match, for one point each.
        HexCoverData tile = EmptyBoardFixture.Tile((CoverTypes.Field, 1), (CoverTypes.Forest, 1), (CoverTypes.Town, 4));

        // Field lies to the west of this slot and wood to the south-west: sides 3 and 4.
        Board.TryOn(tile, new HexCoord(1, 0), isAllowed: null, out int rotation, out int score).ShouldBeTrue();
        (rotation, score).ShouldBe((3, 2));
        Board.TryOn(tile, new HexCoord(1, 0), place => place.Q < 1, out _, out _).ShouldBeFalse();
        Board.TryOn(null, new HexCoord(1, 0), null, out _, out _).ShouldBeFalse();

        Board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out score, out rotation).ShouldBeTrue();
        (place, score, rotation).ShouldBe((new HexCoord(1, 0), 2, 3));
        Board.GetBestPositionInArea(tile, [HexCoord.Zero]).ShouldBe(new HexCoord(1, 0));
    }

    [Fact]
    public void A_tile_that_earns_nothing_goes_anywhere_but_where_it_must_not()
    {
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        HexCoverData tile = EmptyBoardFixture.Tile((CoverTypes.Town, 6));
        List<HexCoord> all = [.. Board.BoundHexes.Keys];

        // A lone tile has six slots; with the first five ruled out, the last is taken even for a
        // score of 0.
        Board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out int score, out _, restrictedPositions: all[..5]).ShouldBeTrue();
        (place, score).ShouldBe((all[5], 0));
        Board.GetBestBoundHexPositionForTile(tile, out place, out _, out _, restrictedPositions: all).ShouldBeFalse();
        // Field would match at any slot here, so a score of 0 shows that the best place wasn't
        // sought.
        Board.GetBestBoundHexPositionForTile(EmptyBoardFixture.Tile((CoverTypes.Field, 6)), out _, out score, out _, accuracy: 0).ShouldBeTrue();
        score.ShouldBe(0, "Without luck nobody looks for the best place.");
    }

    [Fact]
    public void Features_learn_which_covers_are_wanted()
    {
        Board.GetMostPopularBoundCoverType().ShouldBe(CoverTypes.Town);
        Board.GetMostRareBoundCoverType().ShouldBe(CoverTypes.None);
        Board.GetOneOfBoundTypes().ShouldBe([CoverTypes.None]);

        Board.AddGridLayer(new FakeGridLayer { IsUnlocked = place => !_isLocked || place != new HexCoord(1, 0) });
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Chameleon, 3), (CoverTypes.Field, 2), (CoverTypes.Water, 1)));
        // Chameleon has three sides to Field's two but doesn't count as a wanted cover, nor does
        // it make Sand match further down.
        Board.GetMostPopularBoundCoverType().ShouldBe(CoverTypes.Field);
        Board.GetMostRareBoundCoverType().ShouldBe(CoverTypes.Water);
        Board.GetNotPlacedCoverTypeOrMostRare([CoverTypes.Field, CoverTypes.Water, CoverTypes.Sand]).ShouldBe(CoverTypes.Sand);
        Board.CanMatch(EmptyBoardFixture.Tile((CoverTypes.Water, 6))).ShouldBeTrue();
        Board.CanMatch(EmptyBoardFixture.Tile((CoverTypes.Sand, 6))).ShouldBeFalse();

        _isLocked = true;
        // The board can't notice that the field changed, so the bound has to be worked out again.
        // The locked slot faces side 0, one of the three Chameleon sides, which leaves two.
        Board.UpdateBound(HexCoord.Zero);
        Board.GetBoundCoverTypeCount(CoverTypes.Chameleon, includeLocked: true).ShouldBe(3);
        Board.GetBoundCoverTypeCount(CoverTypes.Chameleon, includeLocked: false).ShouldBe(2);
    }

    [Fact]
    public void Areas_can_be_measured()
    {
        _fixture.Play(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Play(new HexCoord(1, 0), EmptyBoardFixture.Tile((CoverTypes.Water, 3), (CoverTypes.Field, 3)));
        _fixture.Play(new HexCoord(1, -1), EmptyBoardFixture.Tile((CoverTypes.Water, 6)));

        // The six triangles of the middle tile join three of its eastern neighbour, through side 0
        // and side 3. The hex count below reads CollectedTriCells, which this call fills, so it
        // has to come first.
        Board.CalculateSingleCoverMatch(HexCoord.Zero.GetTriGridPos(2), out bool isClosed).ShouldBe(9);
        isClosed.ShouldBeFalse();
        Board.CalculateHexCount(Board.CollectedTriCells).ShouldBe(2);
        Board.GetCoverTypeMaxAreaStats(CoverTypes.Field).ShouldBe(9);
        // Adds up separate areas, 6 + 3, whereas the Field figure above is for the largest one.
        Board.GetCoverTypeTotalStats(CoverTypes.Water).ShouldBe(9);
        Board.GetCoverPlacedCount("Field").ShouldBe(2);
        Board.GetMostPopularCoverType().ShouldBe(CoverTypes.Field);
        HexCoord.Distance(Board.GetTheBiggestAreaBoundBoundHexPos(CoverTypes.Water), new HexCoord(1, -1)).ShouldBe(1);

        TriTile[] row = [HexCoord.Zero.GetTriGridPos(0), HexCoord.Zero.GetTriGridPos(1), HexCoord.Zero.GetTriGridPos(2)];
        // The answer is the centre of the middle triangle, not the mean of the three centres,
        // which would lie nearer to the middle of the hex.
        Board.GetAreaCenter([.. row]).ShouldBe(TriGridLayout.One.GetTriangleCenterPosition(row[1]).ConvertToVector3());
    }
}
