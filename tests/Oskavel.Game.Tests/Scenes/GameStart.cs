using Oskavel.Engine.Scenes;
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
}
