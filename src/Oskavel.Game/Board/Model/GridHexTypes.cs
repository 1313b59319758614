namespace Oskavel.Game.Board.Model;

/// <summary>What stands on a place of the board.</summary>
public enum GridHexTypes
{
    /// <summary>A tile.</summary>
    Game = 0,

    /// <summary>A free slot.</summary>
    Bound = 1,

    /// <summary>A point of interest.</summary>
    Poi = 2,
}
