/*
 * Tests productions, cover waves, chameleons and the matching reward in one level, where they
 * count the same triangles and pay out at the same time. The long test lets a bot play, kills the
 * game while rewards are on their way, and compares what the old and the restored run settle to.
 * The shorter tests use a ProductionFixture: they put a tile down as a preview, read what it
 * promises, then cancel or confirm it and read the amounts again.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Rewards.Matching;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Tests.Features;

/// <summary>Productions, waves, chameleons and the reward for a good fit, all switched on.</summary>
public sealed class WorkingTilesTogetherTests
{
    private const float Frame = 0.1f;
    private const string OthersOn = """
        "game_feature_chameleon_enable": 1, "game_feature_coverwave_enabled": 1, "game_feature_matching_reward_enabled": 1
        """;

    /// <summary>After each kill the old run is left to finish what was in flight. The new run has to arrive at the same amounts.</summary>
    [Fact]
    public void The_bot_wins_a_late_level_although_it_is_killed_while_rewards_are_in_flight()
    {
        // At most eight kills are made. After that mayStop is false, and the next call plays on to
        // the end of the level.
        const int LevelId = 32, MostKills = 8;
        var run = new KillableGame(static store => store.SetInt(GameKeys.Progress, LevelId), asShipped: true);
        try
        {
            // A fixed seed makes the random draws of the first run repeatable.
            run.Game.Runtime.Random.Seed(1);
            run.Manager.StartLevel(LevelTypes.Main, LevelId, "");
            run.Game.StepUntilInRealTime(() => run.Manager.GameState.Value == GameStates.Game, Frame);
            int kills = 0;
            while (PlayUntilRewarded(run, mayStop: kills < MostKills))
            {
                run.Saves.SaveProgress();
                // The directory is taken before Settle, so it holds the state with rewards still
                // in flight. The old run must also be settled and read before the new one is
                // created, because GameModel is static and shared by both.
                DirectoryInfo left = run.LeaveBehind();
                string expected = Settle(run);
                run.Dispose();
                run = KillableGame.After(left, asShipped: true);
                // The message is built whether or not the check passes, so the increment inside it
                // is what counts the kills and ends the stops after eight.
                Settle(run).ShouldBe(expected, $"kill {++kills}");
            }

            // Guards against a run that hardly ever stopped and so proved little.
            kills.ShouldBeGreaterThan(3);
            GameModel.Progress.ShouldBe(LevelId + 1);
        }
        finally
        {
            // The variable is reassigned in the loop, so a using declaration cannot hold it; this
            // disposes whichever run is current.
            run.Dispose();
        }
    }

    [Fact]
    public void A_chameleon_in_a_hole_previews_both_rewards_and_pays_them_only_when_it_is_confirmed()
    {
        using var level = new ProductionFixture(OthersOn);
        level.World.Require<ScoreManager>().AddBlocker(level.Manager);
        var matching = level.World.Require<MatchingRewardManager>();
        HexCoord hole = level.At(1);
        ProductionSimple building = PlaceBuilding(level);
        // Five tiles and the building fill all six sides of the hole, which is what earns the
        // matching reward.
        for (int placed = 1; placed < 6; placed++)
        {
            // One forest beside the building, so that six more triangles complete its first level.
            CoverTypes cover = placed == 1 ? CoverTypes.Forest : CoverTypes.Water;
            ProductionFixture.Put(level.World, ProductionFixture.SlotBeside(level.Board, hole), cover, isProduction: false);
            level.Manager.ApplyGameHexManipulation();
        }

        // The chameleon adds only the two triangles that face the forest.
        building.TakeTargets(level.Board, [.. building.ProgressionList.Select(static (target, index) => index == 0 ? 8 : target)]);
        int tiles = level.Tiles;

        PutChameleon(level, hole);
        (building.MatchCountNext.Value, building.TilesDue, matching.RewardResult.Value?.RewardAmount).ShouldBe((14, 1, 3));
        // Cancelling must take back both previews and leave the tile count as it was.
        level.Manager.CancelGameHexManipulation();
        (building.MatchCountNext.Value, building.TilesDue, matching.RewardResult.Value?.RewardAmount, level.Tiles).ShouldBe((12, 0, null, tiles));

        PutChameleon(level, hole);
        level.Manager.ApplyGameHexManipulation();
        level.Game.Step(50, Frame);
        (building.MatchCount.Value, level.ArrivedTiles).ShouldBe((14, tiles - 1 + 1 + 3));
    }

    [Fact]
    public void A_wave_and_a_building_count_the_side_that_a_placed_chameleon_takes_from_the_marked_tile()
    {
        using var level = new ProductionFixture(OthersOn);
        var waves = level.World.Require<CoverWaveManager>();
        ProductionSimple building = PlaceBuilding(level);
        PutChameleon(level, level.At(1));
        level.Manager.ApplyGameHexManipulation();
        HexCoord besideBoth = level.At(0) + new HexCoord(0, 1);

        // The building has 7: its own six and the chameleon's side that faces it. The forest
        // brings six more, and the chameleon's side facing the forest joins as well, which makes
        // 14.
        ProductionFixture.Put(level.World, besideBoth, CoverTypes.Forest, isProduction: false);
        building.MatchCountNext.Value.ShouldBe(14);
        level.Manager.CancelGameHexManipulation();
        building.MatchCountNext.Value.ShouldBe(7);

        HexCoverData marked = waves.GenerateWave(force: true, level.Hand.GetCurrentTile())!;
        // The marked tile goes to the same cell, so building and wave must both reach the 14 of
        // the preview. A wave that missed the chameleon's sides would be smaller.
        level.Manager.CreateHex(besideBoth.WorldPosition(), marked, 0, isMoving: false).ShouldBeTrue();
        level.Manager.ApplyGameHexManipulation();
        (building.MatchCount.Value, waves.Waves.ShouldHaveSingleItem().AreaSize).ShouldBe((14, 14));
    }

    /// <summary>
    /// The building must grow from the tiles on both sides of the win: one is placed before it and
    /// one after. The second case does the same with game_feature_prod_simple_enabled set to 0.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(""" "game_feature_prodbuildings_enabled": 1, "game_feature_prod_simple_enabled": 0 """)]
    public void A_building_keeps_its_progress_and_grows_when_the_player_carries_on_after_the_win(string settings)
    {
        using var level = new ProductionFixture(settings);
        level.Place(0, isProduction: true);
        level.Place(1);
        level.Session.SetComplete(isWin: true);
        level.Game.StepUntil(() => level.Manager.GameState.Value == GameStates.LevelResults, Frame);

        // The game state and the session state are kept apart, so both have to be set before
        // another tile can be placed.
        level.Manager.SetGameState(GameStates.Game);
        level.Session.SetState(Session.States.Continued);
        level.Place(2);

        level.Board.GetGameHex(level.At(0))!.HexCoverData!.Elements[0].Level.ShouldBe(1);
    }

    private static ProductionSimple PlaceBuilding(ProductionFixture level)
    {
        level.Place(0, isProduction: true);
        return level.Productions.Productions.ShouldHaveSingleItem();
    }

    /// <summary>
    /// Leaves the tile as an unconfirmed preview; the caller has to apply or cancel it.
    /// </summary>
    private static void PutChameleon(ProductionFixture level, HexCoord place)
    {
        HexCoverData tile = level.World.Require<ChameleonManager>().GenerateChameleon(force: true, "test")!;
        level.Hand.AddTileToHead(tile);
        level.Manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
    }

    /// <summary>Stops after a turn that began a wave, let tiles fly or placed a chameleon. Returns false once the level has ended.</summary>
    private static bool PlayUntilRewarded(KillableGame run, bool mayStop)
    {
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());
        var chameleons = run.World.Require<ChameleonManager>();
        // The count is taken at the start of the call, since chameleons from before an earlier
        // kill are still included and must not stop the bot again.
        int placedChameleons = chameleons.PlacedSessionChameleonCount;
        bool isRewarded = false;
        using IDisposable turns = run.Manager.OnCellPlacementConfirmedAsObservable().Subscribe(_ => isRewarded = mayStop
            && (run.World.Require<CoverWaveManager>().Waves.Count > 0
                || run.Session.GetMovingResourceReactiveProperty(SessionResourceTypes.Tiles).Value > 0
                || chameleons.PlacedSessionChameleonCount > placedChameleons));
        // The limit of 5000 frames, or 500 game seconds, keeps a stuck bot from hanging the test.
        // Running into it returns false, and the check of the progress then fails.
        for (int frame = 0; frame < 5000 && !isRewarded && !bot.IsStopped; frame++)
        {
            run.Manager.SilentResourcesCollect = false; // The bot would let nothing fly.
            run.Game.Step(seconds: Frame);
        }

        bot.StartSafeDestroy();
        return isRewarded && !run.Session.IsComplete.Value;
    }

    private static string Settle(KillableGame run)
    {
        // Plays eight seconds, in which flying rewards arrive and waves finish.
        for (int frame = 0; frame < 32; frame++)
        {
            run.World.Require<TutorialController>().CurrentStep.Value?.CompleteStep(); // A lesson holds rewards back.
            run.Game.Step(seconds: 0.25f);
        }

        // Writing to text at once also runs the lazy queries for goals and buildings, so the
        // result stays valid after the run is disposed.
        return Json.Write(new
        {
            Turn = run.Session.Turn.Value,
            Stars = run.Session.GetResourceCount(SessionResourceTypes.Stars),
            Tiles = run.Session.GetResourceCount(SessionResourceTypes.Tiles),
            Coins = GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value,
            Goals = run.World.Require<GoalsManager>().Goals.Select(goal => goal.CurrentProgress.Value),
            Chameleons = run.World.Require<ChameleonManager>().PlacedSessionChameleonCount,
            Buildings = run.World.Require<ProductionSimpleManager>().Productions
                .Select(building => $"{building.CurRewardNum.Value}:{building.Progress.Value}"),
            Board = run.Board.ExportGridData(),
        });
    }
}
