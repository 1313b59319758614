/*
 * Checks how the tile generator chooses between tiles of features and common tiles, and what it
 * keeps in a saved level. Tests register fake features with AddFeature, which write each call to a
 * shared log, then fill the hand and read it back as a text of S and dashes. The timing comes
 * either from delays in the config or from a remote pattern that a switch turns on. Other tests
 * cover remote texts and rules that can't be used, and the chances that boosters add.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Generator.Settings;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Generation.Generator;

/// <summary>Which tile comes next: a special one of a feature, or a common one.</summary>
public sealed class TileGeneratorTests : IDisposable
{
    private static readonly GenerationRule AnyTile = GenerationFixture.Rule([2, 4], GenerationFixture.Covers);

    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();
    /// <summary>
    /// What the fake features were told, in order. It shows which one was asked first, which the
    /// finished hand can't show.
    /// </summary>
    private readonly List<string> _told = [];

    /// <summary>
    /// Tests change this object in place, and the generator reads the changed values. The pattern
    /// switch even takes effect in the middle of a level.
    /// </summary>
    private static QuendleGameConfig Remote => QuendleExt.GetQuendleGameConfig();

    private TileGenerator Generator => _fixture.Generator;
    private TilesHand Hand => _fixture.Hand;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The lower order number is asked first, so SuperTile goes before Unique although it was added
    /// later. Delays of 2 and 4 put the first special tile at index 2 and the second four further
    /// on, at index 6.
    /// </summary>
    [Fact]
    public void Features_are_held_back_after_a_special_tile_and_asked_in_their_order()
    {
        Generator.Config = new TileGeneratorConfig
        {
            DefaultFeatureOrderSettings = [new(FeatureTypes.Unique, 2), new(FeatureTypes.SuperTile, 1)],
            DefaultFeaturesGenerationSettings = new FeaturesGenerationSettings
            {
                LevelSettings = [new LevelGenerationSettings { LevelType = [LevelTypes.Main], IdTo = 9, Delays = [2, 4] }],
            },
        };
        _fixture.StartLevel(AnyTile);
        AddFeature(FeatureTypes.Unique, hasTiles: true);
        AddFeature(FeatureTypes.SuperTile, hasTiles: false);

        FillWith(10);

        SpecialTiles().ShouldBe("--S---S---");
        // For the first two tiles both features are told to wait. For the third both are asked:
        // SuperTile has no tile to give, so the question passes on to Unique.
        _told.Take(6).ShouldBe(
            ["SuperTile waits", "Unique waits", "SuperTile waits", "Unique waits", "SuperTile is asked", "Unique is asked"]);
        // No count for each feature is saved here. Those appear in the tests that turn the pattern
        // on.
        Generator.ExportSaveData().ShouldBe(new Dictionary<string, string> { ["SpecialTilesSpawned"] = "2" });
    }

    [Fact]
    public void Among_equals_features_go_before_common_tiles_until_they_leave()
    {
        _fixture.StartLevel(AnyTile);
        Hand.Config = new TilesHandConfig { TilesCount = 6 };
        Hand.FillTilesQueue(6);
        Func<bool, HexCoverData?> quests = AddFeature(FeatureTypes.None, hasTiles: true);

        Generator.Generate()!.IsSpecial.ShouldBeTrue();
        // The stage is found again by the function it was added with, which is why AddFeature
        // returns it.
        Generator.RemoveStage(quests, FeatureTypes.None);
        Generator.Generate()!.IsSpecial.ShouldBeFalse();
    }

    /// <summary>
    /// The pattern starts over when it ends, so its steps fall on index 2 for Unique, 2 + 3 = 5 for
    /// SuperTile and 5 + 2 = 7 for Unique again. SuperTile has no tile and Unique has reached its
    /// limit of 1, so 5 and 7 stay common unless the fallback feature fills them.
    /// </summary>
    [Theory]
    [InlineData(FeatureTypes.None, "--S-------", "Unique_spawn_count")]
    [InlineData(FeatureTypes.MatchingReward, "--S--S-S--", "Unique_spawn_count", "MatchingReward_spawn_count")]
    public void A_pattern_tells_which_feature_comes_when(FeatureTypes fallback, string specialTiles, params string[] counted)
    {
        Remote.game_tile_generator_pattern_enable = 1;
        Remote.game_tile_generator_global_fallback_enabled = 1;
        Remote.game_tile_generator_global_fallback_type = (int)fallback;
        Remote.game_tile_generator_patterns =
            """
            [{"LevelType": "Main", "RangeLevelSettings": [{"Range": {"X": 0, "Y": 3}, "FeatureSpawnPatternSettings": {
              "FeaturesSpawnLimits": [{"FeatureType": "Unique", "LimitCount": 1}],
              "FeaturesPatterns": [
                {"TurnsBeforeFeatureSpawn": 2, "FeatureType": "Unique"}, {"TurnsBeforeFeatureSpawn": 3, "FeatureType": "SuperTile"}]
            }}]}]
            """;
        _fixture.StartLevel(AnyTile);
        AddFeature(FeatureTypes.Unique, hasTiles: true);
        AddFeature(FeatureTypes.SuperTile, hasTiles: false);
        AddFeature(FeatureTypes.MatchingReward, hasTiles: true);

        FillWith(10);

        // A step of the pattern is used up even when its feature has no tile or has reached its limit.
        SpecialTiles().ShouldBe(specialTiles);
        // Three steps were used up in both rows, though without a fallback one special tile came.
        Generator.ExportSaveData()["SpecialTilesSpawned"].ShouldBe("3");
        // The first key is SpecialTilesSpawned. The rest are the features that gave a tile, so
        // SuperTile is missing.
        Generator.ExportSaveData().Keys.Skip(1).ShouldBe(counted);
    }

    /// <summary>
    /// Without a saved count the limit is not applied, so the first Unique tile comes at index 2.
    /// That tile starts the count, and the later steps at 4, 6 and 8 are refused. A saved count of
    /// 0 has already reached the limit of 0 before the first tile.
    /// </summary>
    [Theory]
    [InlineData(null, "--S-------")]
    [InlineData("0", "----------")]
    public void A_limit_of_zero_holds_only_for_a_feature_that_has_a_count(string? savedCount, string specialTiles)
    {
        Remote.game_tile_generator_pattern_enable = 1;
        Remote.game_tile_generator_patterns =
            """
            [{"LevelType": "Main", "RangeLevelSettings": [{"Range": {"X": 0, "Y": 3}, "FeatureSpawnPatternSettings": {
              "FeaturesSpawnLimits": [{"FeatureType": "Unique", "LimitCount": 0}],
              "FeaturesPatterns": [{"TurnsBeforeFeatureSpawn": 2, "FeatureType": "Unique"}]
            }}]}]
            """;
        Dictionary<string, string> saved = savedCount == null ? [] : new() { ["Unique_spawn_count"] = savedCount };
        _fixture.StartLevel(new SessionSetup { GenerationRule = AnyTile, CustomData = saved, ScoreToWin = 1000 });
        AddFeature(FeatureTypes.Unique, hasTiles: true);

        FillWith(10);

        SpecialTiles().ShouldBe(specialTiles);
    }

    /// <summary>
    /// The texts are broken JSON, an object with a null inside, and a bare number. A tile must come
    /// with the pattern switched on and also with it off, and each error must name the remote
    /// setting at fault.
    /// </summary>
    [Theory]
    [InlineData("[{")]
    [InlineData("""{"LevelSettings": null}""")]
    [InlineData("7")]
    public void Remote_texts_that_can_not_be_read_stop_nothing(string text)
    {
        Remote.game_tile_generator_pattern_enable = 1;
        Remote.game_tile_generator_patterns = text;
        Remote.game_generator_features_gen_settings = text;
        Remote.game_tile_generator_feature_order = text;
        _fixture.StartLevel(AnyTile);
        AddFeature(FeatureTypes.Unique, hasTiles: true);

        Generator.Generate().ShouldNotBeNull();
        Remote.game_tile_generator_pattern_enable = 0;
        Generator.Generate().ShouldNotBeNull();
        _fixture.Game.TakeErrors().ShouldAllBe(error => error.StartsWith("game_") && error.Contains("can't be read"));
    }

    [Fact]
    public void A_saved_level_goes_on_with_its_counts()
    {
        Dictionary<string, string> saved = new()
        {
            ["SpecialTilesSpawned"] = "5",
            ["Unique_spawn_count"] = "2",
            ["SuperTile_spawn_count"] = "many",
        };
        _fixture.StartLevel(new SessionSetup { GenerationRule = AnyTile, CustomData = saved, ScoreToWin = 1000 });

        // The count "many" is not a number. It is dropped without stopping the level, so the
        // export holds the other two entries.
        saved.Remove("SuperTile_spawn_count");
        Generator.ExportSaveData().ShouldBe(saved);
        Generator.Generator.GetGenRuleData().GetCoversList().ShouldBe(GenerationFixture.Covers);

        _fixture.StartLevel(AnyTile);
        Generator.ExportSaveData()["SpecialTilesSpawned"].ShouldBe("0");
    }

    /// <summary>
    /// Each row holds the parts, the covers, the expected tile and a piece of the expected error.
    /// Parts of 2 and 2 cover four of six sides, so a whole tile of the rule's cover comes instead.
    /// Without a usable cover it is Town. The last row is a valid rule that can make one tile,
    /// which has to be repeated.
    /// </summary>
    public static TheoryData<int[], CoverTypes[], string, string> Rules { get; } = new()
    {
        { [2, 2], [CoverTypes.Field], "Field:6", "the parts 2, 2 make no whole tile" },
        { [3, 3], [CoverTypes.Sand], "Town:6", "coverType: Sand" },
        { [6], [CoverTypes.None], "Town:6", "" },
        { [6], [], "Town:6", "it names no covers" },
        { [6], [CoverTypes.Water], "Water:6", "" },
    };

    [Theory]
    [MemberData(nameof(Rules))]
    public void A_rule_that_leaves_no_tile_or_only_one_still_fills_the_hand(int[] sectors, CoverTypes[] covers, string tile, string fault)
    {
        _fixture.StartLevel(GenerationFixture.Rule(sectors, covers));

        FillWith(4);

        Hand.Tiles.Select(made => made.ToString()).ShouldBe([tile, tile, tile, tile]);
        string.Concat(_fixture.Game.TakeErrors()).ShouldContain(fault);
    }

    [Fact]
    public void Boosted_covers_keep_their_chance_with_another_generator_and_lose_it_with_the_level()
    {
        var booster = new RollChanceBooster { CoverType = CoverTypes.Water, Count = 0.5f };
        var picks = new BonusInfo { UsedCount = 1 };
        _fixture.StartLevel(AnyTile);
        Generator.AddChanceToGenerator(CoverTypes.Water, 0.25f);
        _fixture.Boosters.AddBooster(booster, picks);
        // The direct 0.25 and one use of the booster at 0.5 add up. After the second use the
        // booster's share is 2 × 0.5 = 1, which makes 1.25 and not 1.75. These fractions are exact
        // as floats, so no tolerance is needed.
        Chance().ShouldBe(0.75f);
        picks.UsedCount++;
        _fixture.Boosters.AddBooster(booster, picks);
        Chance().ShouldBe(1.25f);

        Generator.ActivateGenerator((GeneratorTypes)9);
        // The booster's share of 1 is carried over, while the 0.25 that was added directly is
        // gone.
        Chance().ShouldBe(1);
        _fixture.StartLevel(AnyTile);
        Chance().ShouldBe(0);
        Generator.Generate().ShouldNotBeNull();
        _fixture.Game.ExpectErrors("no generator of type 9");

        float Chance() => Generator.Generator.GetCoverTypeBoost(CoverTypes.Water);
    }

    private Func<bool, HexCoverData?> AddFeature(FeatureTypes type, bool hasTiles)
    {
        // Make leaves a line in the log when asked and the second function when told to wait, so
        // each call to a feature leaves a trace.
        Generator.AddStage(Make, () => _told.Add($"{type} waits"), TileGeneratorStageTypes.Features, type);
        return Make;

        HexCoverData? Make(bool force)
        {
            _told.Add($"{type} is asked");
            // The Unique rarity is what makes the tile count as special. Null means that the
            // feature has nothing to give now.
            return hasTiles ? EmptyBoardFixture.Tile(CoverRarityTypes.Unique, (CoverTypes.Town, 6)) : null;
        }
    }

    private void FillWith(int tiles)
    {
        // The hand's own size is raised as well, so that all the tiles stay in it for SpecialTiles
        // to read.
        Hand.Config = new TilesHandConfig { TilesCount = tiles };
        Hand.FillTilesQueue(tiles);
    }

    private string SpecialTiles() => string.Concat(Hand.Tiles.Select(tile => tile.IsSpecial ? 'S' : '-'));
}
