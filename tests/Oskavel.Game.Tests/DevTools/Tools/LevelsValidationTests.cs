/*
 * Tests the level validations in two ways. Validate runs all that the game's features provide,
 * first over the shipped content and then over levels and goals broken on purpose, where the order
 * of messages counts too. Check gives one validator a single level that is sound apart from the
 * part under test, and returns its only message or null. The broken content is made by editing the
 * loaded config objects, so the scene is loaded before the edits and the validation runs after
 * them.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class LevelsValidationTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_validations_find_nothing_in_the_shipped_content()
    {
        _game.StartGame(new StartConditions { AsShipped = true });

        List<string> problems = Validate();

        // The problems are joined into the failure message, so a failed run names each one and not
        // just their number.
        Assert.True(problems.Count == 0, string.Join(Environment.NewLine, problems));
    }

    /// <summary>
    /// The parameter switches simple production. With 0, the production income goal of Extra level
    /// 99 is reported as unsupported. With 1, that line must be missing and the others stay the
    /// same.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Every_level_is_visited_and_its_problems_are_reported_in_order(int productionBuildings)
    {
        _game.LoadGameScene(new StartConditions
        {
            Settings = $$"""
                "game_feature_prod_simple_enabled": {{productionBuildings}}, "game_feature_goals_level_goals": ""
                """,
        });
        LevelsConfiguration levels = ConfigAssets.Get<LevelsManagerConfig>().Configuration;
        // Without their ranges, the Extra levels come only from the 99 configurations made below,
        // ids 0 to 98. The goals go up to id 99, which is how that level comes to have goals but
        // no data.
        levels.Ranges.RemoveAll(ranges => ranges.LevelType == LevelTypes.Extra);
        foreach (List<LevelConfiguration> list in new[] { levels.LevelsConfigurations!, levels.Ranges[0].Config[1].Levels })
            list.RemoveAll(level => level.PredefineId is "LostHarbour" or "FourLighthouses" or "ForestTrail"); // Their goals are replaced below.
        levels.ExtraConfigurations = [.. Enumerable.Range(0, 99).Select(id => levels.Ranges[0].Config[0].CreateLevel(id))];
        // They go in front of the shipped levels, and the expected messages show that the broken 3
        // is the one used. Level 3 has no goals and gets only that message, although its other
        // data is just as broken as that of 499. Level 500 is one past the last goal entry and has
        // no message.
        levels.LevelsConfigurations!.InsertRange(0, [Broken(3), Broken(499), Broken(500)]);
        // The second range gets an increment of 0 and a hard reward of 0. Each is its own problem,
        // and both are reported after those of the single levels.
        levels.Ranges[0].Config[1].BaseRewardAndIncr = new Vector2Int(10, 0);
        levels.Ranges[0].Config[1].BaseHardReward = 0;
        ConfigAssets.Get<GoalsManagerConfig>().LevelGoals =
        [
            GoalsOf(LevelTypes.Main, 500, id => id == 3 ? [] : [new(id == 499 ? GoalType.MysticTilesActivation : GoalType.CollectStars, 1)]),
            GoalsOf(LevelTypes.Extra, 100, id => [new(id == 99 ? GoalType.GetProductionIncome : GoalType.CollectStars, 1)]),
        ];

        string[] unsupported = ["Goals data error!. LevelType: Extra id: 99 goal type GetProductionIncome not supported!"];
        // Cuts the severity prefix off each line, so the expected texts hold only the title and
        // the message.
        Validate().Select(line => line["Error: ".Length..]).ShouldBe(
        [
            "Goals data not found!. LevelType: Main id: 3 goals data doesn't exist!",
            "Level rules are invalid!. LevelType: Main id: 499 has an invalid rule chance!",
            "Mystic quest is invalid!. LevelType: Main id: 499 has a mystic quest without a predefine level!",
            "Predefined not found!. LevelType: Main id: 499 has invalid predefined id: Nowhere",
            "Tile generation is invalid!. LevelType: Main id: 499 has no sector variants!",
            "Level data not found!. LevelType: Extra id: 99 level data doesn't exist!",
            .. productionBuildings == 0 ? unsupported : [],
            "Level range is invalid!. LevelType: Main ids: 90 to 999 has an invalid BaseRewardAndIncr!",
            "Level range is invalid!. LevelType: Main ids: 90 to 999 has an invalid BaseHardReward!",
        ]);

        // One level with several faults: a layout id that doesn't exist, a rule with nothing set
        // but its type, and no sector variants.
        static LevelConfiguration Broken(int id) => new() { LevelId = id, PredefineId = "Nowhere", LevelRulesData = [new RotationBlockRule()] };

        static GoalsManagerConfig.LevelGoalsData GoalsOf(LevelTypes type, int count, Func<int, List<GoalData>> goals) =>
            new(type, [.. Enumerable.Range(0, count).Select(id => new GoalsManagerConfig.LevelGoalsConfiguration(id, goals(id)))]);
    }

    /// <summary>
    /// The failing rows show the order of the checks, as each one repairs the fault reported before
    /// it: no bonus type, then the uses, then the cover, then the turns. The passing rows set the
    /// limits: 99 uses are allowed and 100 are not, the case of a cover name doesn't matter, and a
    /// blank name is accepted. A sound rule comes first in the list, so the validator must look
    /// past it.
    /// </summary>
    [Theory]
    [InlineData(BonusTypes.UselessTileBooster, 99, "fOREST", 1, null)]
    [InlineData(BonusTypes.UselessTileBooster, 1, " ", 1, null)]
    [InlineData(BonusTypes.None, 0, "Lava", 0, "has empty rules!")]
    [InlineData(BonusTypes.UselessTileBooster, 100, "Lava", 0, "has an invalid rule chance!")]
    [InlineData(BonusTypes.UselessTileBooster, 1, "Lava", 0, "has an invalid rule cover type!")]
    [InlineData(BonusTypes.UselessTileBooster, 1, "", 0, "has an invalid turn count (must be > 0)!")]
    public void The_first_problem_of_the_rules_is_reported(BonusTypes bonus, int uses, string cover, int turns, string? problem) =>
        Check(new RuleValidator(), rules: [new RotationBlockRule { UsedCount = 1 }, new FullRule(bonus, uses, cover, turns)]).ShouldBe(problem);

    /// <summary>
    /// Groups may be an empty list or have one entry for each sector. Three sectors with two groups
    /// fail, and so does null. The cover weight is checked before the sector variants, so a weight
    /// of 0 is reported first.
    /// </summary>
    [Theory]
    [InlineData(1, """{"Sectors": [1, 2, 3], "Groups": [0, 1, 1]}""", null)]
    [InlineData(1, """{"Sectors": [1, 2, 3], "Groups": []}""", null)]
    [InlineData(0, """{"Sectors": [5]}""", "cover weights are invalid!")]
    [InlineData(1, """{"Sectors": [5], "Weight": 0}""", "sector variant weights are invalid after 10 turn!")]
    [InlineData(1, """{"Sectors": [5], "Groups": null}, {"Weight": 0}""", "sector variant is invalid after 10 turn!")]
    [InlineData(1, """{"Sectors": [1, 2, 3], "Groups": [0, 1]}""", "sector groups are invalid after 10 turn!")]
    [InlineData(1, """{"Sectors": [1, 2, 3], "Groups": null}""", "sector groups are invalid after 10 turn!")]
    public void The_first_problem_of_the_generation_rule_is_reported(float coverWeight, string variants, string? problem)
    {
        // The first entry is sound, and the variants under test apply from turn 10, which is the
        // number in the messages. They are read from JSON so that a row can leave a field out or
        // set it to null, which are different cases.
        var rule = new GenerationRule(
            [
                new() { SectorVariants = [new SectorVariant([6], 1)] },
                new() { TurnsRange = new Vec2Int(10, 99), SectorVariants = Json.ReadAuthored<List<SectorVariant>>($"[{variants}]", "variants")! },
            ],
            [new CoverTypeWeighted(CoverTypes.Field, coverWeight)]);

        Check(new TileGenerationValidatorBase(), rule).ShouldBe(problem);
    }

    /// <summary>
    /// BuriedStones passes with a target of 5 and fails with 6, so its mystic tiles allow 5 at
    /// most. A layout without mystic tiles fails even when the target is 0.
    /// </summary>
    [Theory]
    [InlineData("BuriedStones", 5, null)]
    [InlineData("BuriedStones", 0, null)]
    [InlineData("BuriedStones", 6, "has an impossible mystic tile quest!")]
    [InlineData("GhostTown", 0, "has no mystic tiles!")]
    public void A_mystic_goal_needs_its_tiles_in_the_layout(string layout, int target, string? problem) =>
        Check(new MysticQuestValidatorBase(), layout: LayoutOf(layout), goal: new(GoalType.MysticTilesActivation, target)).ShouldBe(problem);

    [Fact]
    public void A_layout_must_not_hold_production_tiles()
    {
        LevelPredefineData layout = LayoutOf("BuriedStones");
        Check(new ProductionValidatorBase(), layout: layout).ShouldBeNull();

        // Changes one tile of the layout that has just passed, so the message can only come from
        // this tile. It names Ruins because the name comes from the level data in Check and not
        // from the layout.
        layout.DecorationData!.Hexes[1].CoverData!.Rarity = CoverRarityTypes.Production;
        Check(new ProductionValidatorBase(), layout: layout).ShouldBe("predefined level Ruins. Level has covers with Production!");
    }

    /// <summary>
    /// Results keep the order of the validations and of their own messages, and each is turned into
    /// text with its severity in front.
    /// </summary>
    private static List<string> Validate() =>
        [.. Validations.Get(GameScene.Features).SelectMany(validation => validation.Run(), (_, result) => $"{result}")];

    private static LevelPredefineData LayoutOf(string id) => ConfigAssets.Get<LevelPredefineDataConfig>().GetLevelPredefineDataById(id)!;

    /// <summary>The one message of a validator about a level, or null.</summary>
    private static string? Check(
        LevelDataValidatorBase validator,
        GenerationRule? rule = null,
        LevelRulesData[]? rules = null,
        LevelPredefineData? layout = null,
        GoalData? goal = null)
    {
        // The rewards, score and ids are filled in so that only the argument a test passes can
        // cause a message. The layout is handed over separately and isn't looked up by
        // PredefineId.
        var data = new LevelData
        {
            Biome = BiomeTypes.Standard,
            LevelId = 0,
            ScoreToWin = 1,
            SoftReward = 1,
            HardReward = 1,
            PredefineId = "Ruins",
            RegionsId = "",
            GenRule = rule ?? new GenerationRule(),
            LevelRulesData = rules ?? [],
        };
        List<ValidationResult> results = [];
        validator.CheckLevel(results, new CheckedLevel("", data, [goal ?? new GoalData(GoalType.CollectStars, 1)], layout));
        // More than one result makes SingleOrDefault throw, so each use also proves that the
        // validator reports at most one problem. The level's name is empty here, and Trim removes
        // the space left before the message.
        return results.SingleOrDefault()?.Message!.Trim();
    }

    /// <summary>
    /// Carries uses, cover and turns in one rule, so a single object can fail any of these checks
    /// and show which comes first.
    /// </summary>
    private sealed class FullRule(BonusTypes bonus, int uses, string cover, int turns) : LevelRulesData(bonus), IUsedRule, ICoverRule, ITurnRule
    {
        public int UsedCount => uses;
        public string Cover => cover;
        public int TurnCount => turns;
    }
}
