using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Scenes;

namespace Oskavel.Game.Tests.Scenes;

internal static class GameStart
{
    /// <summary>Starts the whole game, as the program does, and plays until its scene has started.</summary>
    public static World StartGame(this TestGame game)
    {
        OskavelGame.Start(game.Runtime);
        while (game.Runtime.World.Scene.Name != GameScene.Name)
            game.Step();
        game.Step();
        return game.Runtime.World;
    }

    /// <summary>Starts the whole game and plays until the player sees the first level.</summary>
    public static World StartFirstLevel(this TestGame game)
    {
        World world = game.StartGame();
        GameManager manager = world.Require<GameManager>();
        while (!manager.IsGameLoaded.Value)
            game.Step();
        game.Step(); // What shows then starts in the next frame.
        return world;
    }
}
