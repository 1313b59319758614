using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Levels.Goals;

public sealed class GoalsConfigTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(3, 6, "130 30 10")]
    [InlineData(3, 11, "220")]
    [InlineData(3, 14, "250")]
    [InlineData(10, 16, "270 60 28")]
    [InlineData(3, 999, "2000")]
    [InlineData(0, 11, "")]
    public void Past_its_end_a_list_repeats_its_last_levels_with_growing_targets(int cycle, int levelId, string targets)
    {
        var builtIn = new QuendleGameConfig();
        GoalsManagerConfig config = Load($"""
            "game_feature_goals_cycle_last_n_levels": {cycle},
            "game_feature_goals_level_goals": {Json.Write(builtIn.game_feature_goals_level_goals)},
            "game_feature_goals_progression": {Json.Write(builtIn.game_feature_goals_progression)}
            """).Require<GoalsManager>().Config;

        string.Join(' ', config.GetGoalsDataByLevelId(levelId, LevelTypes.Main).Select(goal => goal.Param1)).ShouldBe(targets);
        config.GetGoalsDataByLevelId(0, LevelTypes.Extra).ShouldBeEmpty();
    }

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
        foreach (GoalsManagerConfig.LevelGoalsData type in goals.Config.LevelGoals)
        {
            foreach (GoalsManagerConfig.LevelGoalsConfiguration level in type.GoalsConfigurations!)
                level.GoalsData![0].Param1.ShouldBe(levels.Config.GetLevelConfiguration(type.LevelType, level.Level)!.ScoreToWin);
        }

        // A goal that is left out logs an error.
        int mostStars = goals.Config.GetGoalProgressionByType(GoalType.CollectStars)!.MaxValue;
        ProductionSimpleMangerConfig workshops = world.Require<ProductionSimpleManager>().Config;
        foreach (Level level in Enumerable.Range(0, 200).Select(id => levels.GetOrCreateLevel(LevelTypes.Main, id)!))
        {
            IReadOnlyList<BaseGoal> asked = goals.PreviewGoals(level, isContinue: false);
            asked[0].TargetProgress.ShouldBe(Math.Min(level.Data.ScoreToWin, mostStars));
            if (asked.Any(goal => goal.GoalType == GoalType.GetProductionIncome))
                workshops.GetMaxProductionsCount(LevelTypes.Main, level.Id).ShouldBe(int.MaxValue); // A walled-in workshop never pays again.
        }
    }

    private World Load(string settings) => _game.LoadGameScene(new StartConditions { Settings = settings });
}
