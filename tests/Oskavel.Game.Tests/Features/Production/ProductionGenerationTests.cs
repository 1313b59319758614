/*
 * Checks when the game may deal a production tile: how much of a cover each further building
 * needs, how many a level allows, and which turn, cooldown and switches hold a tile back. The
 * first two tests ask the manager and the configuration for plain numbers. The others lay a row of
 * forest with LayForest and then question CanSpawn or the hand's generator. They empty the hand
 * before they ask, since a building that waits there counts like one on the board.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Production;

public sealed class ProductionGenerationTests
{
    /// <summary>
    /// Beyond the end of the list the last step repeats: 250 - 90 = 160, so 410 and 570 follow 250.
    /// A single entry is its own step, which gives 20, 40, 60.
    /// </summary>
    [Theory]
    [InlineData("[15, 90, 250]", new[] { 15, 90, 250, 410, 570 })]
    [InlineData("[20]", new[] { 20, 40, 60 })]
    [InlineData("[]", new[] { 15, 90 })] // The authored list.
    public void Each_building_of_a_cover_needs_more_of_it(string needs, int[] expected)
    {
        using var level = new ProductionFixture($""" "game_production_simple_spawnprogress": "{needs}" """);
        Enumerable.Range(0, expected.Length).Select(level.Productions.GetTargetSectorsCount).ShouldBe(expected);
    }

    /// <summary>
    /// Both ends of a range are included. A limit of 0 means no limit, which is why level 5 gives
    /// int.MaxValue, and level 50 takes the 3 of the last range. A level type with no ranges or no
    /// entry has no limit either.
    /// </summary>
    [Fact]
    public void Limits_follow_the_level_and_the_last_range_holds_beyond_them()
    {
        using var game = new TestGame();
        game.StartGame();
        var config = new ProductionSimpleMangerConfig
        {
            SpawnLimitSettings =
            [
                new() { LevelType = LevelTypes.Main, Settings = [new(new(0, 4), 2), new(new(5, 5), 0), new(new(6, 9), 3)] },
                new() { LevelType = LevelTypes.Extra, Settings = [] },
            ],
        };
        ((int[])[4, 5, 6, 50]).Select(id => config.GetMaxProductionsCount(LevelTypes.Main, id)).ShouldBe([2, int.MaxValue, 3, 3]);
        config.GetMaxProductionsCount(LevelTypes.Extra, 0).ShouldBe(int.MaxValue);
        config.GetMaxProductionsCount(LevelTypes.Endless, 0).ShouldBe(int.MaxValue);
    }

    [Fact]
    public void A_tile_needs_enough_of_its_cover_the_minimum_turn_and_the_cooldown()
    {
        using var level = new ProductionFixture(""" "game_production_simple_spawnprogress": "[30]" """);
        ProductionSimpleManager productions = level.Productions;
        productions.Generate(force: true).ShouldBeNull("An empty board has no cover to build on.");
        // Five solid tiles have 5 * 6 = 30 forest sides, and the need must be exceeded, not just
        // met. The sixth tile below makes it 36.
        LayForest(level, tiles: 5);
        level.Hand.ClearAll();
        productions.CanSpawn(15, out _).ShouldBeFalse("30 sides don't exceed 30.");

        level.Place(5);
        level.Hand.ClearAll();
        // The first argument is the turn, and 15 is the earliest that is accepted.
        productions.CanSpawn(14, out _).ShouldBeFalse();
        productions.CanSpawn(15, out CoverTypes cover).ShouldBeTrue();
        cover.ShouldBe(CoverTypes.Forest);

        // Generating starts the cooldown even though the tile isn't in the hand yet. Three turns
        // are refused and the fourth is accepted.
        HexCoverData tile = productions.Generate(force: true)!;
        for (int turn = 1; turn <= 4; turn++)
        {
            level.Session.TurnInc();
            productions.CanSpawn(15, out _).ShouldBe(turn > 3);
        }

        // With the list "[30]" a second building needs 60 sides, and the board has only 36.
        level.Hand.AddTileToTail(tile);
        productions.CanSpawn(15, out _).ShouldBeFalse("The building in the hand counts.");
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    public void Tiles_come_again_after_a_pause_unless_the_feature_is_hibernated(int pattern, int hibernated)
    {
        using var level = new ProductionFixture(
            $""" "game_tile_generator_pattern_enable": {pattern}, "game_production_simple_hibernated": {hibernated} """);
        // Paused before the forest is laid, so that no production tile is dealt during the 16
        // placements.
        level.Productions.SetGenerationDisable(true);
        LayForest(level, tiles: 16);
        DealsProduction().ShouldBeFalse();

        level.Productions.SetGenerationDisable(false);
        DealsProduction().ShouldBe(hibernated == 0);

        bool DealsProduction()
        {
            // Starts from an empty hand, so that a building dealt by an earlier call neither
            // counts nor is found again.
            level.Hand.ClearAll();
            for (int i = 0; i < 40; i++)
                level.Hand.AddTileToTail(level.Hand.Generator.Generate());
            return level.Hand.Tiles.Any(tile => tile.TileType == CoverRarityTypes.Production);
        }
    }

    /// <summary>With a tile of every other cover beside it, which the generator needs to make common tiles for an empty hand.</summary>
    internal static void LayForest(ProductionFixture level, int tiles)
    {
        for (int column = 0; column < tiles; column++)
            level.Place(column);
        // The other covers go to columns -1, -2 and so on, which keeps the forest row unbroken
        // from column 0 upwards.
        foreach ((int index, CoverTypes cover) in level.Session.GenerationRule.GetCoversList().Except([CoverTypes.Forest]).Index())
            level.Place(-1 - index, cover);
    }
}
