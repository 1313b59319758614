namespace Oskavel.Game.Board.Model;

public enum HexStates
{
    Active = 0,

    /// <summary>Sleeps until a neighbour is active.</summary>
    Disable = 1,

    /// <summary>Hides what it will be until enough tiles lie around it.</summary>
    Mystic = 2,

    /// <summary>Frozen: can't be turned before it is placed.</summary>
    RotationDisable = 3,
}
