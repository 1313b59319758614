/*
 * Feeds NavQuestValidatorBase levels built in memory and compares the whole list of messages it
 * adds. A row names the covers of the actors and targets, separated by spaces, and one goal; the
 * test turns them into save data, a goal and level data. A null problem stands for an empty list,
 * and a second message fails a row too.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Features.NavMeshQuests.Tools;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Layouts;

namespace Oskavel.Game.Tests.Features.NavMeshQuests;

public sealed class NavQuestValidatorTests
{
    /// <summary>
    /// Some rows hold several problems and so fix the order of the checks: with water targets, no
    /// actors and the goal Soup, the bad name is reported and the missing actors are not. The first
    /// row shows that a goal's cover may be in lower case.
    /// </summary>
    [Theory]
    [InlineData("Water", "Water", "water", 1, null)]
    [InlineData("Water", "Water", "Forest", 1, "has no goals for cover type: Water!")]
    [InlineData("", "Water", "Soup", 1, "has invalid cover type: Soup!")]
    [InlineData("", "Water", "Water", 1, "has no actors for cover type: Water!")]
    [InlineData("Water", "", "Water", 1, "has no targets for cover type: Water!")]
    [InlineData("Water", "Water", "Water", 2, "has an impossible goal for cover type: Water!")]
    [InlineData("Forest", "Forest", "Forest", 1, "can't generate cover type: Forest!")]
    [InlineData("Water", "Water Forest", "Water", 1, "predefined level Bay. Level has no actors for cover type: Forest!")]
    public void The_first_problem_of_a_level_is_reported(string actors, string targets, string goalCover, int goalCount, string? problem)
    {
        var quests = new SaveData
        {
            ActorHexes = [.. Covers(actors).Select(static cover => new NavMeshQuestActorHex(HexCoord.Zero, cover))],
            TargetHexes = [.. Covers(targets).Select(static cover => new NavMeshQuestTargetHex(HexCoord.Zero, cover, reached: false))],
        };
        // Water is the one cover with a weight here, so the Forest row fails although its actor,
        // target and goal agree.
        var data = new LevelData
        {
            Biome = BiomeTypes.Standard,
            LevelId = 0,
            ScoreToWin = 1,
            SoftReward = 0,
            HardReward = 0,
            PredefineId = "Bay",
            RegionsId = "",
            GenRule = new GenerationRule([], [new CoverTypeWeighted(CoverTypes.Water, 1)]),
            LevelRulesData = [],
        };
        List<ValidationResult> results = [];

        new NavQuestValidatorBase().CheckLevel(results, new CheckedLevel(
            "It", data, [new GoalData(GoalType.BuildPath, goalCount, goalCover)], new LevelPredefineData { NavMeshQuestsSaveData = quests }));

        results.Select(static result => result.Message).ShouldBe(problem == null ? [] : [$"It {problem}"]);
    }

    /// <summary>
    /// Dropping empty entries makes an empty string give no covers; Enum.Parse would throw on it.
    /// </summary>
    private static IEnumerable<CoverTypes> Covers(string names) => names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<CoverTypes>);
}
