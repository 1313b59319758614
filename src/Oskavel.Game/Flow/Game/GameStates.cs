/*
 * Names the phases that SetGameState switches between; None is the default value.
 */
namespace Oskavel.Game.Flow.Game;

public enum GameStates
{
    None = 0,
    Init = 1,
    MainMenu = 2,
    LevelStart = 3,
    Game = 4,
    LevelEnd = 5,
    LevelResults = 8,
    LevelDeconstruction = 9,
    Spectator = 10,
    Editor = 11,
}
