/*
 * Checks the tiles that the creative, Jan2024, random and predefined generators make on an empty
 * board. xUnit builds a new instance, and with it a new fixture, for each test case. A test calls
 * Start, which activates a generator and then starts a level, writes its settings before or after
 * that call, and draws tiles. The tiles are compared as text, as patterns or as counts. One test
 * scripts the random numbers to force a choice, the others rely on drawing enough tiles.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Generation.Generator;

/// <summary>The generators that a setting puts in the place of the classic one.</summary>
public sealed class OtherGeneratorsTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = new(
        from cover in GenerationFixture.Covers
        from pattern in new[] { "100100", "011011", "110000", "111100" }
        select new Template<Cover>($"{cover}{pattern}", root => root.Add(
            new Cover { CoverType = cover, PatternString = pattern, SegCount = pattern.Count(side => side == '1') })));

    public OtherGeneratorsTests() => _fixture.Game.Step();

    /// <summary>
    /// Looked up on each use, because ActivateGenerator changes which generator is the active one.
    /// A reference kept from before Start could be to the wrong one.
    /// </summary>
    private GeneratorBase Generator => _fixture.Generator.Generator;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// Part sizes have to add up to the six sides. With 3 to 9 parts of at most 2 sides, that
    /// leaves three to six parts, from 2-2-2 to six single sides, and the lower bound of 0 yields
    /// no empty part. With 1 or 2 parts of at most 2 sides the sum reaches 4 at best, hence the
    /// fallback.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 1, 6, "1-5 2-4 3-3 6")]
    [InlineData(3, 9, 0, 2, "1-1-1-1-1-1 1-1-1-1-2 1-1-2-2 2-2-2")]
    [InlineData(1, 6, 3, 5, "3-3")]
    [InlineData(1, 2, 1, 2, "6")] // No split fits, so the fallback comes.
    public void The_creative_generator_splits_tiles_within_its_bounds(int minTypes, int maxTypes, int minSize, int maxSize, string splits)
    {
        Start(GeneratorTypes.Creative);
        GameModel.SetIntParam(CreativeKeys.MinTypesPerCell, minTypes);
        GameModel.SetIntParam(CreativeKeys.MaxTypesPerCell, maxTypes);
        GameModel.SetIntParam(CreativeKeys.MinSectorSize, minSize);
        GameModel.SetIntParam(CreativeKeys.MaxSectorSize, maxSize);

        // The list of splits must match exactly, so the batch has to be big enough for the rarest
        // split to turn up.
        List<HexCoverData> tiles = Generate(60);

        tiles.Select(tile => tile.Elements.Select(piece => piece.Size).ToValuesString()).Distinct().Order().ShouldBe(splits.Split(' '));
        tiles.ShouldAllBe(tile => tile.Shape == (tile.Elements.Count == 1 ? CoverShapeTypes.Solid : CoverShapeTypes.TypeA));
        foreach (CoverElement piece in tiles.SelectMany(tile => tile.Elements))
        {
            // A piece's rotation and its pattern are stored apart. Turning the template's own
            // pattern by that rotation must give the piece's pattern, or the drawn cover would not
            // lie on the sides that the piece claims.
            byte look = _fixture.Covers.GetCoverPrefab(EmptyBoardFixture.Biome, piece.CoverName, 0)!.Prototype.GetPattern();
            HexExt.RotatePattern(look, piece.Rotation).ShouldBe(piece.Pattern, piece.CoverName);
        }
    }

    [Fact]
    public void The_creative_generator_empties_its_bag_before_it_refills_it()
    {
        // The weights are stored before Start, so they are there when the generator is activated.
        // Field gets none here and still comes twice in each bag of three.
        Preferences store = _fixture.Game.Runtime.Preferences;
        store.SetInt("CreativeMaxTypesPerCell", 1);
        store.SetInt("CreativeCoverWeight_Forest", 1);
        store.SetInt("CreativeCoverWeight_Town", 0);
        store.SetInt("CreativeCoverWeight_Water", -3);
        Start(GeneratorTypes.Creative);

        // A negative weight puts no tile in the bag, just like a weight of zero.
        Generator.IsCoverTypeCanSpawn(CoverTypes.Water).ShouldBeFalse();
        foreach (HexCoverData[] bag in Generate(30).Chunk(3))
            bag.Select(tile => $"{tile}").ShouldBe(["Field:6", "Field:6", "Forest:6"], ignoreOrder: true);

        // Thirty tiles are ten whole bags of three, so nothing is left over and the next tile
        // needs a refill. With all the weights at zero or below the refill gives nothing, and Town
        // comes with an error.
        GameModel.SetIntParam("CreativeCoverWeight_Field", 0);
        GameModel.SetIntParam("CreativeCoverWeight_Forest", 0);
        _fixture.Generator.GenerateCommon()!.ToString().ShouldBe("Town:6");
        _fixture.Game.TakeErrors().Distinct().ShouldHaveSingleItem().ShouldContain("GetCoverTypeFromPool error! Using default");
    }

    /// <summary>
    /// Parts with the same group number become one piece: sizes 1, 2, 1, 2 in groups 7, 1, 7, 1
    /// take sides 0 and 3 for the first piece, and 1, 2, 4 and 5 for the second. The group numbers
    /// themselves don't matter, as 0 does the same as 7. CoversMax limits the different covers with
    /// Jan2024, but not with Random.
    /// </summary>
    [Theory]
    [InlineData(GeneratorTypes.Jan2024, """{"Sectors": [6]}""", "111111 Solid", 1)]
    [InlineData(GeneratorTypes.Jan2024, """{"Sectors": [2, 2, 2], "CoversMax": 2}""", "110000 TypeB_P, 001100 TypeB_M, 000011 TypeB_M", 2)]
    [InlineData(GeneratorTypes.Jan2024, """{"Sectors": [2, 2, 2], "CoversMax": 3}""", "110000 TypeB_P, 001100 TypeB_M, 000011 TypeB_M", 3)]
    [InlineData(GeneratorTypes.Random, """{"Sectors": [2, 2, 2], "CoversMax": 2}""", "110000 TypeB_P, 001100 TypeB_M, 000011 TypeB_M", 3)]
    [InlineData(GeneratorTypes.Jan2024, """{"Sectors": [1, 2, 1, 2], "Groups": [7, 1, 7, 1]}""", "100100 TypeB_P, 011011 TypeB_M", 2)]
    [InlineData(GeneratorTypes.Random, """{"Sectors": [1, 2, 1, 2], "Groups": [0, 1, 0, 1]}""", "100100 TypeB_P, 011011 TypeB_M", 2)]
    public void Runs_are_joined_into_the_rules_groups(GeneratorTypes type, string variant, string pieces, int covers)
    {
        Start(type, new GenerationRule(
            [new SectorVariantSettings { SectorVariants = [Json.Read<SectorVariant>(variant)!] }],
            [.. GenerationFixture.Covers.Select(cover => new CoverTypeWeighted(cover, 1))]));

        foreach (HexCoverData tile in Generate(10))
        {
            string.Join(", ", tile.Elements.Select(piece => $"{HexExt.PatternToString(piece.Pattern)} {piece.ShapeType}")).ShouldBe(pieces);
            tile.Elements.DistinctBy(piece => piece.CoverType).Count().ShouldBe(covers);
            // This bites where there are more pieces than covers: with three pieces and two
            // covers, the last piece repeats the cover of the second. In the other rows it
            // compares the last piece with itself.
            tile.Elements[^1].CoverType.ShouldBe(tile.Elements[covers - 1].CoverType);
        }
    }

    [Theory]
    [InlineData(GeneratorTypes.Jan2024, CoverTypes.Forest)]
    [InlineData(GeneratorTypes.Random, CoverTypes.Field)]
    public void Only_the_random_generator_ignores_what_the_board_is_full_of(GeneratorTypes type, CoverTypes cover)
    {
        Start(type, GenerationFixture.Rule([6], CoverTypes.Field, CoverTypes.Forest));
        _fixture.Lay(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Hand.AddTileToTail(EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));

        // The split, then the cover: Field's weight ends at 1, or at 0.5 where it is lowered.
        _fixture.Game.Runtime.Random.Script(0, 0.9);

        // The roll of 0.9 is below 1, which gives Field, but past 0.5, which gives Forest.
        Generator.Generate()!.ToString().ShouldBe($"{cover}:6");
    }

    [Fact]
    public void A_booster_makes_predefined_tiles_with_its_cover_more_likely_until_the_next_level()
    {
        HexTileSector field = new(CoverTypes.Field, 0), water = new(CoverTypes.Water, 5), town = new(CoverTypes.Town, 2);
        ConfigAssets.Get<PredefinedGeneratorConfig>().Schemes =
        [
            new() { Sectors = [field, field, field, field, field, field] },
            new() { Sectors = [water, town, town, water, town, town] },
        ];
        Start(GeneratorTypes.Predefined);
        // What can spawn is read from the schemes and not from the level's rule, which names
        // Forest alone.
        Generator.IsCoverTypeCanSpawn(CoverTypes.Water).ShouldBeTrue();
        Generator.IsCoverTypeCanSpawn(CoverTypes.Forest).ShouldBeFalse();

        _fixture.Generator.AddChanceToGenerator(CoverTypes.Water, 1);
        _fixture.Game.Step();
        Generate(20).Select(tile => $"{tile}").Distinct().Order().ShouldBe(["Field:6", "Water:2,Town:4"]);
        // The mixed scheme is the one with shape TypeA. A boost of 1 raises its weight from one
        // share to two against one for Field, so about 200 of 300 tiles are expected, with a
        // margin for chance.
        Generate(300).Count(tile => tile.Shape == CoverShapeTypes.TypeA).ShouldBeInRange(180, 220);

        // The level is started without Start, so the same generator stays active and the loss of
        // the boost comes from the new level. Even shares give about 150 of 300.
        _fixture.StartLevel(GenerationFixture.Rule([6], CoverTypes.Forest));
        Generate(300).Count(tile => tile.Shape == CoverShapeTypes.TypeA).ShouldBeInRange(130, 170);
    }

    private void Start(GeneratorTypes type, GenerationRule? rule = null)
    {
        _fixture.Generator.ActivateGenerator(type);
        _fixture.StartLevel(rule ?? GenerationFixture.Rule([6], CoverTypes.Forest));
    }

    /// <summary>
    /// Draws straight from the active generator, past the features that the tile generator asks
    /// first. The list is filled at once, so several checks on it see the same tiles.
    /// </summary>
    private List<HexCoverData> Generate(int count) => [.. Enumerable.Range(0, count).Select(_ => Generator.Generate()!)];
}
