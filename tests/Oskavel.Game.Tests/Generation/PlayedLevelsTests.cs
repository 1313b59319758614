/*
 * Plays main levels with a chosen generator, placing each tile where the board itself finds the
 * best fit. The generator type is passed in as a setting when the scene loads, and the level is
 * started through the GameManager. Every turn needs a tile in the hand, a place for it and an
 * accepted placement, so a generator that runs out of templates fails in the loop.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Generation;

public sealed class PlayedLevelsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, GeneratorTypes.Classic)]
    [InlineData(7, GeneratorTypes.Classic)]
    [InlineData(12, GeneratorTypes.Classic)]
    [InlineData(12, GeneratorTypes.Predefined)]
    [InlineData(22, GeneratorTypes.Creative)]
    [InlineData(22, GeneratorTypes.Jan2024)]
    [InlineData(7, GeneratorTypes.Random)]
    public void The_games_own_levels_have_templates_for_all_their_tiles(int levelId, GeneratorTypes generator)
    {
        World world = _game.LoadGameScene(new StartConditions { Settings = $"\"game_generator_type\": {(int)generator}" });
        GameManager manager = world.Require<GameManager>();
        GridBehaviour board = world.Require<GridBehaviour>();
        TilesHand hand = world.Require<TilesHand>();

        _game.Step(2);
        manager.StartLevel(LevelTypes.Main, levelId, "");
        // The id is compared as well as the state, so that play begins in the requested level's
        // session.
        _game.StepUntilInRealTime(() => manager.Session.Value?.Id == levelId && manager.GameState.Value == GameStates.Game);
        // A level may end before 30 turns, and then no more tiles are asked for; the star count
        // below shows that enough was played.
        for (int turn = 0; turn < 30 && manager.GameState.Value == GameStates.Game; turn++)
        {
            HexCoverData tile = hand.GetCurrentTile()!;
            board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation).ShouldBeTrue();
            manager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false).ShouldBeTrue();
            manager.ApplyGameHexManipulation();
        }

        hand.Generator.Generator.GetGeneratorType().ShouldBe(generator);
        manager.Session.Value!.GetResourceCount(SessionResourceTypes.Stars).ShouldBeGreaterThan(20);
    }
}
