using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.SpecialTiles.HexUpgrades;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

/// <summary>The bot plays the game as it ships, lessons and popups included. Each feature adds a line with the levels that bring it.</summary>
public sealed class FreshProfileTests : IDisposable
{
    private const float Frame = 0.1f;
    private const int MostFramesForALevel = 4000;

    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;

    public void Dispose() => _game.Dispose();

    /// <summary>Levels count from 1. Before a later first level the profile has that progress and nothing else, so its lessons are still due.</summary>
    [Theory]
    [InlineData(1, 6)] // The first lessons, and the second biome.
    [InlineData(1, 2, "\"game_ui_set_type\": 0")] // The Classic skin.
    [InlineData(5, 5, "\"game_feature_matching_tile_enable\": 1, \"game_feature_combomatching_enabled\": 1")] // Matching tiles and the combo meter.
    [InlineData(7, 7)] // The hint.
    [InlineData(27, 27)] // All four skills.
    [InlineData(8, 8)] // Decoration.
    [InlineData(9, 9)] // Super tiles.
    [InlineData(27, 28)] // A blueprint's card, then the building goal.
    [InlineData(12, 12)] // Productions.
    [InlineData(12, 12, "\"game_feature_prodbuildings_enabled\": 1, \"game_feature_prod_simple_enabled\": 0")] // Quests.
    [InlineData(13, 13)] // Mystic hexes.
    [InlineData(29, 29)] // Supplies.
    [InlineData(57, 57)] // Mystic hexes that become productions.
    [InlineData(49, 49)] // The mystic goal.
    [InlineData(59, 59)] // Mystic hexes with a target.
    [InlineData(15, 15)] // Bonuses.
    [InlineData(18, 18)] // The boat.
    [InlineData(44, 44)] // The hiker.
    [InlineData(33, 33)] // The income goal.
    [InlineData(26, 26)] // Regions.
    [InlineData(55, 55)] // Regions along a narrow valley.
    [InlineData(63, 63)] // Regions as islands.
    [InlineData(34, 34)] // Frozen tiles.
    [InlineData(36, 36)] // Bonus tiles.
    [InlineData(51, 51)] // Tiles that fit nowhere.
    [InlineData(19, 20)] // Cover waves, then the first creature with its card.
    [InlineData(16, 17)] // The matching goal, then the first talent with its card.
    [InlineData(23, 23)] // The area goal.
    [InlineData(31, 31)] // Reward cells.
    [InlineData(38, 38)] // Keys and locks.
    [InlineData(47, 47)] // Turn locks.
    [InlineData(60, 60)] // Spreading blocks.
    [InlineData(25, 25)] // Chameleons.
    public void The_bot_wins_each_level_and_no_error_is_logged(int first, int last, string settings = "")
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Settings = settings, Stored = store => store.SetInt(GameKeys.Progress, first - 1) });
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings { StartFromMap = true, StartLevel = first, EndLevel = last }, GameScene.CreateBotMoves());

        for (int level = first; level <= last; level++)
            PlayUntil(() => GameModel.Progress >= level, $"Level {level} doesn't end");
        PlayUntil(() => bot.IsStopped, "The range doesn't end");

        World.Require<GameManager>().GameState.Value.ShouldBe(GameStates.MainMenu);
    }

    [Theory]
    [InlineData(LevelTypes.Bonus, 0, 23)]
    [InlineData(LevelTypes.Predefined, 0, 34)]
    [InlineData(LevelTypes.Predefined, 1, 49)]
    [InlineData(LevelTypes.Predefined, 2, 69)]
    [InlineData(LevelTypes.Predefined, 3, 79)]
    public void A_side_level_follows_its_main_level_and_the_bot_wins_it(LevelTypes type, int id, int progress)
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = store => store.SetInt(GameKeys.Progress, progress) });
        World.Require<LevelsManager>().Config.GetFollowingLevelTypes(LevelTypes.Main, progress - 1).ShouldContain(type);
        World.Require<Map>(includeInactive: true).GetLevelItem(type, id).ShouldNotBeNull();
        var player = new Player(_game);
        player.StartLevel(type, id, Frame);
        Session session = player.Session;

        (player.Manager.GetSessionLayout() != null).ShouldBe(type == LevelTypes.Predefined);

        AutoPlay.Create(new AutoPlaySettings { AutoGetReviveTiles = false }, GameScene.CreateBotMoves());

        PlayUntil(() => session.IsComplete.Value, $"{type} {id} isn't won");
    }

    [Fact]
    public void The_bot_finishes_the_first_lessons_and_leaves_the_controls_free()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true });
        TutorialController lessons = World.Require<TutorialController>();
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());

        PlayUntil(() => bot.IsStopped, "The first level doesn't end");

        GameModel.Progress.ShouldBe(1);
        lessons.IsStepCompleted(nameof(ClickOnWorldPosTutorialStep)).ShouldBeTrue();
        lessons.IsStepCompleted(nameof(ShowTilesTutorialStep)).ShouldBeTrue();
        (lessons.CancelButtonDisabled.Value, lessons.ConfirmButtonDisable.Value).ShouldBe((false, false));
        World.Require<GameManager>().TileCreationEnabled.Value.ShouldBeTrue();
    }

    [Fact]
    public void The_bot_takes_the_landmark_of_the_third_level_and_finishes_its_lesson()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = static store => store.SetInt(GameKeys.Progress, 2) });
        AutoPlay.Create(new AutoPlaySettings { StartFromMap = true, StartLevel = 3, EndLevel = 4, AutoGetUniq = 2 }, GameScene.CreateBotMoves());

        PlayUntil(() => GameModel.Progress >= 3, "Level 3 doesn't end");
        PlayUntil(() => GameModel.Progress >= 4, "Level 4 doesn't end");

        GameModel.GetIntParam(GameKeys.Unique.UnlockedTilesCounter, 0).Value.ShouldBe(1);
        World.Require<TutorialController>().IsStepCompleted(nameof(UniqueTileTutorialStep)).ShouldBeTrue();
    }

    [Fact]
    public void The_bot_collects_pickups_and_finishes_their_lesson()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = static store => store.SetInt(GameKeys.Progress, 4) });
        HexUpgradeManagerConfig upgrades = World.Require<HexUpgradeManager>().Config;
        (upgrades.StartSpawnTurn, upgrades.PickUpSpawnTurnsInterval) = (4, 4);
        PointsOfInterestManagerConfig points = World.Require<PointsOfInterestManager>().Config;
        (points.EndlessMinSpawnTurn, points.ScoreMultMinChargeToSpawn) = (7, 0);
        int collected = 0;
        World.Require<GridBehaviour>().OnPickupRemovedAsObservable().Subscribe(_ => collected++);
        AutoPlay.Create(new AutoPlaySettings { StartFromMap = true, StartLevel = 5, EndLevel = 5 }, GameScene.CreateBotMoves());

        PlayUntil(() => collected >= 3, "No pickups are collected");
        PlayUntil(() => GameModel.Progress >= 5, "Level 5 doesn't end");

        World.Require<TutorialController>().IsStepCompleted(nameof(CollectPickUpTutorialStep)).ShouldBeTrue();
    }

    private void PlayUntil(Func<bool> condition, string failure)
    {
        for (int frame = 0; frame < MostFramesForALevel && !condition(); frame++)
            _game.Step(seconds: Frame);

        GameManager manager = World.Require<GameManager>();
        string popup = World.Require<PopupManager>().GetTopContext()?.GetView().GetType().Name ?? "no popup";
        string lesson = World.Require<TutorialController>().CurrentStep.Value?.StepName ?? "no lesson";
        condition().ShouldBeTrue($"{failure}: turn {manager.GetSessionTurnCount()}, state {manager.GameState.Value}, {popup}, {lesson}.");
    }
}
