/*
 * Checks how LevelsManagerConfig works out a level's score, reward, tiles, biome, rules and
 * layout. Some tests build a small config by hand, with WithRanges and Chunk as helpers, and
 * others put JSON texts into the remote config and see whether they replace the authored data. The
 * constructor starts the publisher SDK and steps the game once before a test writes to Remote.
 * Expected errors are taken from the game's log, because faulty data is meant to be reported and
 * survived.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Tests.Levels;

public sealed class LevelsManagerConfigTests : IDisposable
{
    private readonly TestGame _game = new();

    public LevelsManagerConfigTests()
    {
        QuendleApp.init();
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The tests write raw JSON into this object's text fields, and LevelsManagerConfig reads it
    /// from there. The texts therefore have to be set before the config is asked.
    /// </summary>
    private static QuendleGameConfig Remote => QuendleExt.GetQuendleGameConfig();

    /// <summary>
    /// A range gives base + id * increment. Level 9 scores 100 + 9 * 10 = 190 and pays 20 + 9 = 29;
    /// level 12 scores 50 + 12 * 20 = 290 and pays 50 + 12 = 62. Level 25 lies past both ranges and
    /// goes on with the last one: 50 + 25 * 20 = 550.
    /// </summary>
    [Theory]
    [InlineData(7, 5, 1)] // set by hand
    [InlineData(0, 100, 20)]
    [InlineData(9, 190, 29)]
    [InlineData(12, 290, 62)] // the increment counts from level 0
    [InlineData(25, 550, 75)] // beyond the last range
    public void A_level_follows_the_formula_of_its_range(int id, int score, int soft)
    {
        var config = new LevelsManagerConfig { Configuration = WithRanges((0, 9), (10, 19)) };
        // An entry for a single level beats its range, which would have given level 7 a score of
        // 170 and a reward of 27.
        config.Configuration.LevelsConfigurations = [new() { LevelId = 7, ScoreToWin = 5, SoftReward = 1 }];

        LevelData level = config.GetLevelData(LevelTypes.Main, id, 0, BiomeTypes.Japan);

        level.ScoreToWin.ShouldBe(score);
        level.SoftReward.ShouldBe(soft);
        level.LevelId.ShouldBe(id);
        level.GenRule.TypesWeights.ShouldBeEmpty();
    }

    [Fact]
    public void A_level_in_a_gap_takes_the_nearest_range()
    {
        // Level 11 is 2 away from 9 and 4 away from 15, so it takes the first range: 100 + 11 * 10
        // = 210. Level 14 is nearer to 15 and takes the second: 50 + 14 * 20 = 330. Level 0 lies
        // before both and takes the first.
        var config = new LevelsManagerConfig { Configuration = WithRanges((2, 9), (15, 19)) };

        config.GetLevelConfiguration(LevelTypes.Main, 0)!.ScoreToWin.ShouldBe(100);
        config.GetLevelConfiguration(LevelTypes.Main, 11)!.ScoreToWin.ShouldBe(210);
        config.GetLevelConfiguration(LevelTypes.Main, 14)!.ScoreToWin.ShouldBe(330);
        // One error for each of the three levels above that no range covers.
        _game.TakeErrors().Count.ShouldBe(3);
        // Endless levels have no configuration here, so their starting tiles come from
        // DefaultBaseStartTilesCount.
        config.GetLevelConfiguration(LevelTypes.Endless, 0).ShouldBeNull();
        config.GetTilesCountAtStart(0, LevelTypes.Endless).ShouldBe(30);
    }

    [Fact]
    public void The_levels_of_a_range_take_turns_and_follow_its_formula_in_what_they_do_not_set()
    {
        LevelsConfiguration levels = WithRanges((0, 9), (10, 12));
        // Starting tiles follow the same formula as the score: level 10 gets 40 + 10 * 2 = 60
        // unless its entry sets its own count.
        LevelConfig range = levels.Ranges[0].Config[1];
        (range.BaseStartTilesCount, range.StartTilesIncr) = (40, 2);
        // The two entries alternate from level 10 on, so 10, 12 and 14 take the first and 11 and
        // 13 the second, even past the range's end at 12. The first sets no score and gets 250,
        // 290 and 330 from the formula; the second keeps its own 70 and 25.
        range.Levels =
        [
            new() { PredefineId = "OldWell", RegionsId = "Mist" },
            new() { ScoreToWin = 70, BaseStartTilesCount = 25, LevelRulesData = [new RotationBlockRule()] },
        ];

        Enumerable.Range(9, 6).Select(id => levels.Find(LevelTypes.Main, id)!)
            .Select(level => (level.ScoreToWin, level.BaseStartTilesCount, level.PredefineId, level.RegionsId, level.LevelRulesData.Count))
            .ShouldBe([(190, 0, "", "", 0), (250, 60, "OldWell", "Mist", 0), (70, 25, "", "", 1), (290, 64, "OldWell", "Mist", 0), (70, 25, "", "", 1), (330, 68, "OldWell", "Mist", 0)]);
    }

    [Fact]
    public void Biomes_follow_the_map_through_its_repetitions()
    {
        var config = new LevelsManagerConfig
        {
            ChunkQueue = [Chunk(BiomeTypes.Japan, 5, LevelTypes.Main), Chunk(BiomeTypes.India, 4, LevelTypes.Main)],
            ChunkQueueLoop = [Chunk(BiomeTypes.China, 3, LevelTypes.Main), Chunk(BiomeTypes.Greece, 1, LevelTypes.Extra)],
        };

        // The chunks are counted through by level: Japan holds 0 to 4, India 5 to 8 and China 9 to
        // 11. From 12 on the loop repeats, and its Greek chunk has no main levels, so main levels
        // stay in China. A negative id counts as the beginning.
        Biomes(LevelTypes.Main, -1, 0, 4, 5, 8, 9, 11, 12, 5000).ShouldBe(
            "Japan Japan Japan India India China China China China");
        // Each lap of the loop holds one extra level, so extra level 1 lies in the second lap.
        Biomes(LevelTypes.Extra, 0, 1).ShouldBe("Greece Greece");
        // Checked before the bonus lookup, which is the first one here that may log something.
        _game.Lines.ShouldBeEmpty();
        // No chunk holds a bonus level. The lookup still has to end, and it answers with the biome
        // of the loop's last chunk besides the error.
        Biomes(LevelTypes.Bonus, 0).ShouldBe("Greece");
        _game.TakeErrors().ShouldBe(["Bonus 0 lies nowhere on the level map."]);
        // Index 5 is past the two chunks of the queue, and (5 - 2) % 2 = 1 picks the second chunk
        // of the loop.
        config.GetChunkQueueDataByIndex(5).ShouldBe(config.ChunkQueueLoop[1]);

        config.GetPassedBiomeTypes().ShouldBe([BiomeTypes.Japan]);
        // Level 9 is the first in China. Greece is missing from the answer because its chunk comes
        // after China's.
        GameModel.SetIntParam(GameKeys.Progress, 9);
        config.GetPassedBiomeTypes().ShouldBe([BiomeTypes.Japan, BiomeTypes.India, BiomeTypes.China]);

        string Biomes(LevelTypes type, params int[] ids) => string.Join(' ', ids.Select(id => config.GetLevelBiomeType(type, id)));
    }

    [Fact]
    public void Remote_levels_win_and_a_rule_that_nobody_knows_costs_only_itself()
    {
        // Seven entries, of which two are usable: the first, and the one with type "2400". The
        // other five have an unknown type, no type, a count that is not a number, a type that is
        // not text, or are no object at all, and each costs one error.
        Remote.game_level_manager_configuration_data =
            """
            {"LevelsConfigurations": [{"LevelId": 3, "ScoreToWin": 44, "LevelRulesData": [
                {"Type": "RotationBlockBooster"}, {"Type": "GiveTiles"}, {"UsedCount": 1}, {"Type": "2400", "UsedCount": 1, "TurnCount": 4},
                {"Type": "RotationBlockBooster", "UsedCount": "many"}, {"Type": {}}, 7]}]}
            """;

        IReadOnlyList<LevelRulesData> rules =
            new LevelsManagerConfig().GetLevelData(LevelTypes.Main, 3, 0, BiomeTypes.Japan).LevelRulesData;

        // Values that a rule does not carry come back as 0 or as empty text instead of failing.
        rules.Select(rule => (rule.GetType(), rule.TryGetUsedCount(), rule.TryGetTurnCount(), rule.TryGetCover()))
            .ShouldBe([(typeof(RotationBlockRule), 0, 0, ""), (typeof(UselessTileRule), 1, 4, "")]);
        IReadOnlyList<string> errors = _game.TakeErrors();
        errors.Count.ShouldBe(5);
        errors.ShouldContain(error => error.Contains("RuleForBonus 'GiveTiles' is not supported."));
    }

    /// <summary>
    /// The texts fail in different ways: cut off, a list instead of an object, a wrong type inside,
    /// and valid JSON that sets nothing. In each case the authored data must stay in force.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("""{"LevelsConfigurations": 5}""")]
    [InlineData("{}")]
    public void Remote_texts_that_are_broken_leave_the_authored_levels(string text)
    {
        Remote.game_level_manager_configuration_data = text;
        Remote.game_level_manager_biome_configurations = text;
        Remote.game_chunk_queue = text;
        Remote.game_chunk_queue_loop = text;
        Remote.game_level_manager_predefines = text;
        LevelsManagerConfig config = ConfigAssets.Get<LevelsManagerConfig>();

        config.GetLevelsConfiguration().ShouldBe(config.Configuration);
        config.GetBiomeConfigurations().ShouldBe(config.BiomeConfigurations);
        config.GetChunkQueue().ShouldBe(config.ChunkQueue);
        config.GetChunkQueueLoop().ShouldBe(config.ChunkQueueLoop);
        config.PredefineDataConfig.LoadedPredefineData().ShouldBeNull();
        // This also passes when nothing was logged. It only rules out errors of other kinds.
        _game.TakeErrors().ShouldAllBe(error => error.Contains("can't be read") || error == "game_level_manager_configuration_data: LevelsConfigurations is BROKEN");
    }

    [Fact]
    public void Remote_layouts_are_read_one_by_one_with_their_board_effects()
    {
        // One broken layout stands before a good one, so the test shows that reading goes on after
        // a failure.
        Remote.game_level_manager_predefines =
            """
            {
              "Broken": {"DecorationData": {"GameCells": 5}},
              "GhostTown": {
                "BoardEffectsSaveData": {"Hexes": [{"Pos": {"Q": 1, "R": 2}, "Effects": [{"Type": "BoundBlock", "Turns": 3}]}]},
                "DecorationData": {"GameCells": [{"Type": 0, "GridPosX": 4, "GridPosY": -1, "HexState": 2}]},
                "CoverTypes": [{"CoverType": 9, "Weight": 2}]
              }
            }
            """;
        LevelsManagerConfig config = ConfigAssets.Get<LevelsManagerConfig>();

        config.PredefineDataConfig.GetLevelPredefineDataById("GhostTown")!
            .BoardEffectsSaveData!.Hexes.ShouldHaveSingleItem().Effects.ShouldHaveSingleItem();
        config.PredefineDataConfig.GetMysticCountByPredefineId("GhostTown").ShouldBe(1);
        config.PredefineDataConfig.GetLevelPredefineDataById("Broken").ShouldBeNull();
        // LostHarbour is not in the remote text, so remote layouts add to the authored ones and do
        // not replace them all.
        config.PredefineDataConfig.GetLevelPredefineDataById("LostHarbour").ShouldNotBeNull();
        config.GetLevelData(LevelTypes.Main, 7, 0, BiomeTypes.WildWest).GenRule.GetCoversList().ShouldBe([CoverTypes.Crystal]);
        _game.ExpectErrors("predefines.Broken can't be read");
    }

    /// <summary>
    /// Expects at least two ranges and uses just the first two. Levels of the first score 100 + 10
    /// * id and pay 20 + id; levels of the second score 50 + 20 * id and pay 50 + id.
    /// </summary>
    private static LevelsConfiguration WithRanges(params (int First, int Last)[] ranges) => new()
    {
        DefaultBaseStartTilesCount = 30,
        Ranges =
        [
            new()
            {
                Config =
                [
                    Range(ranges[0], new Vector2Int(100, 10), new Vector2Int(20, 1)),
                    Range(ranges[1], new Vector2Int(50, 20), new Vector2Int(50, 1)),
                ],
            },
        ],
    };

    /// <summary>
    /// The first number of each vector is the base and the second the increment per level id.
    /// </summary>
    private static LevelConfig Range((int First, int Last) range, Vector2Int score, Vector2Int soft) => new()
    {
        LevelsRange = new Vector2Int(range.First, range.Last),
        BaseScoreToWinAndIncr = score,
        BaseRewardAndIncr = soft,
    };

    /// <summary>
    /// Makes a chunk whose levels all have the same type. Only their number and order matter to the
    /// biome lookup.
    /// </summary>
    private static ChunkQueueData Chunk(BiomeTypes biome, int levels, LevelTypes type) => new()
    {
        BiomeType = biome,
        LevelNodes = [.. Enumerable.Range(0, levels).Select(_ => new LevelNode { LevelType = type })],
    };
}
