/*
 * Checks the tiles that are chosen to fit the open slots of the board badly. Candidates are built
 * from the parts and covers of the level's rule and from the covers of the country, scored against
 * the slots, and one of the lowest is drawn. The tests go from the scoring alone, through
 * GenerateUselessTile with slots given by hand, to GenerateCommon, which finds the slots on a real
 * board.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Tests.Board;
using R3;

namespace Oskavel.Game.Tests.Generation.Generator;

public sealed class UselessTileTests : IDisposable
{
    private static readonly ByteRing FieldAndWater = Ring(1, 1, 1, 4, 4, 4);
    private static readonly ByteRing FieldOnly = Ring(1, 1, 1, 1, 1, 1);

    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();

    /// <summary>
    /// The list belongs to the config asset itself. Emptying it keeps other covers out of the
    /// candidates, and the test that wants them adds its own.
    /// </summary>
    public UselessTileTests() => Country.Clear();

    /// <summary>What the country's levels are made of. Most tests leave the level alone with the covers of its rule.</summary>
    private static List<BiomeConfigurations> Country => ConfigAssets.Get<LevelsManagerConfig>().BiomeConfigurations;

    private GeneratorBase Generator => _fixture.Generator.Generator;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The second tile meets the first slot as it lies, 2, 2, 4, for 3 × 3 = 9. In that position
    /// just one side fits the second slot, but each slot takes its own best turn, so another turn
    /// gives 2 × 2 = 4. The highest sum comes first, and equal sums keep the order of the input.
    /// Zeros in a slot match nothing.
    /// </summary>
    [Fact]
    public void Every_slot_adds_the_square_of_what_matches_in_the_best_turn()
    {
        ByteRing[] tiles = [Ring(3, 3, 3, 3, 3, 1), Ring(2, 2, 4, 3, 3, 3), Ring(3, 3, 3, 2, 2, 4)];

        HexScoringJob.RunScoring(tiles, [Ring(2, 2, 4, 0, 0, 0), Ring(0, 0, 3, 3, 0, 0)])
            .ShouldBe([new(tiles[1], 9 + 4), new(tiles[2], 9 + 4), new(tiles[0], 4)]);
        HexScoringJob.RunScoring(tiles, []).Select(scored => scored.Score).ShouldBe([0, 0, 0]);
    }

    /// <summary>
    /// Three covers in two halves make six tiles. Against Field and Water, the two tiles without
    /// Forest match all six sides and the other four match three. Against Field alone, just two
    /// tiles match nothing, so a third choice is added from the next best.
    /// </summary>
    [Fact]
    public void The_worst_tiles_are_drawn_from_with_a_better_one_where_they_are_few()
    {
        _fixture.StartLevel(GenerationFixture.Rule([3, 3], CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water));

        // Four of the six tiles match three sides at most.
        Draw(FieldAndWater, 0, 1, 2, 3).ShouldAllBe(tile => tile.Contains("Forest"));
        // Two match nothing, the third is the first of the others.
        Draw(FieldOnly, 0, 1, 2).ShouldBe(["Forest:3,Water:3", "Water:3,Forest:3", "Field:3,Forest:3"]);

        List<string> Draw(ByteRing slot, params int[] picks) =>
        [
            .. picks.Select(pick =>
            {
                // The first scripted number is the place in the list of candidates that gets
                // drawn.
                _fixture.Game.Runtime.Random.Script(pick, 0, 0);
                return Generator.GenerateUselessTile([slot], [])!.ToString();
            }),
        ];
    }

    /// <summary>
    /// With the level's own Field and Water, each two-part tile could be turned to match all six
    /// sides of this slot. Forest and Town from the country make two tiles that match nothing, and
    /// the third choice matches three sides.
    /// </summary>
    [Fact]
    public void The_country_gives_land_that_the_level_does_not_have()
    {
        List<CoverTypeWeighted> covers = [.. GenerationFixture.Covers.Select(static cover => new CoverTypeWeighted(cover, 1))];
        var levels = new BiomeLevelConfigurations { LevelType = LevelTypes.Main, Levels = [new BiomeTypesWeights { TypesWeights = covers }] };
        Country.Add(new BiomeConfigurations { Biome = BiomeTypes.Standard, LevelConfigs = [levels] });
        _fixture.StartLevel(GenerationFixture.Rule([3, 3], CoverTypes.Field, CoverTypes.Water));

        // One of the few tiles that match nothing, or else one that matches as little as can be.
        string[] odd = [.. Enumerable.Range(0, 20).Select(_ => Generator.GenerateUselessTile([FieldAndWater], [])!.ToString())];
        odd.Distinct().ShouldBe(["Forest:3,Town:3", "Town:3,Forest:3", "Field:3,Forest:3"], ignoreOrder: true);
    }

    [Fact]
    public void Recent_tiles_and_tiles_of_one_cover_are_no_choice()
    {
        _fixture.StartLevel(GenerationFixture.Rule([3, 3], CoverTypes.Field, CoverTypes.Water));
        // Turned by three sides, the ring is the same tile on the board but counts as another
        // candidate. Both have to be recent before nothing is left and null comes back.
        TileCoverScheme recent = new(FieldAndWater, CoverTypes.Field), other = new(FieldAndWater.Rotate(3), CoverTypes.Field);

        Generator.GenerateUselessTile([FieldOnly], [recent])!.ToString().ShouldBe("Water:3,Field:3");
        Generator.GenerateUselessTile([FieldOnly], [recent, other]).ShouldBeNull();

        // A rule of one whole part can make nothing but tiles of one cover, so there is no
        // candidate at all.
        _fixture.StartLevel(GenerationFixture.Rule([6], CoverTypes.Field, CoverTypes.Water));
        Generator.GenerateUselessTile([FieldOnly], []).ShouldBeNull();
    }

    /// <summary>
    /// Two parts need two groups and this variant has one. It is reported and skipped, and as it
    /// was the sole variant, no candidate remains.
    /// </summary>
    [Fact]
    public void Variants_with_groups_that_do_not_fit_are_left_out()
    {
        _fixture.StartLevel(new GenerationRule(
            [new SectorVariantSettings { SectorVariants = [new SectorVariant([3, 3], [0], 1)] }],
            [new CoverTypeWeighted(CoverTypes.Field, 1), new CoverTypeWeighted(CoverTypes.Water, 1)]));

        Generator.GenerateUselessTile([FieldOnly], []).ShouldBeNull();
        _fixture.Game.ExpectErrors("the parts 3, 3 have groups for 1");
    }

    [Fact]
    public void A_useless_tile_comes_in_place_of_a_common_one()
    {
        List<HexCoverData> useless = [];
        _fixture.StartLevel(GenerationFixture.Rule([3, 3], CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water));
        _fixture.Generator.OnUselessTileGenerated.Subscribe(useless.Add);

        // No slot faces three tiles yet.
        _fixture.Game.Runtime.Random.Script(0);
        _fixture.Generator.GenerateCommon().ShouldNotBeNull();
        useless.ShouldBeEmpty();

        // The three tiles lie around the empty centre, which becomes a slot with Field on three
        // sides. Tiles without Field match nothing there, so the draw at 0 must give one of them.
        for (int side = 0; side < 3; side++)
            _fixture.Lay(HexCoord.Zero.Neighbor(side), EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _fixture.Game.Runtime.Random.Script(0, 0);
        HexCoverData tile = _fixture.Generator.GenerateCommon()!;
        useless.ShouldBe([tile]);
        tile.CoverCount(CoverTypes.Field).ShouldBe(0);
    }

    private static ByteRing Ring(params ReadOnlySpan<byte> covers)
    {
        var ring = new ByteRing();
        // With returns a changed ring, so the result has to be kept on each pass. Sides that are
        // not given stay 0.
        for (int i = 0; i < covers.Length; i++)
            ring = ring.With(i, covers[i]);
        return ring;
    }
}
