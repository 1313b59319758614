using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Generation;

public sealed class PlayedLevelsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(12)]
    public void The_games_own_levels_have_templates_for_all_their_tiles(int levelId)
    {
        World world = _game.LoadGameScene();
        GameManager manager = world.Require<GameManager>();
        GridBehaviour board = world.Require<GridBehaviour>();
        TilesHand hand = world.Require<TilesHand>();

        _game.Step(2);
        manager.StartLevel(LevelTypes.Main, levelId, "");
        _game.StepUntilInRealTime(() => manager.Session.Value?.Id == levelId && manager.GameState.Value == GameStates.Game);
        for (int turn = 0; turn < 30 && manager.GameState.Value == GameStates.Game; turn++)
        {
            HexCoverData tile = hand.GetCurrentTile()!;
            board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation).ShouldBeTrue();
            manager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false).ShouldBeTrue();
            manager.ApplyGameHexManipulation();
        }

        manager.Session.Value!.GetResourceCount(SessionResourceTypes.Stars).ShouldBeGreaterThan(20);
    }
}
