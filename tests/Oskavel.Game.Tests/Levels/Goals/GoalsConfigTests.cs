/*
 * Checks the goal targets that come out of the remote settings and the authored configuration
 * lists. Each test starts a game scene through Load, takes GoalsManager from the returned world
 * and reads goals by level id and level type. One group feeds settings of its own to see how lists
 * are extended, replaced or rejected. The other runs on the shipped lists and holds them against
 * LevelsManager, so editing those lists can fail a test with no code changed.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Levels.Goals;

public sealed class GoalsConfigTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The ids lie past the end of the built-in list, apart from how far each row goes. With a
    /// cycle of 3 the goals come from the last three levels, and with a cycle of 0 nothing is
    /// repeated, so id 11 gets no goals.
    /// </summary>
    [Theory]
    [InlineData(3, 6, "130 30 10")]
    [InlineData(3, 11, "220")]
    [InlineData(3, 14, "250")]
    [InlineData(10, 16, "270 60 28")]
    [InlineData(3, 999, "2000")]
    [InlineData(0, 11, "")]
    public void Past_its_end_a_list_repeats_its_last_levels_with_growing_targets(int cycle, int levelId, string targets)
    {
        // The lists come from the defaults of the settings class and are written out as JSON
        // strings, so the expected numbers depend on those defaults and change with them.
        var builtIn = new QuendleGameConfig();
        GoalsManagerConfig config = Load($"""
            "game_feature_goals_cycle_last_n_levels": {cycle},
            "game_feature_goals_level_goals": {Json.Write(builtIn.game_feature_goals_level_goals)},
            "game_feature_goals_progression": {Json.Write(builtIn.game_feature_goals_progression)}
            """).Require<GoalsManager>().Config;

        string.Join(' ', config.GetGoalsDataByLevelId(levelId, LevelTypes.Main).Select(goal => goal.Param1)).ShouldBe(targets);
        config.GetGoalsDataByLevelId(0, LevelTypes.Extra).ShouldBeEmpty();
    }

    /// <summary>
    /// An empty list is valid and replaces the authored one, leaving no goals. A broken one logs
    /// one error and keeps the authored goal. In the last row the null configuration and the null
    /// goal are skipped, which leaves Dummy and the empty object, so 2.
    /// </summary>
    [Theory]
    [InlineData("[]", 0, 0)]
    [InlineData("[{", 1, 1)]
    [InlineData("[{'LevelType':'Main','GoalsConfigurations':[null,{'Level':0,'GoalsData':[{'GoalType':'Dummy'},null,{}]}]}]", 2, 0)]
    public void A_remote_list_replaces_the_authored_one_if_it_can_be_read(string json, int goals, int errors)
    {
        GoalsManagerConfig config = Load($"\"game_feature_goals_level_goals\": \"{json}\"").Require<GoalsManager>().Config;

        config.GetGoalsDataByLevelId(0, LevelTypes.Main).Count.ShouldBe(goals);
        _game.TakeErrors().Count.ShouldBe(errors);
    }

    [Fact]
    public void The_shipped_levels_ask_for_their_star_target_and_only_for_what_their_tiles_can_give()
    {
        World world = Load($"{ProductionFixture.SwitchedOn}, {BuildingSite.SwitchedOn}");
        _game.Step(); // The tile generator starts, which decides the covers of goals.
        var goals = world.Require<GoalsManager>();
        var levels = world.Require<LevelsManager>();
        // Of two levels with the same id, the second has no effect.
        levels.Config.Configuration.LevelsConfigurations!.Select(level => level.LevelId).ShouldBeUnique();
        foreach (GoalsManagerConfig.LevelGoalsData type in goals.Config.LevelGoals)
        {
            foreach (GoalsManagerConfig.LevelGoalsConfiguration level in type.GoalsConfigurations!)
            {
                // The star goal has to be the first of its level, as index 0 is compared with
                // ScoreToWin here.
                int scoreToWin = levels.Config.GetLevelConfiguration(type.LevelType, level.Level)!.ScoreToWin;
                level.GoalsData![0].Param1.ShouldBe(scoreToWin, $"{type.LevelType} level, id {level.Level}");
            }
        }

        // A goal that is left out logs an error.
        int mostStars = goals.Config.GetGoalProgressionByType(GoalType.CollectStars)!.MaxValue;
        ProductionSimpleMangerConfig workshops = world.Require<ProductionSimpleManager>().Config;
        foreach (Level level in Enumerable.Range(0, 200).Select(id => levels.GetOrCreateLevel(LevelTypes.Main, id)!))
        {
            // A target is capped by the progression, so a level whose ScoreToWin lies above
            // MaxValue is expected to ask for MaxValue.
            IReadOnlyList<BaseGoal> asked = goals.PreviewGoals(level, isContinue: false);
            asked[0].TargetProgress.ShouldBe(Math.Min(level.Data.ScoreToWin, mostStars));
            if (asked.Any(goal => goal.GoalType == GoalType.GetProductionIncome))
                workshops.GetMaxProductionsCount(LevelTypes.Main, level.Id).ShouldBe(int.MaxValue); // A walled-in workshop never pays again.
        }
    }

    [Fact]
    public void No_extra_level_asks_for_fewer_stars_than_the_one_before()
    {
        GoalsManagerConfig goals = Load("").Require<GoalsManager>().Config;
        // Equal neighbours pass, only a drop from one id to the next fails.
        Enumerable.Range(0, 60).Select(id => goals.GetGoalsDataByLevelId(id, LevelTypes.Extra)[0].Param1).ShouldBeInOrder();
    }

    [Fact]
    public void A_level_that_is_added_at_the_end_of_the_lists_leaves_the_star_targets_of_all_later_ones()
    {
        GoalsManagerConfig goals = Load("").Require<GoalsManager>().Config;
        List<GoalsManagerConfig.LevelGoalsConfiguration> lines = goals.LevelGoals.Find(list => list.LevelType == LevelTypes.Main)!.GoalsConfigurations!;
        // The count serves as the next free id, which holds as long as the ids run from 0 without
        // gaps.
        int added = lines.Count;
        int[] before = StarsAfter(added);

        // Both lists must grow together with the same number, because a level's first goal has to
        // equal its ScoreToWin.
        ConfigAssets.Get<LevelsManagerConfig>().Configuration.LevelsConfigurations!.Add(new LevelConfiguration { LevelId = added, ScoreToWin = 120 });
        lines.Add(new GoalsManagerConfig.LevelGoalsConfiguration(added, [new GoalData(GoalType.CollectStars, 120)]));
        StarsAfter(added).ShouldBe(before);

        // Starts one past the added level, whose own target is meant to change, and reads the 30
        // ids after it.
        int[] StarsAfter(int level) => [.. Enumerable.Range(level + 1, 30).Select(id => goals.GetGoalsDataByLevelId(id, LevelTypes.Main)[0].Param1)];
    }

    /// <summary>
    /// Takes the inside of a JSON object, name and value pairs without braces. An empty string
    /// leaves the settings at their defaults.
    /// </summary>
    private World Load(string settings) => _game.LoadGameScene(new StartConditions { Settings = settings });
}
