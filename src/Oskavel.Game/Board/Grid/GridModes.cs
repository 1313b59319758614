namespace Oskavel.Game.Board.Grid;

/// <summary>What taps do to the board.</summary>
public enum GridModes
{
    ReadOnly = 0,

    /// <summary>The next tile of the hand can be put on a free slot.</summary>
    Creating = 1,

    /// <summary>A tap chooses a placed tile to be erased.</summary>
    Removing = 2,

    /// <summary>The level editor's mode, which is never left.</summary>
    Editor = 3,
}
