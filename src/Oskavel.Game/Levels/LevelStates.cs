namespace Oskavel.Game.Levels;

/// <summary>How far the player is with a level. The numbers are stored.</summary>
public enum LevelStates
{
    Locked = 0,
    Unlocked = 1,
    Complete = 2,
}
