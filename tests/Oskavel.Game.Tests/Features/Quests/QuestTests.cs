/*
 * Checks quests from the dealing of their tiles to the reward: levels completed by matching tiles,
 * pickups thrown, signs on screen, discounts, saving and the lesson that introduces them. Most
 * tests build a level through one helper, place a production tile in column 0 and forests after
 * it, and then read QuestManager and the pickups in the world. The test of a killed game instead
 * runs two games in turn over the same stored data.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Features.Quests.Lessons;
using Oskavel.Game.Features.Quests.Views;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Features.Quests;

public sealed class QuestTests
{
    [Theory]
    [InlineData(QuestModes.Progressive, 2)]
    [InlineData(QuestModes.Linear, 0)]
    public void A_tile_that_completes_two_levels_says_so_and_throws_both_rewards(QuestModes mode, int buildingLevel)
    {
        using ProductionFixture level = Level($""" "game_prodbuildings_levelprogress": "[8, 4, 50, 99]", "game_prodbuildings_mode": {(int)mode} """);
        var quests = level.World.Require<QuestManager>();
        var booster = new Booster();
        quests.AddExtraReward(booster);
        quests.AddExtraReward(booster);
        // One forest gives 6 sides, short of the first target of 8. The next brings 12, which
        // covers 8 and 4 together, so a single tile passes two levels.
        Quest quest = PlaceQuest(level);
        var pointer = level.World.Require<QuestTargetPointerOnScreen>();

        // The tile is only put down, not confirmed: the badge announces the sum of both rewards,
        // and cancelling must hide it without throwing anything.
        level.Put(2);
        pointer.Badge.RewardText.Text.ShouldBe("+5");
        level.Manager.CancelGameHexManipulation();
        (pointer.Badge.RewardRoot.ActiveSelf, PickUps(level.World).Count).ShouldBe((false, 0));

        level.Place(2);
        level.Game.Play(2);
        (quest.Level.Value, PickUps(level.World).Count, quest.GameHex.HexCoverData!.Elements[0].Level).ShouldBe((2, 5, buildingLevel));
        level.Game.Find("Level reward").GetInChildren<Label>()!.Text.ShouldBe(mode == QuestModes.Linear ? "1" : "3");

        // Read after the pickups have landed, so the difference at the end comes from the taps
        // alone.
        int tiles = level.Tiles;
        // The list is fetched again before each tap because a collected pickup leaves it. The loop
        // ends early when none is left, and five taps are the limit.
        for (int tap = 0; tap < 5 && PickUps(level.World) is [var pickUp, ..]; tap++)
            level.Game.Tap(new Player(level.Game).PointOf(pickUp.Object.Position with { Y = 0.3f }));
        level.Tiles.ShouldBe(tiles + 5);
    }

    [Fact]
    public void Signs_of_quests_side_by_side_leave_each_other_free()
    {
        using ProductionFixture level = Level();
        for (int column = 0; column < 3; column++)
            level.Place(column, isProduction: true);
        level.Game.Play(2);

        // One array per quest, holding the canvas rectangles of every UI node that shares a parent
        // with the badge.
        Rect[][] signs =
        [
            .. level.World.FindAll<QuestTargetPointerOnScreen>().Select(pointer =>
                pointer.Badge.Object.Parent!.Children.OfType<UiNode>().Select(part => part.Canvas!.Node.RectOf(part)).ToArray()),
        ];
        signs.Length.ShouldBe(3);
        // Each sign is compared only with those before it, so three signs give the pairs 0-1, 0-2
        // and 1-2. Parts of the same sign may overlap.
        for (int i = 0; i < signs.Length; i++)
            signs[..i].SelectMany(static parts => parts).ShouldNotContain(other => signs[i].Any(part => part.Overlaps(other)));
    }

    [Fact]
    public void The_last_tile_completes_a_level_and_its_reward_lets_the_player_go_on()
    {
        using ProductionFixture level = Level();
        PlaceQuest(level);
        // Leaves exactly one tile whatever the level started with: from 7 the change is -6. The
        // next placement then uses up the last one.
        level.Session.ChangeResource(SessionResourceTypes.Tiles, 1 - level.Tiles);
        level.Place(2);
        level.Game.Play(4);
        (level.ArrivedTiles, level.Manager.IsReviveInProcess, level.Manager.GameState.Value).ShouldBe((1, false, GameStates.Game));
    }

    [Fact]
    public void Killed_while_the_reward_is_in_the_air_it_lies_there_once()
    {
        DirectoryInfo left;
        HexCoord start;
        using (var first = new KillableGame(store => store.SetInt("QuestManager_Enabled", 1)))
        {
            // Coordinates are kept relative to the start position, so the second game can continue
            // the same row.
            start = first.Board.StartGridPosition;
            for (int column = 0; column < 3; column++)
            {
                ProductionFixture.Put(first.World, start + new HexCoord(column, 0), CoverTypes.Forest, isProduction: column == 0);
                first.Play(first.Manager.ApplyGameHexManipulation);
            }

            // Saved straight after the tile that completes the level, before the thrown reward is
            // given time to land.
            first.Play(first.Saves.SaveProgress);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        second.Session.GetCustomData().Keys.ShouldContain(GameKeys.ProductionTiles.GenCharge);
        var quests = second.World.Require<QuestManager>();
        // Switching the quests off and on again must neither double the restored quest nor throw
        // its reward a second time.
        quests.SetEnable(false, devLockState: false);
        quests.SetEnable(true, devLockState: false);
        ProductionFixture.Put(second.World, start + new HexCoord(3, 0), CoverTypes.Forest, isProduction: false);
        second.Play(second.Manager.ApplyGameHexManipulation);

        Quest quest = quests.Quests.ShouldHaveSingleItem();
        (quest.Level.Value, quest.Progress.Value, PickUps(second.World).Count).ShouldBe((1, 18, 1));
        second.Game.Play(0.2f);
        second.World.FindAll<ProductionBadge>(includeInactive: true).Count.ShouldBe(2);
    }

    [Fact]
    public void A_discount_counts_once_spares_passed_levels_and_ends_with_its_session()
    {
        using ProductionFixture level = Level();
        var quests = level.World.Require<QuestManager>();
        Quest quest = PlaceQuest(level);
        // Passes the first level before the discount arrives, so its target of 11 has to stay as
        // it is.
        level.Place(2);
        var booster = new Booster();
        quests.AddProgressDiscount(booster);
        quests.AddProgressDiscount(booster);
        quests.UpdateLevelProgressListsWithDiscount();
        // A quarter off turns 20 into 15, and 35 into 26.25, which is rounded up to 27. Counting
        // the booster twice would give lower targets.
        quest.ProgressionList.Take(3).ShouldBe([11, 15, 27]);

        level.Manager.ExitToMainMenu("");
        // Leaving for the menu takes time, so the test waits for the state itself before it looks
        // for leftover badges.
        level.Game.StepUntilInRealTime(() => level.Manager.GameState.Value == GameStates.MainMenu, seconds: 0.25f);
        level.Game.Play(0.2f);
        level.World.FindAll<ProductionBadge>(includeInactive: true).ShouldBeEmpty();
        level.Start(11, isContinue: true);
        (quests.Quests.Single().Level.Value, PickUps(level.World).Count).ShouldBe((1, 1));
        // The resumed level has its progress back but not the booster, so 20 and 35 are the full
        // targets again.
        quests.Quests.Single().ProgressionList.Take(3).ShouldBe([11, 20, 35]);
    }

    [Fact]
    public void Quest_tiles_come_from_their_turn_on_for_a_cover_that_has_more_than_its_target()
    {
        using ProductionFixture level = Level(""" "game_prodbuildings_spawnprogress": "[48]", "game_prodbuildings_rewardprogress": "[1," """);
        var quests = level.World.Require<QuestManager>();
        quests.SetFactoriesEnable(false);
        quests.Config.QuestSpawnMinTurn = 0;
        // Eight tiles of six sides make exactly 48, which is not above the target, so even a
        // forced call yields nothing. The ninth tile brings 54.
        ProductionGenerationTests.LayForest(level, tiles: 8);
        level.Hand.ClearAll();
        quests.Generate(forced: true).ShouldBeNull("48 sides are not more than 48.");

        level.Place(8);
        level.Hand.ClearAll();
        quests.Generate(forced: false).ShouldNotBeNull().HexQuestData!.CoverType.ShouldBe(CoverTypes.Forest);
        // The earliest turn also binds a forced call: with 99 the same forest no longer yields a
        // tile.
        quests.Config.QuestSpawnMinTurn = 99;
        quests.Generate(forced: true).ShouldBeNull();

        quests.GetQuestReward(50).ShouldBe(10, "The authored list holds in place of an unreadable one.");
        // Reading the broken list logs an error that names its key, and it is declared here as
        // expected.
        level.Game.ExpectErrors("game_prodbuildings_rewardprogress");
    }

    [Fact]
    public void The_lessons_deal_the_first_quest_tile_show_its_slot_and_let_the_generator_go_on()
    {
        using ProductionFixture level = Level(completedSteps: []);
        var quests = level.World.Require<QuestManager>();
        var lessons = level.World.Require<TutorialController>();
        var player = new Player(level.Game);
        // Plays ordinary turns until a lesson starts, twenty at most, so a lesson that never comes
        // fails the type check below instead of hanging. Quests have to stay off until then.
        for (int turn = 0; turn < 20 && lessons.CurrentStep.Value == null; turn++)
        {
            quests.IsProductionBuildingsEnable.ShouldBeFalse();
            player.PlaceWell();
            level.Game.Play(1);
        }

        TutorialStep step = lessons.CurrentStep.Value.ShouldBeOfType<ProductionBuildingPlacementTutorialStep>();
        step.CurrentTextBox!.Hide();
        level.Game.Play(2);
        // Single also checks that the lesson leaves just one slot active, the one it wants the
        // tile in.
        player.Tap(level.Board.BoundHexes.Single(slot => slot.Value.State == BoundHex.States.Active).Key);
        player.Confirm();

        (step.Completed, quests.ActiveQuestCount, quests.IsProductionBuildingsEnable).ShouldBe((true, 1, true));
    }

    /// <summary>
    /// Extra settings are appended as further JSON entries. Without any, the text ends in a comma,
    /// which the fixture has to accept.
    /// </summary>
    private static ProductionFixture Level(string settings = "", string[]? completedSteps = null) => new(
        $""" "game_feature_prodbuildings_enabled": 1, "game_feature_prod_simple_enabled": 0, {settings} """, completedSteps: completedSteps);

    /// <summary>One more forest tile, in column 2, completes its first level.</summary>
    private static Quest PlaceQuest(ProductionFixture level)
    {
        level.Place(0, isProduction: true);
        level.Place(1);
        return level.World.Require<QuestManager>().Quests.Single();
    }

    private static List<TilePickUp> PickUps(World world) => world.FindAll<TilePickUp>();

    /// <summary>
    /// Serves as reward bonus and as discount. Tests add the same instance twice to see that it
    /// counts once.
    /// </summary>
    private sealed class Booster : IExtraReward, IProdProgressDiscount
    {
        public int GetBonus() => 1;

        public int GetPercentDiscount() => 25;
    }
}
