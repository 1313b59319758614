/*
 * Checks the queue of tiles that the player places from. Tiles enter at the tail, at the head or
 * at a given position, and leave when they are placed, removed or trimmed. The hand keeps the
 * current tile, a count of filled turns and the turn of the last special tile in step with that
 * queue. Tests either start a level and let the manager fill the hand, or add tiles by hand and
 * read these values.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.Board;
using R3;

namespace Oskavel.Game.Tests.Generation.Hand;

public sealed class TilesHandTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();

    private TilesHand Hand => _fixture.Hand;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The hand takes three tiles, or fewer if the level has fewer left, and each of them counts as
    /// one turn. With none left, the current tile and GetTile(0) are both null.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(10, 3)]
    public void The_hand_fills_with_what_the_level_has_left(int tilesLeft, int filled)
    {
        _fixture.StartLevel(GenerationFixture.Rule([3, 3], GenerationFixture.Covers), tilesLeft);

        _fixture.Manager.RequestTilesFill();

        Hand.Tiles.Count.ShouldBe(filled);
        Hand.FillTurn.ShouldBe(filled);
        Hand.CurrentTile.Value.ShouldBe(Hand.GetTile(0));
    }

    [Fact]
    public void A_placed_tile_leaves_and_the_next_one_follows()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 4], GenerationFixture.Covers), tiles: 9);
        // Kept before placing, because the positions shift when the first tile leaves.
        HexCoverData next = Hand.GetTile(1)!;

        _fixture.Manager.CreateHex(Vector3.Zero, Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        _fixture.Manager.ApplyGameHexManipulation();

        Hand.Tiles.Count.ShouldBe(3);
        Hand.CurrentTile.Value.ShouldBe(next);
        // A position before the first tile or past the last gives null and no exception.
        Hand.GetTile(-1).ShouldBeNull();
        Hand.GetTile(3).ShouldBeNull();
    }

    /// <summary>
    /// The hand changes first, then the tile being placed leaves the board, then the current tile
    /// changes, and the notice of the new head comes last. A listener to that notice therefore
    /// finds the rest up to date. The tile taken back was still in the hand, so it simply becomes
    /// the second. A null adds nothing and tells nobody, but is reported.
    /// </summary>
    [Fact]
    public void A_tile_in_front_takes_back_the_one_that_is_being_placed()
    {
        List<string> told = [];
        HexCoverData first = EmptyBoardFixture.Tile((CoverTypes.Field, 6)), second = EmptyBoardFixture.Tile((CoverTypes.Town, 6));
        _fixture.StartLevel(GenerationFixture.Rule([6], GenerationFixture.Covers));
        Hand.AddTileToTail(first);
        _fixture.Manager.CreateHex(Vector3.Zero, first, 0, isMoving: false).ShouldBeTrue();
        Hand.Tiles.Added.Subscribe(added => told.Add($"added at {added.Index}"));
        // Skip(1) drops the present value that these properties send on subscribing, so the log
        // starts with the changes.
        _fixture.Board.CurrentGameHex.Skip(1).Subscribe(hex => told.Add($"placing {hex?.HexCoverData?.ToString() ?? "none"}"));
        Hand.CurrentTile.Skip(1).Subscribe(tile => told.Add($"current {tile}"));
        Hand.OnTileAddedToHeadAsObservable().Subscribe(tile => told.Add($"in front {tile}"));

        Hand.AddTileToHead(second);
        Hand.AddTileToHead(null);

        told.ShouldBe(["added at 0", "placing none", "current Town:6", "in front Town:6"]);
        Hand.Tiles.ShouldBe([second, first]);
        (Hand.FillTurn, Hand.PrevSpecialTurn).ShouldBe((1, 0));
        _fixture.Game.ExpectErrors("trying to add NULL");
    }

    /// <summary>
    /// Seven common tiles bring the turn to 7, and the Unique tile records 7 before the turn goes
    /// to 8. A SuperPart records nothing until a super tile is made of it, and then records 9. A
    /// cover wave counts as special with the pattern switched on, which gives 11 on the second try.
    /// </summary>
    [Fact]
    public void Special_tiles_are_remembered_by_the_turn_before_theirs()
    {
        for (int i = 0; i < 7; i++)
            Hand.AddTileToTail(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        Hand.AddTileToTail(EmptyBoardFixture.Tile(CoverRarityTypes.Unique, (CoverTypes.Field, 6)));
        (Hand.PrevSpecialTurn, Hand.FillTurn).ShouldBe((7, 8));

        HexCoverData part = EmptyBoardFixture.Tile(CoverRarityTypes.SuperPart, (CoverTypes.Field, 6));
        Hand.AddTileToTail(part);
        Hand.PrevSpecialTurn.ShouldBe(7);
        part.CreateSuperTile([]);
        Hand.AddTileToTail(part);
        Hand.PrevSpecialTurn.ShouldBe(9);

        HexCoverData wave = EmptyBoardFixture.Tile((CoverTypes.Field, 6));
        wave.CreateCoverWave(0);
        Hand.AddTileToTail(wave);
        Hand.PrevSpecialTurn.ShouldBe(9);
        QuendleExt.GetQuendleGameConfig().game_tile_generator_pattern_enable = 1;
        Hand.AddTileToTail(wave);
        Hand.PrevSpecialTurn.ShouldBe(11);
    }

    [Fact]
    public void A_saved_hand_comes_back_whole()
    {
        HexCoverData[] tiles = [.. GenerationFixture.Covers.Select(cover => EmptyBoardFixture.Tile((cover, 6)))];
        foreach (HexCoverData tile in tiles)
            Hand.AddTileToTail(tile);
        List<CoverData> saved = Hand.GetTilesData();
        List<string> told = [];
        Hand.OnTileAddedToHeadAsObservable().Subscribe(tile => told.Add(tile.ToString()));

        // The saved tiles are put in at the head from last to first, which the log shows, and so
        // end up in their old order with their old ids.
        _fixture.StartLevel(new SessionSetup { InitialCovers = saved, Tiles = 9, ScoreToWin = 1000 });

        told.ShouldBe(["Water:6", "Town:6", "Forest:6", "Field:6"]);
        Hand.Tiles.Select(tile => tile.UniqId).ShouldBe(tiles.Select(tile => tile.UniqId));
        (Hand.FillTurn, Hand.PrevSpecialTurn).ShouldBe((4, 0));

        // A restored hand may be longer than the usual three. Trimming cuts from the tail, so the
        // current tile stays.
        Hand.TrimTiles();
        Hand.Tiles.Count.ShouldBe(3);
        Hand.CurrentTile.Value!.ToString().ShouldBe("Field:6");

        _fixture.Manager.SetGameState(GameStates.LevelStart);
        Hand.Tiles.ShouldBeEmpty();
        Hand.CurrentTile.Value.ShouldBeNull();
        Hand.FillTurn.ShouldBe(0);
    }

    /// <summary>
    /// True means that the cover must not be offered. That holds while it is locked, and again
    /// while a tile of its kind is in the hand or on the board. Taking the tile out of the hand
    /// frees it.
    /// </summary>
    [Fact]
    public void A_unique_tile_is_not_offered_while_there_is_one_of_its_kind()
    {
        Cover castle = new() { TileType = CoverRarityTypes.Unique, GroupName = "Town", UnlockKey = "castle" };
        Hand.CheckRarityRestrictions(castle).ShouldBeTrue("it is locked");
        GameModel.SetUnlock("castle", UnlockState.Unlocked, "test");
        Hand.CheckRarityRestrictions(castle).ShouldBeFalse();

        HexCoverData tile = EmptyBoardFixture.Tile(CoverRarityTypes.Unique, (CoverTypes.Town, 6));
        Hand.AddTileToTail(tile);
        Hand.CheckRarityRestrictions(castle).ShouldBeTrue("it is in the hand");
        Hand.RemoveCoverData(tile.UniqId);
        Hand.CheckRarityRestrictions(castle).ShouldBeFalse();
        _fixture.Lay(HexCoord.Zero, tile);
        Hand.CheckRarityRestrictions(castle).ShouldBeTrue("it is on the board");

        // A SuperPart is refused even with nothing in the hand. A common cover passes although a
        // Town tile lies on the board.
        Hand.CheckRarityRestrictions(new Cover { TileType = CoverRarityTypes.SuperPart }).ShouldBeTrue();
        Hand.CheckRarityRestrictions(new Cover { GroupName = "Town" }).ShouldBeFalse();
    }

    [Fact]
    public void The_hand_counts_its_covers()
    {
        Hand.GetPrevCoverEntries().ShouldBeEmpty();
        Hand.AddTileToTail(EmptyBoardFixture.Tile((CoverTypes.Field, 2), (CoverTypes.Town, 4)));
        Hand.AddTileToPosition(EmptyBoardFixture.Tile((CoverTypes.Field, 1), (CoverTypes.Water, 5)), 1);

        // Field is counted by sides over the whole hand, 2 + 1 = 3, while GetPrevCoverEntries
        // gives the pieces of the last tile.
        Hand.GetCoverTypeCount(CoverTypes.Field).ShouldBe(3);
        Hand.GetPrevCoverEntries().Select(piece => piece.CoverType).ShouldBe([CoverTypes.Field, CoverTypes.Water]);
        // An id that is not in the hand is reported, and the hand stays as it was.
        Hand.RemoveCoverData(-1);
        _fixture.Game.ExpectErrors("Can't remove tile from hand: -1");
        Hand.Tiles.Count.ShouldBe(2);
    }
}
