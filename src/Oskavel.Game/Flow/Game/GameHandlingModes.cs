namespace Oskavel.Game.Flow.Game;

/// <summary>How the tiles of the hand come.</summary>
public enum GameHandlingModes
{
    Queue = 0,
    Random = 1,
}
