/*
 * Checks how the generator composes tiles: from the level's rule and the covers around free slots,
 * from weighted covers, and from authored patterns or saved schemes. Most tests start a level with
 * a small rule, lay a tile at the centre and ask the generator for more. Where the outcome depends
 * on chance, the draws are either scripted or judged over many tiles.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Generation.Generator;

public sealed class ClassicGeneratorTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();

    private GeneratorBase Generator => _fixture.Generator.Generator;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Tiles_go_with_the_board_and_bring_something_new()
    {
        _fixture.StartLevel(GenerationFixture.Rule([2, 0, 3, 1], GenerationFixture.Covers));
        // With six Forest sides, every free slot around this tile faces Forest, so the first piece
        // of each generated tile has to be Forest.
        _fixture.Lay(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));

        HexCoverData[] tiles = [.. Enumerable.Range(0, 40).Select(_ => Generator.Generate()!)];

        tiles.ShouldAllBe(tile => tile.Elements[0].CoverType == CoverTypes.Forest);
        tiles.ShouldAllBe(tile => tile.GetCoversCount() == 3);
        // The bits are the sides a piece takes, filled from the lowest up: 2 sides give 0b11, the
        // next 3 give 0b11100 and the last gives 0b100000. The 0 in the rule yields no piece,
        // hence three covers.
        tiles.ShouldAllBe(tile => tile.Elements.Select(piece => (int)piece.Pattern).SequenceEqual(new[] { 0b11, 0b11100, 0b100000 }));
        // Order sorts by enum value, so this holds only while the fixture lists its covers in that
        // order.
        tiles.SelectMany(tile => tile.GetCoverTypes().ToArray()).Distinct().Order().ShouldBe(GenerationFixture.Covers);
    }

    [Theory]
    [InlineData(0.49, CoverTypes.Field)]
    [InlineData(0.51, CoverTypes.Forest)]
    public void A_cover_that_the_board_is_full_of_comes_less_often(double drawn, CoverTypes cover)
    {
        _fixture.StartLevel(GenerationFixture.Rule([6], CoverTypes.Field, CoverTypes.Forest));
        _fixture.Lay(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Hand.AddTileToTail(EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));

        // The split of the tile, then its cover, of which Field has a weight of 0.5 and Forest of 1.
        _fixture.Game.Runtime.Random.Script(0, drawn);

        // The drawn number is on the scale of the weights: 0.49 is still within Field's 0.5, while
        // 0.51 runs on into Forest. As shares of the total 1.5, both rows would give Forest.
        Generator.Generate()!.ToString().ShouldBe($"{cover}:6");
    }

    [Fact]
    public void A_covers_own_weight_tells_whether_it_comes_at_all()
    {
        // The rule has no sectors, which is enough for asking about covers but logs the error
        // expected at the end. A weight of 0 rules a cover out just as leaving it off the list
        // does, as Water shows.
        _fixture.StartLevel(
            new GenerationRule([], [new CoverTypeWeighted(CoverTypes.Field, 0), new CoverTypeWeighted(CoverTypes.Town, 2)]));

        Generator.IsCoverTypeCanSpawn(CoverTypes.Field).ShouldBeFalse();
        Generator.IsCoverTypeCanSpawn(CoverTypes.Town).ShouldBeTrue();
        Generator.IsCoverTypeCanSpawn(CoverTypes.Water).ShouldBeFalse();
        _fixture.Game.ExpectErrors("it splits no tiles");
    }

    [Fact]
    public void The_simplest_tile_has_the_cover_that_free_slots_face_most()
    {
        _fixture.StartLevel(GenerationFixture.Rule([6], CoverTypes.Field));
        _fixture.Lay(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 2), (CoverTypes.Water, 4)));

        // The slots see four Water sides against two Field sides, so Water wins although the rule
        // lists only Field.
        Generator.GenerateCommonFallback()!.ToString().ShouldBe("Water:6");
    }

    [Theory]
    [InlineData(BiomeTypes.ModernCasual, CoverShapeTypes.TypeA, CoverShapeTypes.TypeA)]
    [InlineData(BiomeTypes.WildWest, CoverShapeTypes.TypeB_P, CoverShapeTypes.TypeB_M)]
    public void The_pieces_of_an_authored_tile_carry_the_shape_that_was_asked_for(
        BiomeTypes biome, CoverShapeTypes first, CoverShapeTypes second)
    {
        // Both templates are Solid, which fits every shape.
        var templates = new VisualPrefabsContainer
        {
            Covers = [EmptyBoardFixture.Template(CoverTypes.Field, 3, "Field3"), EmptyBoardFixture.Template(CoverTypes.Water, 3, "Water3")],
        };
        // This test needs its own templates and biome, so it builds a second board beside the
        // shared one and disposes of it itself.
        using var fixture = new EmptyBoardFixture(templates, biome);
        fixture.Game.Step();
        GeneratorBase generator = fixture.Generator.Generator;
        // No level is started here, so the biome is handed to the generator directly.
        generator.SetBiome(biome);

        HexCoverData tile = generator.GeneratePredefineTile(
        [
            new PredefinedHexData { CoverType = CoverTypes.Field, Pattern = "111000" },
            new PredefinedHexData { CoverType = CoverTypes.Water, Pattern = "000111" },
        ])!;

        tile.Elements.Select(piece => piece.ShapeType).ShouldBe([first, second]);
    }

    [Fact]
    public void Authored_tiles_and_schemes_become_tiles()
    {
        _fixture.StartLevel(GenerationFixture.Rule([6], CoverTypes.Field));

        HexCoverData tile = Generator.GeneratePredefineTile(
        [
            new PredefinedHexData { CoverType = CoverTypes.Field, Pattern = "001110" },
            new PredefinedHexData { CoverType = CoverTypes.Water, Pattern = "110001" },
        ])!;
        // The rotation is the position where the run of ones begins, counted from 0 at the left.
        // In 001110 that is 2. In 110001 the run starts at 5 and wraps round to 0 and 1, so it is
        // one piece of three and not two pieces.
        tile.Elements.Select(piece => (piece.CoverName, piece.Rotation)).ShouldBe([("Field3", 2), ("Water3", 5)]);
        // The cast picks the overload that takes a PredefinedData. Neither a null description nor
        // a cover outside the rule throws; both give null, which callers must expect.
        Generator.GeneratePredefineTile((PredefinedData?)null).ShouldBeNull();
        Generator.GenerateCommonTileOfType(CoverTypes.Sand).ShouldBeNull();

        HexCoverData copy = Generator.GenerateFromTileCoverScheme(EmptyBoardFixture.Biome, tile.ToCoverScheme(), CoverTypes.Field, id: 7)!;
        // Turning a tile into a scheme and back must lose nothing, so the schemes are compared and
        // not the tile objects.
        copy.ToCoverScheme().ShouldBe(tile.ToCoverScheme());
        (copy.UniqId, copy.Shape).ShouldBe((7, CoverShapeTypes.TypeB_P));

        // Neither the order of the pieces nor a split matters: Water 1 and 2 around Field 3 count
        // as Water 3. Water 4 with Field 2 has the same covers in other amounts and is not the
        // same.
        IsTheSame((CoverTypes.Water, 3), (CoverTypes.Field, 3)).ShouldBeTrue();
        IsTheSame((CoverTypes.Water, 1), (CoverTypes.Field, 3), (CoverTypes.Water, 2)).ShouldBeTrue();
        IsTheSame((CoverTypes.Water, 4), (CoverTypes.Field, 2)).ShouldBeFalse();

        bool IsTheSame(params ReadOnlySpan<(CoverTypes, int)> pieces) =>
            GeneratorBase.IsCoverTheSame(tile.Elements, EmptyBoardFixture.Tile(pieces).Elements);
    }
}
