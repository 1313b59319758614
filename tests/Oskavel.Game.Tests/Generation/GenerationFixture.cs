using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Generation;

/// <summary>Levels on an empty board, with every size of the covers Field, Forest, Town and Water.</summary>
public static class GenerationFixture
{
    public static readonly CoverTypes[] Covers = [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water];

    public static EmptyBoardFixture Create()
    {
        var board = new EmptyBoardFixture();
        board.Game.Step();
        return board;
    }

    /// <summary>Tiles are split as given, into covers of equal weight.</summary>
    public static GenerationRule Rule(int[] sectors, params IEnumerable<CoverTypes> covers) => new(
        [new SectorVariantSettings { SectorVariants = [new SectorVariant(sectors, 1)] }],
        [.. covers.Select(cover => new CoverTypeWeighted(cover, 1))]);

    /// <summary>Begins a level; with tiles, its hand is full then.</summary>
    public static void StartLevel(this EmptyBoardFixture fixture, GenerationRule rule, int tiles = 0) =>
        fixture.StartLevel(new SessionSetup { GenerationRule = rule, Tiles = tiles, ScoreToWin = 1000 });

    /// <summary>Lays a tile down, with free slots around it.</summary>
    public static void Lay(this EmptyBoardFixture fixture, HexCoord place, HexCoverData tile)
    {
        fixture.Board.PlaceHex(place, tile, 0, HexStates.Active);
        fixture.Board.UpdateBound(place);
    }
}
